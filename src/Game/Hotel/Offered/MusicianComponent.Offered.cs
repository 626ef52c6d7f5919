/*
 * Lets a performance stop and go on with the floor's pause. Pause keeps the seconds left in held,
 * and Resume plays for just those.
 */
namespace Game.Hotel;

public sealed partial class MusicianComponent
{
    public void MusicianFinishedActing() => BackToPlace();

    /// <summary>Also holds the end of a performance.</summary>
    public override void Pause()
    {
        base.Pause();
        if (lastNote is null)
            return;
        // Must be read before the note is dropped: due at 12 and paused at 9.5 leaves 2.5 seconds.
        held = (float)(lastNote.Due - Floor.Clock.Now);
        Floor.Clock.Cancel(lastNote);
        lastNote = null;
    }

    public override void Resume()
    {
        base.Resume();
        if (held is { } seconds)
            PlayFor(seconds);
        held = null;
    }
}

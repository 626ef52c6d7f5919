namespace Game.Hotel;

public sealed partial class SpineController
{
    // Staff and guests are drawn alike.

    public bool IsOrientationLeft => figure.Mirrored;

    public bool IsGuestOrientationLeft => figure.Mirrored;

    public bool PlayOnece(string animationName) => Play(animationName, loop: false);

    public bool PlayAni(string animationName, bool loop, float timeScale) => Play(animationName, loop, timeScale: timeScale);

    /// <summary>For a figure that is used again: it moves at its usual pace.</summary>
    public void ResetData() => Run(paused: false, scale: 1);
}

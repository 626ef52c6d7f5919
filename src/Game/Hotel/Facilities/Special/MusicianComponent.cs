using Engine;

namespace Game.Hotel;

/// <summary>The bandstand. A work here sends its musician to the lovers who asked for him; he plays and returns.</summary>
public sealed partial class MusicianComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    // Ends his performance.
    private HotelClock.Call? lastNote;

    // Seconds left of a performance that is held.
    private float? held;

    public Musician? TheMusician { get; set; }

    public bool IsMusicianInPlace { get; private set; }

    public bool IsMusicianBacking { get; private set; }

    public int MusicianPlayPoint { get; set; } = floor.Layout.GetKeyPoint(eScenePointType.MusicianPlayPoint);

    public override void Reset()
    {
        base.Reset();
        if (TheMusician is null)
        {
            TheMusician = Floor.Musician;
            TheMusician?.SetPoint(UserPoint);
        }
        TheMusician?.SetVisiable(IsUnlock);
        // The end of the last level may have interrupted him.
        IsMusicianInPlace = false;
        IsMusicianBacking = false;
        BackToPlace();
    }

    public void BackToPlace()
    {
        Floor.Clock.Cancel(lastNote);
        lastNote = null;
        held = null;
        if (IsMusicianInPlace || IsMusicianBacking || TheMusician is not { } musician)
            return;
        IsMusicianBacking = true;
        musician.ReSetGameInfo(false);
        musician.GoTo(UserPoint, OnMusicianInPlace);
    }

    public void OnMusicianInPlace()
    {
        IsMusicianInPlace = true;
        IsMusicianBacking = false;
        TheMusician?.TurnTo(Floor.Layout.GetPointPosById(MusicianPlayPoint));
        TheMusician?.Idle();
    }

    public void MusicianStartActing()
    {
        TheMusician?.Perform();
        // His music keeps its length however fast the game runs.
        if (Floor.LoverTable is not null)
            PlayFor(TimeLast * Time.Scale);
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        IsMusicianInPlace && Floor.LoverTable?.ForMusic is not null ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkDone()
    {
        base.WorkDone();
        if (TheMusician is not { } musician || Floor.LoverTable is not { ForMusic: not null } lovers)
            return;
        IsMusicianInPlace = false;
        lovers.OnCalledMusician();
        musician.GoTo(MusicianPlayPoint, MusicianStartActing);
    }

    protected override void OnUpgrade() => Reset();

    private void PlayFor(float seconds) => lastNote = Floor.Clock.After(seconds, BackToPlace, TheMusician);
}

namespace Game.Hotel;

/// <summary>The bandstand. A work here sends its musician to the lovers who asked for him; he plays and returns.</summary>
public sealed class MusicianComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public Musician? TheMusician { get; set; } = floor.Musician;

    public bool IsMusicianInPlace { get; private set; }

    public bool IsMusicianBacking { get; private set; }

    public int MusicianPlayPoint { get; set; } = floor.Layout.GetKeyPoint(eScenePointType.MusicianPlayPoint);

    public override void OnMapComponentsInited() => TheMusician?.SetPoint(UserPoint);

    public override void Reset()
    {
        base.Reset();
        TheMusician?.SetVisiable(IsUnlock);
        // The end of the last level may have interrupted him.
        IsMusicianInPlace = false;
        IsMusicianBacking = false;
        BackToPlace();
    }

    public void BackToPlace()
    {
        if (IsMusicianInPlace || IsMusicianBacking || TheMusician is not { } musician)
            return;
        IsMusicianBacking = true;
        musician.ReSetGameInfo(false);
        musician.GoTo(UserPoint, OnMusicianInPlace);
    }

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        IsMusicianInPlace && Floor.LoverTable is { IsNeedMusicianNow: true } ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkDone()
    {
        base.WorkDone();
        if (CheckCanWork(null) != eCanWorkReason.OK)
            return;
        IsMusicianInPlace = false;
        Floor.LoverTable!.OnCalledMusician();
        TheMusician!.GoTo(MusicianPlayPoint, MusicianStartActing);
    }

    private void MusicianStartActing()
    {
        TheMusician!.Perform();
        TheMusician.DelayedCall(TimeLast, BackToPlace);
    }

    private void OnMusicianInPlace()
    {
        IsMusicianInPlace = true;
        IsMusicianBacking = false;
        TheMusician!.TurnTo(Floor.Layout.GetPointPosById(MusicianPlayPoint));
        TheMusician.Idle();
    }
}

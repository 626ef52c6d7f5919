namespace Game.Hotel;

/// <summary>
/// Puts on a show after each start, the dancer's and the singer's in turn. Guests wait before it until they have seen one.
/// </summary>
public sealed partial class StageComponent(HotelFloor floor, HotelComponentData data)
    : TimedGatheringComponent(floor, data, GuestServiceState.ToWatchShow)
{
    public const float GuestHintDuration = 5;

    public eStageStatus Status => (eStageStatus)Phase;

    /// <summary>Whether the dancer has the next show; during a show, the one after it.</summary>
    public bool IsDancerShowNext { get; private set; } = true;

    public float RemainGuestHintTime { get; private set; } = GuestHintDuration;

    /// <summary>
    /// The name of the next act's picture. With <paramref name="byConfig"/>, which the game never asks for, it is the stage's own.
    /// </summary>
    public string GetCurShowSprite(bool byConfig = false) =>
        byConfig ? Data.toolCfg.ServiceIcon
        : IsDancerShowNext ? "hotel/icons/dancer"
        : "hotel/icons/singer";

    protected override void Entertain(Guest guest, float dt)
    {
        if (guest.Status == GuestServiceState.ToWatchShow)
            guest.WatchingShow();
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        IsDancerShowNext = !IsDancerShowNext;
    }

    // Now and then a waiting guest calls for the show.
    protected override void TickStopped(float dt)
    {
        if (GuestsList.Count == 0)
            return;
        RemainGuestHintTime -= dt;
        if (RemainGuestHintTime > 0)
            return;
        RemainGuestHintTime = GuestHintDuration;
        var waiting = GuestsList.FindAll(static guest => guest.Status == GuestServiceState.ToWatchShow);
        if (waiting.Count > 0)
            Floor.Dice.Pick(waiting).HintStageRequest(GetCurShowSprite());
    }
}

using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The ring that drains through green, yellow and red while a guest waits.
public sealed partial class Guest
{
    public const int MaxPatience = 3;
    private const float UsualPhaseTime = 10;
    private const float SulkTime = 2;
    private const float BlinksFrom = 0.75f;
    private const float HurryDelay = 0.8f;

    // The clips of a standing guest, by the patience that is left.
    private static readonly string[] Moods = ["", "upset2", "upset1", "idle"];

    private float additionalTime;
    private float waited;

    // How many waits have lost their green; a smile is earned only without any.
    private int missSmileCount;
    private bool hurrying;

    /// <summary>Seconds in green, yellow and red.</summary>
    public IReadOnlyList<float> PatienceList { get; }

    /// <summary>3 is green, 2 yellow, 1 red.</summary>
    public int CurPatience { get; private set; } = MaxPatience;

    // Only a guest's first wait can begin in yellow or red. It costs no smile, because the guest was never in green.
    private int FirstPatience => TimelineInfo is { PatiencePhase: > 0 and < MaxPatience } row ? row.PatiencePhase : MaxPatience;

    /// <summary>Null while the guest waits for nothing.</summary>
    public GuestWish? Wish { get; private set; }

    /// <summary>True while the patience runs out. A gold order can wait for ever.</summary>
    public bool IsTimeStart => Wish is not null && !IsGoldOederNow;

    /// <summary>How much of this colour has drained, from 0 to 1.</summary>
    public float PatienceProgress => waited / PhaseTime(CurPatience);

    /// <summary>Seconds until the guest gives up.</summary>
    public float PatienceLeft => IsTimeStart ? Enumerable.Range(1, CurPatience).Sum(PhaseTime) - waited : float.PositiveInfinity;

    public bool IsBlinking => IsTimeStart && CurPatience == 1 && PatienceProgress > BlinksFrom;

    /// <summary>True right after the guest has given up, until it goes on.</summary>
    public bool IsSulking { get; private set; }

    /// <summary>True when the guest has given up on something during the visit.</summary>
    public bool IsAngry { get; private set; }

    /// <summary>True while another guest is first at the desk: the ring is then small and has no picture.</summary>
    public bool UseMiniTimer
    {
        get;
        set
        {
            var grows = field && !value;
            field = value;
            if (grows && Wish is not null)
                AnnounceWish(isVipCall: IsVip && Status == GuestServiceState.WaitCheckIn);
        }
    }

    /// <summary>Makes the running wait begin again.</summary>
    public void ResetTime()
    {
        IsAngry = false;
        if (IsTimeStart)
            StartTime(Wish!, additionalTime);
    }

    /// <summary>The effect of the booster: fills the patience, and the lost green does not cost a smile any more.</summary>
    public void ResetTimeAndSmile()
    {
        if (!IsTimeStart)
            return;
        if (CurPatience < MaxPatience)
            missSmileCount--;
        ResetTime();
        Gesture(GetHappyAniName());
    }

    private void StartTime(GuestWish wish, float extraTime)
    {
        Wish = wish;
        additionalTime = extraTime;
        ChangePatience(FirstPatience);
        // All further waits begin in green.
        TimelineInfo?.PatiencePhase = MaxPatience;
        if (IsMoreCoinOrderNow)
            LevelCollection.OnMoreCoinOrder(this);
        if (!UseMiniTimer)
            AnnounceWish(isVipCall: IsVip && !IsGoldOederNow);
        ReviseOrientation();
    }

    private void StopTime()
    {
        Wish = null;
        IsGoldOederNow = false;
        IsLevelRushOrderNow = false;
        IsMoreCoinOrderNow = false;
    }

    // For lessons and scripts: when a wait begins, or for a guest behind others when it becomes the first. A VIP who becomes the
    // first is announced only at the check-in.
    private void AnnounceWish(bool isVipCall)
    {
        if (IsGoldOederNow)
            LevelCollection.OnCallGoldOrder(this);
        if (IsLevelRushOrderNow)
            LevelCollection.OnCallLevelRushOrder(this);
        if (isVipCall)
            LevelCollection.OnVipWaitCheckIn(this);
    }

    // A list that is too short repeats its last phase.
    private float PhaseTime(int patience)
    {
        var phase = Math.Min(MaxPatience - patience, PatienceList.Count - 1);
        var time = phase < 0 ? UsualPhaseTime : PatienceList[phase];
        return patience == MaxPatience ? time + additionalTime : time;
    }

    private void LosePatience(float dt)
    {
        waited += dt;
        if (waited <= PhaseTime(CurPatience))
            return;
        if (CurPatience > 1)
            ChangePatience(CurPatience - 1);
        else
            TimeOut();
    }

    private void ChangePatience(int patience)
    {
        if (patience < MaxPatience && CurPatience == MaxPatience)
            missSmileCount++;
        CurPatience = patience;
        waited = 0;
        if (!IsMoveing && !sits)
            PlayAnimation(Moods[patience], loop: true, callback: null, timeScale: 1);
        if (patience == 1)
            Floor.GuestManager.PlaySighSound(AvatarName);
    }

    private void TimeOut()
    {
        var rules = Rules;
        var wish = Wish;
        var leaves = Status == GuestServiceState.WaitCheckIn;
        ReportMiss();
        Floor.Tell(new(HappeningKind.Missed, this));
        Floor.PlaySound("sfx_Level_Angry");
        StopTime();
        Status = rules.Missed;
        IsAngry = true;
        IsSulking = true;
        NeedServiceItem = null;
        NeedServiceTool = null;
        rules.GiveUp?.Invoke(this);
        // Nobody stands up in a car or in the water.
        if (CarDriveNow is not null || IsBathing)
            Pose("idle");
        else
            Gesture(GetAngryAniName());
        DelayedCall(SulkTime, () =>
        {
            IsSulking = false;
            rules.GoOn?.Invoke(this);
        });
        if (rules.TellsWish)
            Floor.Raise(EventEnum.MISS_ORDER, this, wish);
        else
            Floor.Raise(EventEnum.MISS_ORDER);
        if (leaves)
            Floor.Raise(EventEnum.MISS_GUEST, ID);
        LevelCollection.OnMiss(guestLeft: leaves);
    }

    private void ReportMiss()
    {
        // A missed souvenir is reported by its machine.
        var wanted = Status == GuestServiceState.CallVendingService ? Visited?.ID : Wish?.Item?.Id ?? Wish?.Tool?.Id;
        if (Status == GuestServiceState.WaitCheckIn)
            Floor.Host.Report(GameEventType.GameEventCustomerLeave);
        else if (Status != GuestServiceState.WaitCheckOut)
            Floor.Host.Report(GameEventType.GameEventLoseOeder, wanted ?? 0);
    }

    // While the first guest at the desk can get no room, another one without orders leaves its room early.
    private void AskForRoom()
    {
        if (!LevelCollection.Terms.IsLevelOrderAccelerate || !IsTimeStart || hurrying)
            return;
        if (UseMiniTimer || Floor.HasFreeOrDirtyRoom())
            return;
        hurrying = true;
        Floor.Clock.After(HurryDelay, () =>
        {
            hurrying = false;
            if (!Floor.HasFreeOrDirtyRoom())
                Floor.OneNoServiceGuestLeaveRoom();
        });
    }
}

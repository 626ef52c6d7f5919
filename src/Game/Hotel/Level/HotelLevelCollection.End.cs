using Game.Frame;
using static Game.Hotel.eFaildConditionType;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// Failures, the second chance, and the end. The host pays at once; its windows open later.
public sealed partial class HotelLevelCollection
{
    private const float LeaveTime = 2;
    private const float CheerTime = 2.3f;
    private const float ChanceTime = 60;
    private const int ChancesBeforeSpeedGift = 3;

    private readonly List<eFaildConditionType> failReason = [];

    /// <summary>The failures that lose this level at once.</summary>
    public IReadOnlyList<eFaildConditionType> FaildConditions =>
        [.. HotelLevelConfig.FailType.Select(ConvertToFaildCondition).Where(static kind => kind != None)];

    /// <summary>The failures that happened, in order.</summary>
    public IReadOnlyList<eFaildConditionType> FaildReason => failReason;

    /// <summary>The last guest is on the way out.</summary>
    public bool IsEnding { get; set; }

    /// <summary>A second chance is offered.</summary>
    public bool IsOffering { get; private set; }

    /// <summary>The answer to the offer: the player takes none. True also before the first level.</summary>
    public bool GiveUpChance { get; set; } = true;

    public int BuyReviveCnt { get; set; }

    public int WatchAdReviveCount { get; set; }

    /// <summary>For the statistics: why each second chance was offered.</summary>
    public List<string> BuyReviveReason { get; set; } = [];

    public LevelOutcome Outcome { get; private set; }

    /// <summary>For the statistics, by the player's clock. The host notes it.</summary>
    public DateTime LevelEndTime { get; set; }

    /// <summary>A win of one of a map's first levels pays a star.</summary>
    public int Stars =>
        Outcome == LevelOutcome.Won && HotelUtils.GetLevelCntByLevelId(Terms.LevelId) <= floor.Tables.Map.StarLevel ? 1 : 0;

    private bool WaitsForAnswer => IsOffering && !GiveUpChance;

    public bool IsSuccess() => failReason.Count == 0 && IsComplete();

    /// <summary>
    /// Whether the goal can still be reached with the guests of a second chance. That is known for smiles and matching rooms only:
    /// each guest brings at most one.
    /// </summary>
    public bool CanWinWith(int moreGuests)
    {
        var countsGuests = CompleteCondition is eConditionType.Satisfaction or eConditionType.MatchRoom;
        // The love meter adds any number, and a lesson's guests are followed by the level's own.
        if (!countsGuests || MaxLoveValue > 0 || IsUseTimelineConfig)
            return true;
        var here =
            CompleteCondition == eConditionType.MatchRoom
                ? CountGuests(static guest => guest.IsNeedCheckIn)
                : CountGuests(static guest => !guest.IsExitHotelStatue);
        var toCome = HotelTimelineInfos.Count;
        // After a mishap the second chance only forgives it, and brings no guests.
        if (failReason.Count == 0)
            toCome += moreGuests;
        return GetCurrent() + here + toCome >= CompleteTarget;
    }

    public void End()
    {
        if (!IsStart)
            return;
        var isOffered = IsOffering || Host.IsBuyingChance;
        if (IsSuccess() || GiveUpChance || (!isOffered && !CanWinWith(GameCommonConst.C_AddCustomerCountOnce)))
        {
            Finish(IsSuccess());
            return;
        }
        BuyReviveReason.Add(Label(failReason.FirstOrDefault(), "main"));
        // A failure during an offer is only noted.
        if (isOffered)
            return;
        IsOffering = true;
        Pause();
        Host.Offer(this);
    }

    /// <summary>The player leaves the level: nothing is paid, and the entry is not refunded.</summary>
    public void Quit()
    {
        if (!IsInPlay)
            return;
        Close(LevelOutcome.Quit);
        floor.Clock.Clear();
        Pause();
    }

    /// <summary>The second chance that is bought with diamonds.</summary>
    public void TakeChance(LevelChanceType levelChanceType)
    {
        if (!IsStart)
            return;
        Revive(levelChanceType, GameCommonConst.C_AddCustomerCountOnce);
        if (levelChanceType == LevelChanceType.OrderSkipped)
            Give(BoosterItems.Sweets);
        if (levelChanceType != LevelChanceType.None)
        {
            BuyReviveCnt++;
            if (BuyReviveCnt >= ChancesBeforeSpeedGift)
                Give(BoosterItems.FlyingShoes);
        }
        GoOn(EventEnum.BuyReviveChance);
    }

    /// <summary>The second chance for a video.</summary>
    public void TakeWeakenChance(LevelChanceType levelChanceType)
    {
        if (!IsStart)
            return;
        Revive(levelChanceType, 1);
        GoOn(EventEnum.UseFreeReviveChance);
    }

    /// <summary>For developers: the level is won now.</summary>
    public void DebugComplete()
    {
        if (!IsStart)
            return;
        failReason.Clear();
        AddCurrentMainObject(CompleteTarget - GetCurrent());
        VipGuestCheckCount = (int)MathF.Ceiling(Terms.VipShare * HotelLevelConfig.GuestCount);
        IsOffering = false;
        End();
    }

    /// <summary>
    /// Empties one of the waiter's hands. Some levels are lost by throwing goods away; an empty hand does not count.
    /// </summary>
    public void OnThrow(HandType hand)
    {
        if (floor.Waiter.ThrowItem(hand))
            CountThrow();
    }

    internal void CountThrow()
    {
        var isLost = CountMishap(Drop, GameEventType.GameEventFteFailThrowGood);
        if (isLost)
            End();
    }

    // A guest who leaves the desk has also missed an order. Both are noted before the offer, which names them.
    internal void OnMiss(bool guestLeft)
    {
        var orderLoses = CountMissedOrder();
        var guestLoses = guestLeft && CountMissedGuest();
        if (orderLoses)
            End();
        if (guestLoses)
            End();
    }

    // The statistics know a missed order by the name of a throw.
    private bool CountMissedOrder() => CountMishap(MissOrder, GameEventType.GameEventFirstThrow);

    private bool CountMissedGuest() => CountMishap(MissGuest, GameEventType.GameEventFteFailCustomerLeave);

    private static string Label(eFaildConditionType reason, string none) =>
        reason switch
        {
            MissGuest => "leave",
            MissOrder => "expired",
            Drop => "throw",
            _ => none,
        };

    // True when such a mishap loses this level; only then is it noted.
    private bool CountMishap(eFaildConditionType kind, GameEventType firstTime)
    {
        if (!FaildConditions.Contains(kind))
            return false;
        failReason.Add(kind);
        Host.Report(firstTime, once: true);
        return true;
    }

    private void EndSoon()
    {
        IsEnding = true;
        floor.Clock.After(LeaveTime, () =>
        {
            IsEnding = false;
            End();
        });
    }

    private void Revive(LevelChanceType type, int guests)
    {
        if (type == LevelChanceType.OrderSkipped)
            failReason.Clear();
        else if (type == LevelChanceType.GuestOver)
        {
            Generator.StopGenerate();
            AddGuests(guests);
            Generator.StartGenerate();
            LastTime += ChanceTime;
            QueueElapseTime = 0;
            ChangeRemainGuestCount(guests, TriggerChange: false);
        }
    }

    private void GoOn(string announcement)
    {
        IsOffering = false;
        floor.Raise(EventEnum.GAMEDATA_CHANGE);
        floor.Raise(announcement);
        Resume();
    }

    private void StopRunning()
    {
        IsInPlay = false;
        IsStart = false;
        IsOffering = false;
        IsEnding = false;
        IsPause = false;
    }

    private void Close(LevelOutcome outcome)
    {
        StopRunning();
        Outcome = outcome;
        AllowTaps(false);
        Generator.StopGenerate();
        Host.Settle(this, outcome);
    }

    private void Finish(bool won)
    {
        Close(won ? LevelOutcome.Won : LevelOutcome.Lost);
        floor.Waiter.PlayEnd(won);
        floor.Receptionist.PlayEnd(won);
        floor.Raise(EventEnum.HotelLevelEnd, won);
        floor.Clock.After(CheerTime, () =>
        {
            if (won)
            {
                // For a lost level, its last window says so.
                floor.Raise(EventEnum.GAME_END, true);
                floor.OnLevelClean();
            }
            Host.ShowResult(this);
        });
    }
}

using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The player's earnings, compared with the level's goal.
public sealed partial class HotelLevelCollection
{
    private readonly Dictionary<string, int> finishedWork = [];

    // All that can be a level's goal.
    private readonly Dictionary<eConditionType, int> earned = [];

    public int Money
    {
        get => GetCurrent(eConditionType.Money);
        set => earned[eConditionType.Money] = value;
    }

    public int LikeCount
    {
        get => GetCurrent(eConditionType.Like);
        set => earned[eConditionType.Like] = value;
    }

    /// <summary>Smiles.</summary>
    public int SatisfactionCount
    {
        get => GetCurrent(eConditionType.Satisfaction);
        set => earned[eConditionType.Satisfaction] = value;
    }

    /// <summary>Guests who got the kind of room that they asked for.</summary>
    public int MathRoomCount
    {
        get => GetCurrent(eConditionType.MatchRoom);
        set => earned[eConditionType.MatchRoom] = value;
    }

    public int VipGuestAppearCount { get; set; }

    public int VipGuestCheckCount { get; set; }

    public int VipGuestMoney { get; set; }

    public int MoreCoinOrderCount { get; set; }

    public int FinishedGoldOrder { get; set; }

    public int FinishedLevelRushOrder { get; set; }

    public int EasterEggCount { get; set; }

    public int SakuraCoinCount { get; set; }

    public int CurLoveValue { get; private set; }

    /// <summary>0 for a level without a love meter.</summary>
    public int MaxLoveValue => HotelLevelConfig.LoveProcessValue.Sum();

    public int LoveAwardsTaken { get; private set; }

    public eConditionType CompleteCondition { get; set; }

    public int CompleteTarget { get; set; }

    /// <summary>
    /// The reward for a win: the takings and a tip for each like, smile, matching room and bonus order; twice that in a hard
    /// level.
    /// </summary>
    public int CalMoney()
    {
        var map = floor.Tables.Map;
        var tips =
            LikeCount * map.LikeMultiplier
            + SatisfactionCount * map.SmileMultiplier
            + MathRoomCount * map.RoomMultiplier
            + MoreCoinOrderCount * map.VIPMultiplier;
        return (Money + tips) * (HotelLevelConfig.LevelType ? 2 : 1);
    }

    /// <summary>Without a kind, that of the level's goal.</summary>
    public int GetCurrent(eConditionType ct = eConditionType.None) =>
        earned.GetValueOrDefault(ct == eConditionType.None ? CompleteCondition : ct);

    public bool IsComplete() => GetCurrent() >= CompleteTarget;

    /// <summary>Does nothing in a level without a goal. It is not announced: the love meter does that itself.</summary>
    public void AddCurrentMainObject(int addValue)
    {
        if (CompleteCondition != eConditionType.None)
            Count(CompleteCondition, addValue);
    }

    public void AddMoney(int money) => Add(eConditionType.Money, money);

    public void AddLike(Guest guest)
    {
        floor.Tell(new(HappeningKind.Liked, guest));
        floor.Raise(EventEnum.GUEST_LIKE, guest);
        Add(eConditionType.Like, 1);
    }

    public void AddSmile(Guest guest)
    {
        Host.Report(GameEventType.GameEventFteGetFirstFace, once: true);
        floor.Tell(new(HappeningKind.Smiled, guest));
        floor.Raise(EventEnum.GUEST_SMILE, guest);
        Add(eConditionType.Satisfaction, 1);
    }

    public void AddMathRoom(Guest guest)
    {
        floor.Tell(new(HappeningKind.Matched, guest));
        Add(eConditionType.MatchRoom, 1);
    }

    public void AddVipCheck()
    {
        VipGuestCheckCount++;
        floor.Raise(EventEnum.GAMEDATA_CHANGE);
    }

    public void AddGoldOrderNum() => FinishedGoldOrder++;

    public void AddLevelRushOrderNum(Guest guest)
    {
        FinishedLevelRushOrder++;
        floor.Tell(new(HappeningKind.Rushed, guest));
    }

    public void AddEasterEggCnt(Guest guest)
    {
        EasterEggCount++;
        floor.Tell(new(HappeningKind.GaveEgg, guest));
    }

    public void AddSakuraCoin(Guest guest)
    {
        SakuraCoinCount++;
        floor.Tell(new(HappeningKind.GaveBlossom, guest));
    }

    public void AddLove(Guest guest, int value)
    {
        if (value > 0 && MaxLoveValue > 0)
        {
            floor.Tell(new(HappeningKind.Loved, guest, Amount: value));
            floor.Raise(EventEnum.ADD_LOVE_VALUE, value);
        }
        AddLove(value);
    }

    /// <summary>Each mark that the meter passes brings the player nearer to the level's goal.</summary>
    public void AddLove(int value)
    {
        if (value < 1 || MaxLoveValue < 1)
            return;
        CurLoveValue += value;
        var marks = HotelLevelConfig.LoveProcessValue;
        // Unless each mark has its reward, the meter only fills.
        if (marks.Count != HotelLevelConfig.LoveProcessReward.Count)
            return;
        while (LoveAwardsTaken < marks.Count && marks.Take(LoveAwardsTaken + 1).Sum() <= CurLoveValue)
        {
            AddCurrentMainObject(HotelLevelConfig.LoveProcessReward[LoveAwardsTaken]);
            floor.Raise(EventEnum.GAMEDATA_CHANGE);
            floor.Tell(new(HappeningKind.LoveAward, Amount: LoveAwardsTaken));
            LoveAwardsTaken++;
        }
    }

    public void GuestFinish(Guest guest) => floor.Raise(EventEnum.GUEST_FINISH, guest);

    public void AddFinishWorkCnt(string workTag, int cnt = 1) =>
        finishedWork[workTag] = finishedWork.GetValueOrDefault(workTag) + cnt;

    private void Add(eConditionType counter, int amount)
    {
        Count(counter, amount);
        floor.Raise(EventEnum.GAMEDATA_CHANGE);
    }

    // Guests still pay after the end, but the windows show the settled result.
    private void Count(eConditionType counter, int amount)
    {
        if (Outcome == LevelOutcome.None)
            earned[counter] = earned.GetValueOrDefault(counter) + amount;
    }

    private void ResetCounters()
    {
        earned.Clear();
        VipGuestAppearCount = 0;
        VipGuestCheckCount = 0;
        VipGuestMoney = 0;
        MoreCoinOrderCount = 0;
        FinishedGoldOrder = 0;
        FinishedLevelRushOrder = 0;
        EasterEggCount = 0;
        SakuraCoinCount = 0;
        CurLoveValue = 0;
        LoveAwardsTaken = 0;
        finishedWork.Clear();
        failReason.Clear();
        boostersUsed.Clear();
        gifts.Clear();
    }
}

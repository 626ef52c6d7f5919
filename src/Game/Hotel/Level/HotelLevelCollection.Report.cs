/*
 * Turns the state of a level into its statistics record, and reports the passing of certain early
 * levels. Describe copies counters, outcome, second chances and boosters into a LevelInfo that the
 * caller provides. Stars, result and fail reason depend on Outcome, so a final record needs it set
 * first.
 */
using System.Text.Json.Nodes;
using Game.Config;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The level's record for the statistics.
public sealed partial class HotelLevelCollection
{
    /// <summary>
    /// Each number here needs a matching GameEventType member, because Enum.Parse throws on an
    /// unknown name.
    /// </summary>
    private static readonly int[] ToldPasses = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 15, 16, 18, 21, 23, 24, 28];

    /// <summary>
    /// A level without a goal is told as a coin level. A kind that is not listed throws, which
    /// would also stop Describe halfway.
    /// </summary>
    public static string GetTargetBiStr(eConditionType conditionType) =>
        conditionType switch
        {
            eConditionType.None or eConditionType.Money => "E_coin",
            eConditionType.Like => "E_like",
            eConditionType.Satisfaction => "E_face",
            eConditionType.MatchRoom => "E_room",
            _ => throw new ArgumentOutOfRangeException(nameof(conditionType)),
        };

    /// <summary>Some early levels of the first world have an event of their own.</summary>
    public void SendBIEventOnLevelPass()
    {
        var number = HotelUtils.GetLevelCntByLevelId(Terms.LevelId);
        // Integer division gives the world. The 1 before the number is fixed text, so level 13
        // becomes GameEventFtePass113.
        if (Terms.LevelId / HotelConst.WorldGrade == 1 && ToldPasses.Contains(number))
            Host.ReportMilestone(Enum.Parse<GameEventType>($"GameEventFtePass1{number}"));
    }

    /// <summary>Fills in all that the level knows; the host adds what the save and the calendar know.</summary>
    public void Describe(LevelInfo info)
    {
        info.MapId = (uint)floor.Tables.Map.MapId;
        info.LevelTimeConfig = (uint)LevelTime;
        // Halves go to the even number: 2.5 becomes 2, 3.5 becomes 4.
        info.LevelTime = (uint)MathF.Round(LevelPlayTime);
        info.LevelMode = GetTargetBiStr(CompleteCondition);
        info.LevelTarget = (uint)CompleteTarget;
        info.LevelScore = (uint)GetCurrent();
        // These three tell which mishaps can lose this level by its configuration, not which ones
        // happened.
        info.LevelFailTypeThrow = Has(eFaildConditionType.Drop);
        info.LevelFailTypeExpired = Has(eFaildConditionType.MissOrder);
        info.LevelFailTypeLeave = Has(eFaildConditionType.MissGuest);
        (info.LevelResult, info.FailReason) = Outcome switch
        {
            LevelOutcome.Won => ("pass", "none"),
            LevelOutcome.Lost => ("fail", Label(failReason.LastOrDefault(), "target")),
            LevelOutcome.Quit => ("quit", "quit"),
            // Still running: that is left to who asks.
            _ => (info.LevelResult, info.FailReason),
        };
        info.Like = (uint)LikeCount;
        info.Smile = (uint)SatisfactionCount;
        info.MatchKey = (uint)MathRoomCount;
        info.Star = (uint)Stars;
        info.LevelInVip = (uint)VipGuestAppearCount;
        info.LevelInVipGuestCoin = (uint)VipGuestMoney;
        info.LevelRushOrders = (uint)FinishedLevelRushOrder;
        info.Orders = new JsonObject(
            finishedWork.Select(static work => KeyValuePair.Create(work.Key, (JsonNode?)work.Value))
        ).ToJsonString();
        info.RespawnCount = (uint)BuyReviveCnt;
        info.RespawnAdCount = (uint)WatchAdReviveCount;
        // Only the chances that were bought.
        BuyReviveReason = [.. BuyReviveReason.Take(BuyReviveCnt)];
        // The property itself has just been shortened: with two bought chances, leave, throw, main
        // becomes leave, throw.
        info.RespawnSequence = new JsonArray([.. BuyReviveReason.Select(static reason => (JsonNode?)reason)]).ToJsonString();

        // Gifts are missing from these counts. The first two are totals; the next three are
        // capped, so three uses still give 1.
        info.BoostMagicWand = Used(eBoosterType.FinishNow);
        info.BoostMusic = Used(eBoosterType.ResetPatient);
        info.BoostFlyingShoes = Math.Min(Used(eBoosterType.MoveSpeedAddition), 1);
        info.BoostSandglass = Math.Min(Used(eBoosterType.WorkTimeAddition), 1);
        info.BoostDoubleCoin = Math.Min(Used(eBoosterType.CoinAddition), 1);
        // Read from the level's terms, whether or not such a booster was used.
        info.BoostFlyingShoesBuff = Endless(eBoosterType.InfinityFlyShoes);
        info.BoostSandGlassBuff = Endless(eBoosterType.InfinitySandglass);
        info.BoostDoubleCoinBuff = Endless(eBoosterType.InfinityDoublecoins);

        uint Has(eFaildConditionType kind) => FaildConditions.Contains(kind) ? 1u : 0;

        bool Endless(eBoosterType kind) => Terms.Endless.Contains(kind);

        uint Used(eBoosterType kind) => (uint)boostersUsed.Count(used => used == kind);
    }
}

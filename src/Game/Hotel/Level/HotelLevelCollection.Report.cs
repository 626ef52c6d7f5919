using System.Text.Json.Nodes;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// The level's record for the statistics.
public sealed partial class HotelLevelCollection
{
    private static readonly int[] ToldPasses = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 15, 16, 18, 21, 23, 24, 28];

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
        if (Terms.LevelId / HotelConst.WorldGrade == 1 && ToldPasses.Contains(number))
            Host.ReportMilestone(Enum.Parse<GameEventType>($"GameEventFtePass1{number}"));
    }

    /// <summary>Fills in all that the level knows; the host adds what the save and the calendar know.</summary>
    public void Describe(LevelInfo info)
    {
        (info.MapId, info.LevelTimeConfig, info.LevelTime) = (
            (uint)floor.Tables.Map.MapId,
            (uint)LevelTime,
            (uint)MathF.Round(LevelPlayTime)
        );
        (info.LevelMode, info.LevelTarget, info.LevelScore) = (
            GetTargetBiStr(CompleteCondition),
            (uint)CompleteTarget,
            (uint)GetCurrent()
        );
        (info.LevelFailTypeThrow, info.LevelFailTypeExpired, info.LevelFailTypeLeave) = (
            Has(eFaildConditionType.Drop),
            Has(eFaildConditionType.MissOrder),
            Has(eFaildConditionType.MissGuest)
        );
        (info.LevelResult, info.FailReason) = Outcome switch
        {
            LevelOutcome.Won => ("pass", "none"),
            LevelOutcome.Lost => ("fail", Label(failReason.LastOrDefault(), "target")),
            _ => ("quit", "quit"),
        };
        (info.Like, info.Smile, info.MatchKey, info.Star) = (
            (uint)LikeCount,
            (uint)SatisfactionCount,
            (uint)MathRoomCount,
            (uint)Stars
        );
        (info.LevelInVip, info.LevelInVipGuestCoin, info.LevelRushOrders) = (
            (uint)VipGuestAppearCount,
            (uint)VipGuestMoney,
            (uint)FinishedLevelRushOrder
        );
        info.Orders = new JsonObject(
            finishedWork.Select(static work => KeyValuePair.Create(work.Key, (JsonNode?)work.Value))
        ).ToJsonString();
        (info.RespawnCount, info.RespawnAdCount) = ((uint)BuyReviveCnt, (uint)WatchAdReviveCount);
        info.RespawnSequence = new JsonArray([
            .. BuyReviveReason.Take(BuyReviveCnt).Select(static reason => (JsonNode?)reason),
        ]).ToJsonString();

        (info.BoostMagicWand, info.BoostMusic) = (Used(eBoosterType.FinishNow), Used(eBoosterType.ResetPatient));
        (info.BoostFlyingShoes, info.BoostSandglass, info.BoostDoubleCoin) = (
            Math.Min(Used(eBoosterType.MoveSpeedAddition), 1),
            Math.Min(Used(eBoosterType.WorkTimeAddition), 1),
            Math.Min(Used(eBoosterType.CoinAddition), 1)
        );
        (info.BoostFlyingShoesBuff, info.BoostSandGlassBuff, info.BoostDoubleCoinBuff) = (
            Endless(eBoosterType.InfinityFlyShoes),
            Endless(eBoosterType.InfinitySandglass),
            Endless(eBoosterType.InfinityDoublecoins)
        );

        uint Has(eFaildConditionType kind) => FaildConditions.Contains(kind) ? 1u : 0;

        bool Endless(eBoosterType kind) => Terms.Endless.Contains(kind);

        uint Used(eBoosterType kind) => (uint)boostersUsed.Count(used => used == kind);
    }
}

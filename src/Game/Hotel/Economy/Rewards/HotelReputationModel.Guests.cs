using Game.Config.Hotel;

namespace Game.Hotel;

// How reputation changes the guests of a level.
public sealed partial class HotelReputationModel
{
    public int GetCurTotalVipNum() => OpenHotels().Sum(static row => row.VIPNumSum);

    public int GetCurTotalStar() => OpenHotels().Sum(static row => row.Level);

    /// <summary>The share of a level's guests that are VIPs, from 0 to 1.</summary>
    public float GetVipGuestPercent(int levelId) => OnCurve(levelId, GetCurTotalVipNum());

    /// <summary>Orders of a level that pay extra, by the stars of all the player's hotels.</summary>
    public int GetMoreCoinOrderCnt(int levelId) => (int)MathF.Round(OnCurve(levelId, GetCurTotalStar()));

    // Two slopes with a flat part between them.
    private static float OnCurve(int levelId, int earned)
    {
        var curves = HotelConfigManager.Instance.ReputationMapParamMap;
        if (!curves.TryGetValue(HotelUtils.GetMapIdByLevelId(levelId), out var curve))
            return 0;
        return curve.BasePercent
            + Climbed(curve.ExpectPercent, curve.MinVipNum, curve.ExpectVip)
            + Climbed(curve.PerfectPercent, curve.Stage2Vip, curve.PerfectVip);

        // Multiplied first: half an order must come out as exactly that.
        float Climbed(float percent, int from, int to) =>
            earned <= from ? 0
            : earned >= to ? percent
            : percent * (earned - from) / (to - from);
    }

    private IEnumerable<HotelReputation> OpenHotels() =>
        HotelConfigManager
            .Instance.MapConfigDic.Keys.Where(HotelMapModel.Instance.IsUnlock)
            .Select(GetMapCurReputationConfig)
            .OfType<HotelReputation>();
}

using Game.Config.Hotel;

namespace Game.Hotel;

// What a good name does to the guests of a level.
public sealed partial class HotelReputationModel
{
    // Each tenth of VIPs that she has earned brings one order that pays extra.
    private const int OrdersPerShare = 10;

    public int GetCurTotalVipNum() => OpenHotels().Sum(static row => row.VIPNumSum);

    public int GetCurTotalStar() => OpenHotels().Sum(static row => row.Level);

    /// <summary>The share of a level's guests that are VIPs, from 0 to 1.</summary>
    public float GetVipGuestPercent(int levelId) => CurveOf(levelId) is { } curve ? curve.BasePercent + Earned(curve) : 0;

    public int GetMoreCoinOrderCnt(int levelId) =>
        CurveOf(levelId) is { } curve ? (int)MathF.Round(Earned(curve) * OrdersPerShare) : 0;

    // Two slopes with a landing between them.
    private float Earned(HotelReputationMapParamConfig curve)
    {
        var vips = GetCurTotalVipNum();
        return curve.ExpectPercent * Climbed(curve.MinVipNum, curve.ExpectVip)
            + curve.PerfectPercent * Climbed(curve.Stage2Vip, curve.PerfectVip);

        float Climbed(int from, int to) =>
            vips <= from ? 0
            : vips >= to ? 1
            : (vips - from) / (float)(to - from);
    }

    private static HotelReputationMapParamConfig? CurveOf(int levelId) =>
        HotelConfigManager.Instance.ReputationMapParamMap.GetValueOrDefault(HotelUtils.GetMapIdByLevelId(levelId));

    private IEnumerable<HotelReputation> OpenHotels() =>
        HotelConfigManager
            .Instance.MapConfigDic.Keys.Where(HotelMapModel.Instance.IsUnlock)
            .Select(map => Rows(map).Find(row => row.Level == GetCurLv(map)))
            .OfType<HotelReputation>();
}

/*
 * Reads love bonus and time cost from goods rows; a missing row gives 0.
 */
namespace Game.Hotel;

public sealed partial class GoodsValues
{
    public int GetLoveValue(int id, int level) => Row(id, level)?.LoveBonus ?? 0;

    public int GetLoveValue(int id) => Current(id)?.LoveBonus ?? 0;

    public float GetTimeCost(int id) => Current(id)?.TimeCost ?? 0;
}

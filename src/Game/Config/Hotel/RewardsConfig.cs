using System.Globalization;
using Game.Common;

namespace Game.Config.Hotel;

/// <summary>A reward as the hotel's mail shows it.</summary>
public sealed class RewardsConfig
{
    private const int UnlimitedEnergy = 4;

    public int Id;
    public int BoostId;
    public int Type;
    public string Name = "";
    public string Image = "";
    public string BigImage = "";
    public string FlyImage = "";
    public string AtlasPath = "";

    /// <summary>The amount as text; that of unlimited energy is a duration.</summary>
    public static string ParseRewardNumText(RewardsConfig? reward, int num) =>
        reward is null ? ""
        : reward.Type == UnlimitedEnergy ? GameTextUtils.Duration(num)
        : num.ToString(CultureInfo.InvariantCulture);

    /// <summary>Amounts by id; when an id is there twice, the later one is taken. None without rewards.</summary>
    internal static Dictionary<int, int>? Pair(List<int> ids, List<int> amounts)
    {
        var rewards = new Dictionary<int, int>();
        foreach (var (id, amount) in ids.Zip(amounts))
            rewards[id] = amount;
        return rewards.Count > 0 ? rewards : null;
    }
}

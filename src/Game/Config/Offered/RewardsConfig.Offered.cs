using System.Globalization;
using Game.Common;

namespace Game.Config.Hotel;

// Nothing in the game itself uses these: they are for partners, whose mails show a reward so.
public sealed partial class RewardsConfig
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
}

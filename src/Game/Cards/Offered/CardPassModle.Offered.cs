using Game.Common;
using Game.Config.General;

namespace Game.Cards.Rules;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassModle
{
    /// <summary>One of the table's balloons, each with the same chance; without any, no level has one.</summary>
    public static FlyBubbleConfig? GetFlyBubbleConfig() =>
        QZ7CfgGameConfigManager.Instance.FlyBubbleConfigList switch
        {
            [] => null,
            [var only] => only,
            var rows => rows[RandomCenter.Instance.GetIntRange(0, rows.Count)],
        };

    public CardPassData? GetCardPassDataBySGameResName(string name) => Find(pass => pass.OpenSGamePrefabs.Contains(name));
}

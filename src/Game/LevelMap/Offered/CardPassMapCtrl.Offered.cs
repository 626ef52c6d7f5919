using Game.Config.General;

namespace Game.LevelMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassMapCtrl
{
    public CardPassMapConfig? GetCurEnterMapConfig() => curEnterMapConfig;
}

using Engine;
using Engine.Drawing;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.LevelMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassMapCtrl
{
    public CardPassMapConfig? GetCurEnterMapConfig() => curEnterMapConfig;
}

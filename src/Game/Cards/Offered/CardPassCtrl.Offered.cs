using Engine;
using Game.UI;

namespace Game.Cards.Level;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardPassCtrl
{
    /// <summary>Makes one of the level's banners; null for a name that none has.</summary>
    public static GameObject? GetPassTipPrefabByResName(string name, GameObject parent) =>
        UIRoot.LoadPrefab("CardPassUI/TipPrefabs/" + name) is { } tree ? GameObject.Instantiate(tree, parent) : null;
}

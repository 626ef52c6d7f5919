using Engine;
using Game.Cards.Rules;
using Game.UI;

namespace Game.Cards.Level;

public sealed partial class CardPassCtrl
{
    /// <summary>Enters a level from wherever the player is. If she cannot pay for it, the store opens.</summary>
    public void EnterCardPass(
        int passIndex,
        int selectBetPro,
        bool isCostReduce,
        List<int> enterPassItemIdList,
        List<int> selectPassItemIdList,
        MapType enterMapType
    )
    {
        var entry = new LevelEntry(
            passIndex,
            selectBetPro,
            enterPassItemIdList,
            selectPassItemIdList,
            enterMapType,
            isCostReduce
        );
        if (LevelOf(entry) is not null && !EnterCardPass(entry))
            OpenShop();
    }

    /// <summary>Makes one of the level's banners; null for a name that none has.</summary>
    public static GameObject? GetPassTipPrefabByResName(string name, GameObject parent) =>
        UIRoot.LoadPrefab("CardPassUI/TipPrefabs/" + name) is { } tree ? GameObject.Instantiate(tree, parent) : null;
}

using Engine;
using Game.Frame;

namespace Game.UI;

/// <summary>A bubble that tells how many pieces of each booster the player has gathered.</summary>
public sealed class UIFragmentCollectBubbleController : UIWindow
{
    private static readonly int[] ids =
    [
        ResourceId.fragment_double_price,
        ResourceId.fragment_combo_helper,
        ResourceId.fragment_instant_cook,
        ResourceId.fragment_quick_helper,
    ];

    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        foreach (var (index, id) in ids.Index())
        {
            var cell = GetItem($"Root/BoostContent/UIFragmentBoostCell{index}");
            new UIBoostItem(cell).Show(id);
            new UIProgress(cell, "Root/Board/Slider", "Root/Board/Slider/Fill Area/Number").SetData(
                UserData.Instance.GetRes(id),
                ItemFragmentSubSystem.Instance.GetFragment2ItemCost(id)
            );
        }
        BindClick("Root", () => Close(), "sfx_button_s");
    }

    /// <summary>An item with its description in place of an amount.</summary>
    private sealed class UIBoostItem(GameObject cell) : UIItemData(cell, "Root/Icon", "Root/Board/NameText", null)
    {
        public void Show(int id)
        {
            // The pieces are in no table of items: their pictures stand in the tree.
            SetData(new ItemData(id, 0), setPic: false);
            GetItem("Root/Board/DescText")!.GetOrAdd<LocalizeText>().SetText(UserData.Instance.GetResourceDesc(id));
        }
    }

    /// <summary>Puts it beside what was tapped; in world units.</summary>
    public void SetRootPosition(Vector2 position) => GetItem("Root").WorldPosition = position;
}

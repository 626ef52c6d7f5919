/*
 * Lists the configured ingredients in a window, one cell each. The cells are made once, on waking,
 * and take their counts then.
 */
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>All ingredients, and how many the player has of each.</summary>
[WindowPath(Path)]
public sealed partial class UIFridge : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UIFridge";

    public static UIFridge? Open() => UIManager.Instance.OpenWindow<UIFridge>(Path, UIWindowType.PopupTip);

    protected override void PrivateAwake()
    {
        // The back key does what a tap on the close button does.
        ClosesOnBack(Node, BindClick("Root/Close", () => Close(null), "sfx_ui_Common_Cancel").Tap);
        foreach (var food in CookingModel.ConfigMgr.FoodMaterialList)
            UIFoodCell.Create(GetItem("Root/FoodGroup"), food);
    }
}

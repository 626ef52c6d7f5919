/*
 * Shows a cooked dish leaping from the pot to its resting place, then sends its points to the bar
 * and closes. Create opens the window and hands over both positions. A tap, the back key or the
 * delay started in Init all end in OnClickClose, which runs the flight once and closes the window
 * when it lands.
 */
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Cooking;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>A finished dish leaps out of the pot and is shown for a moment; then its points fly to the bar.</summary>
[WindowPath(Path)]
public sealed partial class UIClaimFood : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UIClaimFood";

    private const float ShowSeconds = 1;
    private const float FlightSeconds = 0.6f;

    private Vector2 targetPos;
    private bool isClose;

    /// <summary>Both places are on the canvas.</summary>
    public static UIClaimFood? Create(CookBook recipe, Vector2 pot, Vector2 bar)
    {
        // The result is null when no window was opened, and Init is then skipped.
        var window = UIManager.Instance.OpenWindow<UIClaimFood>(Path, UIWindowType.PopupTip);
        window?.Init(recipe, pot, bar);
        return window;
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        BindClick("Root/Close", OnClickClose, "");
        ClosesOnBack(Node, OnClickClose);
    }

    private void Init(CookBook recipe, Vector2 pot, Vector2 bar)
    {
        targetPos = bar;
        CookingLook.Picture(Node, "Root/Food/Icon", recipe.Icon);
        GetItem<Label>("Root/Food/Name").Key = recipe.Name;
        GetItem<Label>("Root/Food/Points").Text = $"{recipe.Points}";
        var food = GetItem("Root/Food");
        // The resting place must be read before the dish is put at the pot, as it is the target of
        // the leap.
        var place = food.Position;
        food.CanvasPosition = pot;
        food.Scale = new Vector2(0.2f);
        food.MoveTo(place, 0.35f).SetEase(Ease.OutBack);
        food.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
        AudioManager.Instance.PlaySound("sfx_ui_Event_Cooking");
        Tweens.Delay(ShowSeconds, OnClickClose, Node);
    }

    private void OnClickClose()
    {
        // After an early tap the delay may still fire; this keeps the flight from starting twice.
        if (isClose)
            return;
        isClose = true;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        var tag = GetItem("Root/Food/Points/Tag");
        // The tag leaves Root because Root fades out below and would take it along; it keeps its
        // place on screen.
        tag.SetParent(Node, keepPlace: true);
        var from = tag.CanvasPosition;
        // The fade runs from 0.25 to 0.5 seconds, so it is over before the flight lands at 0.6.
        foreach (var path in (string[])["Shade", "Root"])
            GetItem(path).FadeTo(0, 0.25f).SetDelay(0.25f);
        AudioManager.Instance.PlaySound("sfx_ui_Common_Item");
        Tweens
            .Number(0, 1, FlightSeconds, share => tag.CanvasPosition = CommonUtils.Parabola(from, targetPos, -120, share), Node)
            .SetEase(Ease.InQuad)
            .OnComplete(() =>
            {
                AudioManager.Instance.PlaySound("sfx_ui_Common_Item_down");
                CloseWindowWithinUIMgr();
            });
    }
}

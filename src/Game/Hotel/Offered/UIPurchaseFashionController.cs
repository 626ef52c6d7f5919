/*
 * Shows an outfit's icon and name and lets the player close the window only after a short wait.
 * PrivateAwake binds the close button but disables it; OnOpenWindow checks the item and starts
 * DelayClose, which enables the button about a second later. A tap plays the closing animation
 * first, and the callback runs from OnCloseWindow.
 */
using System.Collections;
using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Hotel;

/// <summary>Shows an outfit that the player was given. Arguments: the item's id, and what to do when it has closed.</summary>
[WindowPath(Path)]
public sealed class UIPurchaseFashionController : UIWindow
{
    public const string Path = "HotelUI/UIPurchaseFashion";

    // Higher item types are outfits.
    private const int LastOtherType = 100;

    private Button close = null!;
    private Action? callback;

    protected internal override bool IsSpent => true;

    public void OnClickClose()
    {
        // Keeps a second tap from starting the animation again.
        close.Interactable = false;
        Get<Animator>()!.Play("UIPurchaseFashion_disappear", () => CloseWindowWithinUIMgr());
    }

    protected override void PrivateAwake()
    {
        close = BindClick("Root/CloseButton", OnClickClose);
        close.Interactable = false;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // The id is parsed from its text, so a number and a string both work. A missing or
        // unreadable id, an unknown item or an item type up to 100 closes the window before
        // anything is filled in.
        if (
            !Read(objs, out object asked)
            || !int.TryParse($"{asked}", CultureInfo.InvariantCulture, out var id)
            || HotelItemModel.Instance.GetItemConfigByID(id) is not { ItemType: > LastOtherType } item
        )
        {
            CloseAfterThisFrame();
            return;
        }
        callback = Optional<Action>(objs, 1);
        if (HotelUtils.GetCommonSprite(item.ItemIcon) is { } icon)
            GetItem<Image>("Root/Item/IconImage").Sprite = icon;
        GetItem<Label>("Root/Item/Name").Key = item.ItemName;
        StartRoutine(DelayClose());
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref callback);

    private IEnumerator DelayClose()
    {
        yield return Wait.EndOfFrame;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Ticket");
        yield return Wait.Seconds(1);
        GetItem("Root/TapToOpen").Active = true;
        close.Interactable = true;
    }
}

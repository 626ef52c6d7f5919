/*
 * Compares the player's keys with those that a restaurant needs and shows the lock button or the
 * unlock button to match. Both Open overloads pass the numbers on to Fill, which stores them and
 * sets the texts and pictures. The click methods are not overridden, so both buttons just close
 * the window as in the base class.
 */
using System.Globalization;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Config;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// The keys that the player has against those that a restaurant needs. Arguments: both numbers, and the room's id.
/// </summary>
[WindowPath(AssetPath)]
public sealed class UnlockController : Unlock
{
    public const string AssetPath = "Common/Unlock";

    public int keyCount { get; private set; }

    public int UnlockTagCount { get; private set; }

    public int RoomId { get; private set; }

    public static UnlockController? Open(params object[] objs) =>
        UIManager.Instance.OpenWindow<UnlockController>(UIWindowType.PopupTip, objs);

    public static UnlockController? Open(Action onClosed, params object[] objs)
    {
        var window = Open(objs);
        // Set only after the window has opened; if none was opened, the action is not kept.
        window?.CloseAction = onClosed;
        return window;
    }

    protected override void Fill(object[] objs)
    {
        // An empty argument list is let through; arguments that do not read as three whole numbers
        // throw.
        if (!Read(objs, out int keys, out int needed, out int room) && objs.Length > 0)
            throw new InvalidCastException("The window of a restaurant that needs keys takes three whole numbers.");
        keyCount = keys;
        UnlockTagCount = needed;
        RoomId = room;
        // Having exactly enough is enough: 3 keys of 5 show the lock and a shortfall of 2, while 5
        // of 5 show the unlock button and no shortfall.
        var isLocked = keyCount < UnlockTagCount;
        btn_LockButton.Node.Active = isLocked;
        btn_UnLockButton.Node.Active = !isLocked;
        GetItem<Label>("Unlock/More").Text = isLocked ? LocalizationManager.Say("UI_unlock_more", UnlockTagCount - keyCount) : "";
        tmt_NumberText.Text = string.Format(
            CultureInfo.InvariantCulture,
            Label.Translate("UI_progress"),
            keyCount,
            UnlockTagCount
        );
        Show(img_NewRestaurant, "bg");
        Show(img_Dishes, "dishes");
    }

    // The tree has a picture for restaurants without one.
    private void Show(Image image, string part)
    {
        // For the part "bg" and room 12 the name ends in unlock_bg_1_12.
        var name = $"UIRestaurantListAtlas/ui_cooking_restaurant_unlock_{part}_1_{RoomId}";
        if (Resources.Has<Sprite>(name))
            image.Show(name);
    }
}

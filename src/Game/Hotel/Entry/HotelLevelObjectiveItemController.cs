/*
 * Drives one booster cell of the level window: its lock, its count, its pick and its countdown.
 * Init binds the cell to an item, and Refresh then works out which state it is in. Clicks, lessons
 * and refreshes alike change the pick through Light, which keeps toggle, animation and count in
 * step. While the booster is free for a time, Update renews the countdown each second and calls
 * Refresh when it ends.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// A booster before a level: how many the player has and whether it is picked, or how long it still works for nothing.
/// </summary>
public sealed partial class HotelLevelObjectiveItemController : Component
{
    private const float TipRise = 40;

    private int itemId;
    private string animLoop = "";
    private string animAppear = "";
    private string sound = "";
    /// <summary>
    /// Worked out in Refresh only. Clicks and Update go by this value, so a free booster stays free
    /// until Update sees that its time is up.
    /// </summary>
    private bool isInfinite;
    private float delayTime;

    private static HotelItemModel Items => HotelItemModel.Instance;

    private Toggle Toggle => Node.Find<Toggle>("Item/Booster1Button")!;

    private long MillisecondsLeft => Items.GetInfinityBoosterTime(Items.ConvertNormalToInfinity(Items.GetItemTypeById(itemId)));

    /// <summary>
    /// Call it once, before the other methods: each call adds a further handler to the toggle.
    /// </summary>
    public void Init(int id, string loopState, string appearState, string soundName)
    {
        itemId = id;
        animLoop = loopState;
        animAppear = appearState;
        sound = soundName;
        Node.Find<Image>("Item/Booster1Image")!.Sprite = Items.GetItemSprite(id);
        Toggle.Changed += OnClickBooster;
        Node.Find<Button>("Lock")!.OnClick(ClickOnLock);
    }

    public void Refresh()
    {
        var isUnlocked = Items.IsUnlock(itemId);
        isInfinite = MillisecondsLeft > 0;
        Node.Find("Item")!.Active = isUnlocked;
        Node.Find("Lock")!.Active = !isUnlocked;
        Node.Find("Item/LimitTimeGroup")!.Active = isInfinite;
        RefreshTime();
        // A counted booster loses its pick here, while a free one is shown as picked.
        Light(isInfinite);
    }

    public void RefreshCount()
    {
        var count = Items.ItemNumber(itemId);
        // A picked booster shows neither button. Unpicked, a count of 0 shows the add button and a
        // count of 3 shows the count.
        Node.Find("Item/AddButton")!.Active = count < 1 && !Toggle.IsOn;
        Node.Find("Item/CountButton")!.Active = count > 0 && !Toggle.IsOn;
        Node.Find<Label>("Item/CountButton/Count")!.Text = $"{count}";
    }

    public void Select()
    {
        Light(true);
        Explain();
    }

    public void OnClickBooster(bool selected)
    {
        if (isInfinite)
        {
            // A free booster can't be put down, so the click is undone and only explains it.
            Toggle.SetSilently(true);
            Explain();
        }
        else if (Items.ItemNumber(itemId) == 0)
        {
            // This holds for either direction of the click: a booster that a lesson picked without
            // any in stock is put down too, and the purchase window opens.
            Light(false);
            UIManager.Instance.OpenWindow(UINameConst.PurchaseItemUI, UIWindowType.PopupTip, itemId);
        }
        else if (selected)
            Select();
        else
        {
            Light(false);
            AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        }
    }

    public void ClickOnLock()
    {
        var map = HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(ClientMgr.Instance.CurMapId);
        TipBoxController.ShowTip(
            LocalizationManager.Say(
                "UI_common_unlock_hotel_level",
                Label.Translate(map?.MapName ?? ""),
                HotelUtils.GetLevelCntByLevelId(Items.GetItemConfigByID(itemId)?.OpenPassId ?? 0)
            ),
            Node
        );
        Node.Find<Animator>("Lock/Icon")!.Play("LevelObjective_Lock_appear");
    }

    protected override void Update(float dt)
    {
        if (!isInfinite)
            return;
        delayTime += dt;
        if (delayTime < 1)
            return;
        // The rest above one second can be dropped, because the time left is read anew and not
        // counted down here.
        delayTime = 0;
        if (MillisecondsLeft > 0)
            RefreshTime();
        else
            Refresh();
    }

    /// <summary>
    /// Whole seconds, rounded down: 61900 milliseconds are shown as 61 seconds.
    /// </summary>
    private void RefreshTime() =>
        Node.Find<Label>("Item/LimitTimeGroup/TimeText")!.Text = HotelUtils.GetFormatTimeString(MillisecondsLeft / 1000);

    private void Explain()
    {
        TipBoxController.ShowTip(Label.Translate(Items.GetItemConfigByID(itemId)?.ItemDesc ?? ""), Toggle.Node, 0, TipRise);
        AudioManager.Instance.PlaySound(sound);
    }

    private void Light(bool on)
    {
        // The toggle comes first, because RefreshCount reads it to choose the buttons.
        Toggle.SetSilently(on);
        Get<Animator>()!.Play(on ? animAppear : animLoop);
        Node.Find("Item/Image")!.Active = on && !isInfinite;
        RefreshCount();
    }
}

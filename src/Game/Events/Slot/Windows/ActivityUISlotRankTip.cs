/*
 * Builds the small bubble that lists the prize of one place. The static Show loads and places it,
 * while the instance Show fills the rows and sets the size that the placing depends on. While
 * enabled it listens for presses, the wheel and the back key, and any of them destroys it.
 * SetSmallItem and SetBigItem fill a single cell and need no bubble.
 */
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Slot;
using Game.Frame;
using Game.UI;

namespace Game.Events.Slot;

/// <summary>Shows the prize of a place over its cell until the next press, turn of the wheel or back key.</summary>
public sealed class ActivityUISlotRankTip : Component
{
    private const string Path = "UI/EventSlot/SlotRankItemTip";
    private const float SmallWidth = 104;
    private const float BigWidth = 140;
    private const float Rim = 16;
    private const float UsualHeight = 164;
    private const float HeightOfOneSmall = 112;

    /// <summary>
    /// Null when the prefab cannot be loaded.
    /// </summary>
    public static GameObject? Show(GameObject parent, Vector2 position, RKRewardShow showConfig)
    {
        if (Resources.Load<GameObject>(Path) is not { } tree)
            return null;
        var tip = GameObject.Instantiate(tree, parent);
        // Must run before the lines below, which read the size it sets.
        tip.GetOrAdd<ActivityUISlotRankTip>().Show(showConfig);
        // The tip stays on the screen, and its pointer over the cell.
        var reach = Math.Max(parent.Size.X - tip.Size.X - Rim, 0) / 2;
        // With a parent 1000 wide and a tip 300 wide the reach is 342. A cell at 400 puts the tip
        // at 342 and the pointer 58 to its right. A tip wider than its parent stays at 0.
        tip.CanvasPosition = position with { X = Math.Clamp(position.X, -reach, reach) };
        var pointer = tip.Find("Pointer")!;
        // Keeps the pointer off the corners. The narrowest tip is 172, which leaves 54, so the
        // range never turns around.
        var most = tip.Size.X / 2 - 2 * Rim;
        pointer.Anchored = pointer.Anchored with { X = Math.Clamp(position.X - tip.CanvasPosition.X, -most, most) };
        return tip;
    }

    /// <summary>
    /// Takes "id|count" and shows the count as it is written, or nothing if it is missing.
    /// </summary>
    public static void SetSmallItem(GameObject slot, string text) =>
        Fill(slot, text, text.Split('|').ElementAtOrDefault(1) ?? "");

    public static void SetBigItem(GameObject slot, string text, string tipKey) => Fill(slot, text, Label.Translate(tipKey));

    public void Show(RKRewardShow showConfig)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        var small = showConfig.SmallRewards;
        var big = showConfig.BigRewards;
        // The lower row gets the odd one: 5 small prizes become 3 below and 2 above. It is thus
        // never the shorter, and its length gives the width of the group.
        var lower = small.Count - small.Count / 2;
        Row("LeftGroup/Bottom", lower, (i, slot) => SetSmallItem(slot, small[i]));
        Row("LeftGroup/Top", small.Count - lower, (i, slot) => SetSmallItem(slot, small[lower + i]));
        Row("RightGroup", big.Count, (i, slot) => SetBigItem(slot, big[i], showConfig.BigRewardTips.ElementAtOrDefault(i) ?? ""));
        Node.Find<Label>("Title")!.Text = LocalizationManager.Say("UI_slots_place_wins", showConfig.Rank);
        var left = lower * SmallWidth;
        var right = big.Count * BigWidth;
        // Each group moves aside by half the other's width. With 3 below and 1 big, 312 and 140
        // wide, they move to -70 and 156, and the tip is 484 wide.
        Node.Find("LeftGroup")!.Anchored = new Vector2(-right / 2, -Rim);
        Node.Find("RightGroup")!.Anchored = new Vector2(left / 2, -Rim);
        var isOneSmall = small.Count <= 1 && big.Count == 0;
        Node.Size = new Vector2(Math.Max(left + right, BigWidth) + 2 * Rim, isOneSmall ? HeightOfOneSmall : UsualHeight);
        Node.KillTweens();
        // Starts at full width and no height, so the tip unfolds vertically.
        Node.Scale = Vector2.UnitX;
        Node.ScaleTo(1, 0.2f);
    }

    public void Close() => Node.Destroy();

    protected override void OnEnable()
    {
        Pointer.WentDown += OnAnyPress;
        Pointer.WheelTurned += OnAnyPress;
        BackEventManager.Subscribe(OnBackKey, BackEventManager.OverWindows, "prize of a place");
    }

    /// <summary>
    /// Mirrors OnEnable. A handler left behind would call Close on a tip that is gone.
    /// </summary>
    protected override void OnDisable()
    {
        Pointer.WentDown -= OnAnyPress;
        Pointer.WheelTurned -= OnAnyPress;
        BackEventManager.UnSubscribe(OnBackKey, BackEventManager.OverWindows);
    }

    private static void Fill(GameObject slot, string item, string words)
    {
        slot.Find<Image>("Icon")!.Sprite = UserData.Instance.GetResourceIcon(StringUtils.StringToInt(item.Split('|')[0]));
        slot.Find<Label>("Content")!.Text = words;
    }

    private void Row(string path, int count, Action<int, GameObject> fill)
    {
        var row = Node.Find(path)!;
        CommonUtils.FillList(row, count, fill);
        row.Active = count > 0;
    }

    /// <summary>
    /// The place of the press is not looked at, so a press on the tip itself closes it too.
    /// </summary>
    private void OnAnyPress(PointerEvent press) => Close();

    private bool OnBackKey()
    {
        Close();
        return true;
    }
}

/*
 * Draws one step of the ladder: its number, its reward, and the bar that leads on to the next
 * step. The window calls ShowReward with the data, sets the bars to full or empty, and plays a
 * filling bar when a step is paid. The first cell differs in having two bars.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Config.General;
using Game.UI;

namespace Game.Hotel;

/// <summary>One step of the ladder, with the bar to the next.</summary>
public class WatchVideoCell : Component
{
    /// <summary>
    /// Set by ShowReward; null before that and for an unknown item, and then the window shows no
    /// tip.
    /// </summary>
    public HotelItemConfig? Reward { get; private set; }

    protected virtual Slider RightBar => Node.Find<Slider>("Progressbar")!;

    public void ShowReward(int level, int itemId, int count, bool isSpecial, bool isRewarded)
    {
        Node.Find<Label>("UnGet/LevelText")!.Text = $"{level}";
        Node.Find("Get")!.Active = isRewarded;
        Node.Find("UnGet")!.Active = !isRewarded;
        // Both states have the same inner layout, so the rest fills only the visible one.
        var state = Node.Find(isRewarded ? "Get" : "UnGet")!;
        state.Find("Special")!.Active = isSpecial;
        state.Find("Normal")!.Active = !isSpecial;
        var look = state.Find(isSpecial ? "Special/Reward" : "Normal/Reward")!;
        Reward = HotelItemModel.Instance.GetItemConfigByID(itemId);
        look.Active = Reward is not null;
        if (Reward is null)
            return;
        look.Find<Image>("IconImage")!.Sprite = HotelItemModel.Instance.GetItemSprite(itemId);
        // Free tickets go without the "x" before their amount.
        look.Find<Label>("CountText")!.Text =
            (Reward.ItemType == (int)eBoosterType.FreeTicket ? "" : "x") + CommonUtils.GetItemNumText(itemId, count);
    }

    public void SwitchRightBar(bool isOn) => RightBar.Node.Active = isOn;

    public void ShowRightBarValue(float value) => RightBar.Value = value;

    public void ShowGetAnima(Action ended) => Fill(RightBar, ended);

    /// <summary>
    /// Runs the bar from empty to full in half a second. The callback hangs on the kill of the
    /// tween, so it must check for itself whether its window still exists.
    /// </summary>
    protected static void Fill(Slider bar, Action ended) =>
        Tweens.Number(0, 1, 0.5f, value => bar.Value = value, bar.Node).OnKill(ended);
}

/// <summary>The first step also has a bar before it.</summary>
public sealed class WatchVideoFirstCell : WatchVideoCell
{
    /// <summary>
    /// In this cell "Progressbar" is the bar on the left, so the one to the next step has another
    /// name.
    /// </summary>
    protected override Slider RightBar => Node.Find<Slider>("ProgressbarRight")!;

    private Slider LeftBar => Node.Find<Slider>("Progressbar")!;

    public void ShowLeftBarValue(float value) => LeftBar.Value = value;

    public void ShowSelfGetAnima(Action ended) => Fill(LeftBar, ended);
}

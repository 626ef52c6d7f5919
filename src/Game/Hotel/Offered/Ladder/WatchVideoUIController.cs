/*
 * Shows the ladder as a row of cells with one button below, whose look follows the model. Opening
 * resets a ladder that is due, adds missing cells and draws everything; Tick then keeps the button
 * and the texts up to date. A watched video is paid in the model first, and only then do the bar
 * and the flying reward play. While they do, isPaying keeps Tick from redrawing.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.UI;
using Game.Wallet;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>
/// Shows the hotel's ladder of videos. It reads the model twice a second, so it is right after a pause or at midnight.
/// </summary>
[WindowPath(Path)]
public sealed class WatchVideoUIController : UIWindow
{
    public const string Path = "Osk3UI/WatchVideoUI/WatchVideoUI";

    private const string Scroll = "Root/MainGroup/ScrollView";
    private const string Content = Scroll + "/Viewport/Content";
    private const float LookEvery = 0.5f;

    /// <summary>
    /// Index is the step number. The list only grows; cells beyond the current steps are hidden.
    /// </summary>
    private readonly List<WatchVideoCell> cells = [];
    private ScrollRectNavigation navigation = null!;
    private VideoRequest video = null!;
    private GameObject tip = null!;
    private float sinceLook;
    private bool isPaying;

    private static WatchVideoTaskModel Model => WatchVideoTaskModel.Instance;

    /// <summary>
    /// The cast holds because PrivateAwake adds this cell before any other.
    /// </summary>
    private WatchVideoFirstCell FirstCell => (WatchVideoFirstCell)cells[0];

    public static void Open() => UIManager.Instance.OpenWindow(Path, UIWindowType.Normal);

    protected override void PrivateAwake()
    {
        video = new VideoRequest();
        tip = GetItem("Root/TipBox");
        navigation = GetItem<ScrollRectNavigation>(Scroll);
        AddCell(GetItem<WatchVideoFirstCell>(Content + "/CellFirst"));
        BindClick("Root/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/Button/WatchButton", () => video.Watch(RewardedVideoPositionEnum.AdTask, OnWatched));
        ClosesOnBack(tip, HideTip);
        HotelUtils.SetUIBgTheme(GetItem("Root/BGGroup"), ClientMgr.Instance.CurActivityMapType);
    }

    protected override void OnOpenWindow(object[] objs) => RefreshAll();

    protected override void Tick(float dt)
    {
        sinceLook += dt;
        // The time keeps adding up during a payment, but nothing is redrawn until the reward has
        // landed.
        if (sinceLook < LookEvery || isPaying)
            return;
        // Without steps a ladder counts as finished, and a reset would leave it so. The first
        // check keeps that case from refreshing everything at each look.
        if (Model.Steps > 0 && Model.GetResetLeftTime() == 0)
            RefreshAll();
        else
            UpdateBtn();
    }

    private void RefreshAll()
    {
        // Comes first, so that the cells and the button are drawn from the new counts.
        Model.TryResetTask();
        HideTip();
        // The first cell is there already, so five steps need four copies.
        while (cells.Count < Model.Steps)
            AddCell(GameObject.Instantiate(GetItem(Content + "/Cell01"), GetItem(Content)).Add<WatchVideoCell>());
        UpdateCell();
        UpdateBtn();
        // The new cells get their places at the end of the frame.
        Tweens.Delay(0.1f, () => navigation.FocusOnItem(cells[Math.Clamp(Model.Watched - 1, 0, cells.Count - 1)].Node), Node);
    }

    private void AddCell(WatchVideoCell cell)
    {
        cells.Add(cell);
        cell.Get<Button>()!.OnClick(() => ShowTip(cell));
    }

    private void UpdateCell()
    {
        // The bar before the first step is full as soon as one video is watched.
        FirstCell.ShowLeftBarValue(Model.Watched > 0 ? 1 : 0);
        foreach (var (i, cell) in cells.Index())
        {
            cell.Node.Active = i < Model.Steps;
            // Cells left over from a longer ladder are hidden and must not read the task's lists,
            // which may end before them.
            if (i >= Model.Steps || Model.CurTaskConfig is not { } task)
                continue;
            cell.ShowReward(i + 1, task.RewardIDs[i], task.RewardNums[i], task.IsSpecialReward[i] == 1, i < Model.Watched);
            // The last step has nothing after it, so its bar is hidden.
            cell.SwitchRightBar(i + 1 < Model.Steps);
            // A bar is full when the step after it is paid. With two videos watched, the bar of
            // cell 0 is full and that of cell 1 empty.
            cell.ShowRightBarValue(i + 1 < Model.Watched ? 1 : 0);
        }
    }

    private void UpdateBtn()
    {
        // Each update starts a new half second, whoever asked for it.
        sinceLook = 0;
        var wait = (int)Model.GetWaitLeftSecond();
        // The order matters: a finished ladder shows no button, a pause hides even a video that is
        // ready, and only then does loading count.
        ShowButton(
            Model.IsAdAllWatched() ? ""
            : wait > 0 ? "UnavailableButton"
            : Model.IsRewardVideoReady() ? "WatchButton"
            : "LoadingButton"
        );
        GetItem<Label>("Root/Button/UnavailableButton/Label").Text =
            Label.Translate("UI_WatchAds_ColdDown") + Utils.GetTimeString("%mm:%ss", wait);
        GetItem<Label>("Root/MainGroup/DescribeText").Text = Describe();
    }

    private void ShowButton(string shown)
    {
        // A name that matches no child hides them all.
        foreach (var button in GetItem("Root/Button").Children)
            button.Active = button.Name == shown;
    }

    private static string Describe()
    {
        // Must come before the next check, since a ladder without steps also counts as all
        // watched.
        if (Model.Steps == 0)
            return Label.Translate("UI_adstask_desc_02");
        if (!Model.IsAdAllWatched())
            return Label.Translate("UI_WatchAds_WatchDes");
        return Label.Translate("UI_WatchAds_ResetAfrer") + Utils.GetTimeString("%hh:%mm:%ss", Model.GetResetLeftTime());
    }

    private void OnWatched()
    {
        // The step is paid even if the window has closed meanwhile. The argument tells the model
        // whether it is still there to update the counters.
        var paid = Model.PayStep(isShown: this);
        if (paid is not { } step || !this)
            return;
        var id = Model.CurTaskConfig!.RewardIDs[step];
        var count = Model.CurTaskConfig.RewardNums[step];
        var from = cells[step].Node.CanvasPosition;
        Hold(true);
        // Stays during the whole payment, because Tick is held.
        ShowButton("LoadingButton");
        // The bar that leads to the paid step fills: the left one for step 0, otherwise that of
        // the cell before.
        if (step == 0)
            FirstCell.ShowSelfGetAnima(Fly);
        else
            cells[step - 1].ShowGetAnima(Fly);

        void Fly() => EffectManager.Instance.FlyRewards(id, count, from, () =>
            {
                // Called even when the window is gone, because the payment left the counters to
                // it.
                Gifts.Landed(id);
                if (this)
                    GoOn();
            });

        // Frees the window and redraws it from the model. With ten steps the list scrolls for
        // steps 2 to 6; with five or fewer it does not scroll at all.
        void GoOn()
        {
            Hold(false);
            UpdateCell();
            UpdateBtn();
            // At both ends of the ladder the list stays where it is.
            if (step >= 2 && step < Model.Steps - 3)
                navigation.ScrollToItem(cells[step].Node, 0.5f);
        }
    }

    // Until the reward has landed, she can neither close the window nor move the ladder.
    private void Hold(bool isHeld)
    {
        isPaying = isHeld;
        GetItem("Root/BGGroup/CloseButton").Active = !isHeld;
        GetItem<ScrollView>(Scroll).Interactable = !isHeld;
    }

    private void ShowTip(WatchVideoCell cell)
    {
        // A cell without a known item has nothing to tell.
        if (cell.Reward is not { } item)
            return;
        CommonUtils.BubbleCloseButton(HideTip);
        GetItem<Label>("Image/NameText", tip).Key = item.ItemName;
        GetItem<Label>("Image/DescribeText", tip).Key = item.ItemDesc;
        tip.Active = true;
        tip.CanvasPosition = cell.Node.CanvasPosition;
    }

    private void HideTip() => tip.Active = false;
}

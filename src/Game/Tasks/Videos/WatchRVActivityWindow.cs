/*
 * Draws one cell for each step of the day's video gifts and lets the player watch a video or take
 * a gift. Watching only reports the video; the controller counts it and announces the new count,
 * which redraws the list here. A tap on a cell claims through the controller and redraws directly.
 * All progress is read from the controller at each redraw.
 */
using Engine;
using Engine.UI;
using Game.Ads;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using static Game.Ads.RewardedVideoPositionEnum;

namespace Game.Tasks;

/// <summary>The steps of today's video gifts, and a button for the next video.</summary>
[WindowPath(Path)]
public sealed class WatchRVActivityWindow : UIWindow
{
    public const string Path = "CardPassActivity/Prefabs/WatchVedioUI";

    private const int SpecialLook = 2;

    private VideoRequest video = null!;

    private static WatchRVActivityCtrl Ctrl => WatchRVActivityCtrl.Instance;

    protected override void PrivateAwake()
    {
        video = new VideoRequest();
        Countdown.Run(GetItem("Root/TimerGroup/TimerText"), Ctrl.GetSurplusCDTime);
        BindClick(
            "Root/CloseButton",
            () =>
            {
                // While a video is asked for, the close button does nothing.
                if (!video.IsAsked)
                    Close();
            },
            "Solitaire_Click02"
        );
        BindClick(
            "Root/WatchButton",
            () => video.Watch(WatchRVActivity, static () => VideoRequest.TellWatched(WatchRVActivity)),
            "Solitaire_Click01"
        );
    }

    protected override void AddEventListener() => AddEvent(EventEnum.CardPass_WatchRVCountChange, _ => RefreshWatchRVContent());

    protected override void OnOpenWindow(object[] objs) => RefreshWatchRVContent();

    private void RefreshWatchRVContent()
    {
        var rows = WatchRVActivityModel.Instance.GetWatchRVActivityConfigList();
        CommonUtils.FillList(GetItem("Root/MainGroup/ScrollView/Viewport/Content"), rows.Count, (i, cell) =>
            FillItemObj(rows[i], cell, rows.ElementAtOrDefault(i + 1))
        );
    }

    private void FillItemObj(TableWatchRVActivityConfig row, GameObject cell, TableWatchRVActivityConfig? next)
    {
        cell.Name = $"Step{row.id}";
        // The bar leads to the next step, so the last cell has none.
        GetItem("ProgressbarRight", cell).Active = next is not null;
        // Full once the next step is reached, empty before, with nothing in between. If step 1 is
        // CanGet and step 2 still UnGet, the bar of step 1 shows 0.
        GetItem<Slider>("ProgressbarRight", cell)
            .SetSilently(next is null || Ctrl.StateOf(next.id) == DailyWatchRewardLevelGetState.UnGet ? 0 : 1);
        var state = Ctrl.StateOf(row.id);
        // The cell has one child named after each enum value, so renaming a value means renaming
        // the node in the prefab too.
        foreach (var each in Enum.GetValues<DailyWatchRewardLevelGetState>())
            GetItem($"{each}", cell).Active = each == state;
        var group = GetItem($"{state}", cell);
        GetItem<Label>("Level/LevelText", group).Text = state == DailyWatchRewardLevelGetState.Get ? "" : $"{row.id}";
        var isSpecial = row.usePrefabType == SpecialLook;
        GetItem("Special", group).Active = isSpecial;
        GetItem("Normal", group).Active = !isSpecial;
        // Matches only when the entry parses to exactly one reward; otherwise the icon and count
        // stay as the template has them.
        if (Reward.Parse([row.rewards]) is [var (item, count)])
            CommonUtils.ShowReward(
                GetItem(isSpecial ? "Special" : "Normal", group),
                "Reward/IconImage",
                "Reward/CountText",
                item.Id,
                count
            );
        cell.Get<Button>()!
            .OnClick(() =>
            {
                // Claim refuses a step that is not CanGet, so a tap on one that is ahead or
                // already taken opens nothing.
                if (!Ctrl.Claim(row.id))
                    return;
                CommonRewardCtrl.Instance.OpenReward([row.rewards], Gifts.Title);
                // A claim announces only a state change, which this window does not listen to, so
                // it has to redraw itself.
                RefreshWatchRVContent();
            });
    }
}

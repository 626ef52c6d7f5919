using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// The bar of a chapter's levels with its gift boxes. Put it on a node that uses <c>UI/Osk3UI/MainUI/LevelProgress</c>.
/// </summary>
public sealed class LevelRewardProgressComponent : Component
{
    private const float FillSeconds = 1;

    // A tip points at the upper edge of its picture, or it would hide it.
    private const float TipHeight = 44;

    private UILevelReward[] boxes = [];
    private Slider bar = null!;
    private Animator motion = null!;

    private static HotelLevelRewardModel? Model => ClientMgr.Instance.LevelRewardModel;

    private UILevelReward? Due =>
        Model?.GetAllCanGet() is [var oldest, ..] ? Array.Find(boxes, box => box.Cfg?.LevelId == oldest.LevelId) : null;

    public void Show() => Node.Active = true;

    public void Hide()
    {
        StopPlayAnima();
        Node.Active = false;
    }

    public void RefreshAll()
    {
        RefreshRewards();
        RefreshLevelRewardProgress();
    }

    /// <summary>The chapter's gifts, each where its level lies.</summary>
    public void RefreshRewards()
    {
        var levels = Model?.GetCfgsByChapter() ?? [];
        var gifts = levels.Where(static level => level.Reward.Length > 0).ToList();
        var start = Node.Find("Start")!.Position;
        var end = Node.Find("End")!.Position;
        var first = levels.FirstOrDefault()?.LevelNumber ?? 0;
        var last = gifts.LastOrDefault()?.LevelNumber ?? 0;
        foreach (var (index, box) in boxes.Index())
        {
            // Fewer gifts than boxes take the last ones.
            box.Cfg = gifts.ElementAtOrDefault(index - boxes.Length + gifts.Count);
            box.Node.Active = box.Cfg is not null;
            if (box.Cfg is null)
                continue;
            // The last box keeps its place in the tree.
            if (box != boxes[^1])
                box.Node.Position = Vector2.Lerp(start, end, (box.Cfg.LevelNumber - first + 1f) / (last - first + 1));
            box.Refresh();
        }
    }

    public void ShowPreLevelRewardProgress() => ShowProgress(Model?.GetPreProgress());

    public void RefreshLevelRewardProgress() => ShowProgress(Model?.GetCurProgress());

    public void ShowProgressAnima(Action? onAnimaEnd)
    {
        ShowPreLevelRewardProgress();
        Tweens
            .Number(bar.Value, Model?.GetCurProgress() ?? 0, FillSeconds, bar.SetSilently, bar.Node)
            .OnComplete(() => onAnimaEnd?.Invoke());
    }

    public void PlayAppearAnima(Action? animaEnd = null)
    {
        Show();
        motion.Play("LevelProgress_appear", animaEnd);
    }

    public void PlayDisappearAnima(Action? animaEnd = null) => motion.Play("LevelProgress_disappear", () =>
        {
            animaEnd?.Invoke();
            if (this)
                Hide();
        });

    public void StopPlayAnima() => motion.Stop();

    public bool AnyCanGetReward() => Due is not null;

    /// <summary>Opens the box of the oldest gift that waits; without one it calls back at once.</summary>
    public bool TryShowGetReward(Action? onShowEnd)
    {
        var due = Due;
        if (due is null)
            onShowEnd?.Invoke();
        else
            due.PlayAppear(onShowEnd);
        return due is not null;
    }

    /// <summary>Tells at a box why it does not open yet.</summary>
    public void ClickOnReward(GameObject box, string text) => TipBoxController.ShowTip(text, box, offsetY: TipHeight);

    public void OnClickDiningIcon() =>
        TipBoxController.ShowTip(
            LocalizationManager.Say("UI_common_chapter", Model?.Chapter ?? 1),
            Node.Find("DiningIcon")!,
            offsetY: TipHeight
        );

    protected override void Awake()
    {
        bar = Node.Find<Slider>("Progressbar")!;
        motion = Node.GetOrAdd<Animator>();
        boxes =
        [
            .. Enumerable.Range(1, HotelLevelRewardModel.Boxes).Select(slot => Node.Find($"Node0{slot}")!.Add<UILevelReward>()),
        ];
        foreach (var box in boxes)
            box.ClickOnRewardAction += ClickOnReward;
        Node.Find<Button>("DiningIcon")?.OnClick(OnClickDiningIcon);
    }

    private void ShowProgress(float? share)
    {
        Node.Find<Label>("CountText")!.Text = Model?.GetLevelProgress() ?? "";
        bar.SetSilently(share ?? 0);
    }
}

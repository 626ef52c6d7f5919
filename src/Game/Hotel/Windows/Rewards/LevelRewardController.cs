using Engine.Animation;
using Engine.UI;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

/// <summary>At home after a win: the chapter's bar moves on, and a box that it reaches opens.</summary>
[WindowPath(UINameConst.LevelProgressRewardUI)]
public sealed class LevelRewardController : UIWindow
{
    private LevelRewardProgressComponent progress = null!;

    /// <summary>True when a box will open.</summary>
    public bool AnyReward { get; private set; }

    /// <summary>The step at home. The win may have been in an earlier run, and then no map is prepared yet.</summary>
    public static bool TryOpen()
    {
        if (!Whereabouts.Instance.ShouldShowLevelReward)
            return false;
        Whereabouts.Instance.ShouldShowLevelReward = false;
        ClientMgr.Instance.PrepareLevelRewards();
        HomeBar.Instance?.SetAllUIToOut();
        return UIManager.Instance.OpenWindow(UINameConst.LevelProgressRewardUI, UIWindowType.Fixed) is not null;
    }

    /// <summary>The back key does nothing, because the window closes by itself after a moment.</summary>
    public override bool OnBackKey() => true;

    public void InitLevelRewardUI() => progress.RefreshAll();

    /// <summary>Fills the bar; then a box opens if one is due, and the window closes.</summary>
    public void PlayAppear(bool anyReward) =>
        progress.ShowProgressAnima(() =>
        {
            // Its gifts may have been taken elsewhere in the meantime.
            if (anyReward && progress.AnyCanGetReward())
                progress.TryShowGetReward(() => CloseWindowWithinUIMgr());
            else
                PlayDisappear();
        });

    public void PlayDisappear() => progress.PlayDisappearAnima(() => CloseWindowWithinUIMgr());

    protected override void PrivateAwake()
    {
        PopsIn = false;
        progress = GetItem<LevelRewardProgressComponent>("Root/LevelProgress");
    }

    protected override void AddEventListener() => AddEvent(EventEnum.HOTEL_LEVELREWARD_REFRESH, _ => InitLevelRewardUI());

    protected override void OnOpenWindow(object[] objs)
    {
        GetItem<Label>("Root/LevelProgress/Ribbon/Label").Text = LocalizationManager.Say(
            "UI_common_chapter",
            ClientMgr.Instance.LevelRewardModel?.Chapter ?? 1
        );
        progress.RefreshRewards();
        progress.ShowPreLevelRewardProgress();
        AnyReward = progress.AnyCanGetReward();
        // Saved, because the game may be closed before the box opens: it then comes again at the next start.
        Whereabouts.Instance.ShouldShowLevelReward = AnyReward;
        progress.PlayAppearAnima(() => PlayAppear(AnyReward));
        EventDispatcher.Queue(EventEnum.OnLevelRewardShow);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Whereabouts.Instance.ShouldShowLevelReward = false;
        HomeBar.BackHome();
        EventDispatcher.Queue(EventEnum.LEVELREWARD_SHOW_END);
    }
}

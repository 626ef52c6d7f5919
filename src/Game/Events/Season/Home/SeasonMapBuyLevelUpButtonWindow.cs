/*
 * Offers levels for sale through a button with a countdown. CreatBtn refuses when the offer's time
 * is 0, the complete reward can be had or the season has no such prefab. Once made, the button
 * looks up its season, keeps its label up to date and removes itself when the offer ends.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Events.Season;

/// <summary>The button for buying levels, shown while they are on offer and some are left to reach.</summary>
public sealed class SeasonMapBuyLevelUpButtonWindow : Component
{
    private const string IconName = "level_purchase_icon";

    private readonly EventListeners events = new();
    private SeasonInstance season = null!;

    public static GameObject? CreatBtn(GameObject parent, SeasonInstance season)
    {
        if (season.Model.GetShowLevelUpBuyBtnSurplusCDTime() == 0 || season.Model.IsCanGetCompleteReward())
            return null;
        if (Resources.Load<GameObject>($"UI/{season.Folder}/SeasonLevelBtn") is not { } tree)
            return null;
        // Reported only after the checks above, so a button that is not made is not counted.
        season.Ctrl.ReportIconOnce(IconName);
        var button = GameObject.Instantiate(tree, parent);
        button.Name = "SeasonLevelBtn";
        button.Add<SeasonMapBuyLevelUpButtonWindow>();
        return button;
    }

    protected override void Awake()
    {
        // Must come first, as the label and the countdown below read the season.
        season = SeasonLook.Of(Node);
        Get<Button>()!.OnClick(OnClickLevelUpBuyBtn);
        ShowLevels();
        events.Add(EventEnum.CardPass_RefreshGoldenTicketCount, _ => ShowLevels());
        // The method itself is passed, not its result, so the countdown can ask for the time
        // again.
        Countdown.Run(Node.Find("Root/Clock/Time")!, season.Model.GetShowLevelUpBuyBtnSurplusCDTime);
    }

    protected override void OnDestroy() => events.RemoveAll();

    protected override void Update(float dt)
    {
        // Checked in each frame, because time can run out without an event.
        if (!season.Model.ShowsLevelOffer() || season.Model.IsCanGetCompleteReward())
            Node.Destroy();
    }

    private void ShowLevels() =>
        Node.Find<Label>("Root/Tag/Text")!.Text = season.Model.LabelOf(season.Model.GetSeasonUpLevelAddCount());

    private void OnClickLevelUpBuyBtn()
    {
        if (!season.Ctrl.IsActivityOpenedWithRes() || UIManager.Instance.IsWindowOpen(season.LevelsPath))
            return;
        UIManager.Instance.OpenWindow(season.LevelsPath, UIWindowType.Normal, "click");
        SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", IconName));
    }
}

/*
 * Plays the standings as one fixed sequence. Init notes the new place and score, sets the list
 * back to what the player last saw, and starts OnPlayerScoreChanged. That routine moves her row,
 * saves the new values as the last seen ones, lets the bar open the chests that are due, and only
 * then shows the close button. Meanwhile Tick renews the countdown about once a second and closes
 * the window when the time is up. PrivateAwake must have bound the list and the bar before Init
 * uses them.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.Hotel;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>
/// The standings: the player's row moves from its last place to the new one, then the bar of chests fills up to her points.
/// </summary>
[WindowPath(Path)]
public sealed partial class UIRankComMain : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UIRank";

    private const float RowHeight = 74;
    private const float ClosesAfter = 0.8f;

    private Race.Model? _model;
    private Race.DataProxy standings = null!;
    private UIRankProgress progress = null!;
    private TableView tableView = null!;
    private Button closeBtn = null!;
    private bool autoClose;
    private float countTimer;

    public GameObject BestBox => GetItem("Root/RewardProgress/Group/BestBox");

    public GameObject? OwnRow => tableView.GetCell(OwnIndex)?.Node;

    /// <summary>
    /// Places count from 1 and rows from 0. The value follows the standings, so it changes as soon
    /// as they are sorted anew.
    /// </summary>
    private int OwnIndex => standings.PlayerProoerty.MyRank - 1;

    protected internal override bool IsSpent => true;

    public static UIRankComMain? Get() => UIManager.Instance.GetOpenedWindowByPath<UIRankComMain>(Path);

    public GameObject GetCloseBtn() => closeBtn.Node;

    public void Init(Race.Model model)
    {
        _model = model;
        model.ReSortRank();
        standings = Race.DataProxy.Create(model);
        var own = standings.PlayerProoerty;
        // Place and score are kept here because the steps below set the standings back to the old
        // state; the routine needs both as its target.
        var place = own.MyRank;
        var score = own.MyScore;
        // First the player's row stands where she last saw it.
        standings.SortAsLastRank();
        // The old score stays on the row until the move has ended. The bar reads the same stored
        // score in its own Init, so the two agree.
        own.MyScore = model.Storage().PlayerLastScore;
        progress.Init(model);
        tableView.Init(
            _ => standings.Properties.Count,
            static (_, _) => RowHeight,
            (table, index) => table.DequeueReusabelCell(index) ?? NewRow(),
            (cell, index) => ((UIRankComItem)cell).Init(standings.Properties[index])
        );
        tableView.ReloadData(TableView.ReloadType.ScrollTo, OwnIndex);
        ShowCountdown();
        StartRoutine(OnPlayerScoreChanged(model, place, score));
    }

    public void OnClose()
    {
        // The button, the back key, Tick and the automatic close all lead here; a second call
        // while closing does nothing.
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        Close();
    }

    protected override void PrivateAwake()
    {
        closeBtn = BindClick("Root/Close", OnClose, "");
        progress = GetItem<UIRankProgress>("Root/RewardProgress");
        tableView = GetItem<TableView>("Root/RankList");
        BindClick("Root/RewardProgress/Group/BestBox", OnClickShowBestTip, "");
        GivesWayTo<CommonRewardWindow>();
        // Closing works only while the button is shown, also by the back key.
        ClosesOnBack(closeBtn.Node, OnClose);
    }

    protected override void AddEventListener() => AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            if (lesson.guideType == GameGuideTypeEnum.CookingActivityEnd)
                StartRoutine(ShowPrizeAfterLesson());
        });

    protected override void OnOpenWindow(object[] objs)
    {
        autoClose = Optional<bool>(objs, 0);
        // OnPlayerScoreChanged shows the button again once the chests have been opened.
        closeBtn.Node.Active = false;
    }

    protected override void Tick(float dt)
    {
        countTimer += dt;
        // Nothing is counted down on screen until Init has set the model.
        if (_model is null || countTimer < 1)
            return;
        ShowCountdown();
        // When another window lies on top, this one stays open and the test repeats about a second
        // later, since ShowCountdown has reset the timer.
        if (_model.GetActivityLeftTime() <= 0 && IsOnTop)
            OnClose();
    }

    private IEnumerator OnPlayerScoreChanged(Race.Model model, int place, int score)
    {
        // Read before PutPlayer, because OwnIndex moves with the standings. From place 5 to place
        // 3, the row goes from index 4 to index 2.
        var from = OwnIndex;
        var to = place - 1;
        var hasArrived = false;
        if (from != to)
        {
            AudioManager.Instance.PlaySound("sfx_ui_Event_Leaderboardup");
            CookingModel.Tell(BIType.LevelChange, ("type", "cooking"), ("level", $"{place}"));
        }
        standings.PutPlayer(place);
        tableView.MoveCellToTargetIndex(from, to, () => hasArrived = true);
        while (!hasArrived)
            yield return null;
        // The data gets the new score in any case; the label is set directly only if the row has a
        // cell at the moment.
        standings.PlayerProoerty.MyScore = score;
        (tableView.GetCell(to) as UIRankComItem)?.ShowScore(score);
        // Saved only after the move: if the routine ends earlier, the next opening starts from the
        // old place again. UIRankEntrance watches PlayerLastRank and changes its number from here
        // on.
        model.Storage().PlayerLastRank = place;
        model.Storage().PlayerLastScore = score;
        // The pinned row begins as a copy of any other: a row made for it would stay in the list, empty.
        tableView.SetFloatingTransformAndIndex(() => tableView.GetCell(tableView.MinVisibleIndex)!, () => OwnIndex);
        // This waits for each due chest and for the player to confirm its rewards, so the window
        // may have begun to close by the time it returns.
        yield return progress.SetProgress();
        if (IsClosing)
            yield break;
        closeBtn.Node.Active = true;
        HotelWorldGuideManager.Instance.CheckContinue();
        CookingModel.Instance.OnRankChanged();
        if (!autoClose)
            yield break;
        yield return Wait.Seconds(ClosesAfter);
        // If another window or a lesson has come up during the wait, the automatic close is
        // dropped for good and the player uses the button.
        if (IsOnTop && !QZ7GameGuideManager.Instance.IsRunning)
            OnClose();
    }

    private IEnumerator ShowPrizeAfterLesson()
    {
        // The tip waits until the lesson's window is gone.
        while (GameGuideWindow.I)
            yield return null;
        OnClickShowBestTip();
    }

    private UIRankComItem NewRow() => CookingLook.Make<UIRankComItem>("UIRankItem", tableView.content);

    private void OnClickShowBestTip()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        CookingLook.ShowGoods(_model?.GetRewardOfRank(1), BestBox, "UI_cooking_first_prize");
    }

    private void ShowCountdown()
    {
        // Resetting here lets Tick wait a full second after each refresh, including the first one
        // from Init.
        countTimer = 0;
        GetItem<Label>("Root/TimerGroup/Timer").Text = CookingModel.Instance.LeftTimeText();
    }
}

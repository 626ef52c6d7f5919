using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Season;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using static Game.Events.Season.SeasonMapRewardState;

namespace Game.Events.Season;

// The vessel, the level bar that fills as it goes, and the panels that open as it passes them.
public sealed partial class SeasonMapWindow
{
    private const string Locked = "LevelPanel_Idle";
    private const string Opening = "LevelPanel_open";
    private const string Opened = "LevelPanel_end";
    private const string PrizeSoundKey = "SeasonMapBigRewardSound";

    // Shares of the track a second; the shortest and the longest voyage; the time in which the view finds the vessel.
    private const float Speed = 0.06f;
    private const float LeastSeconds = 1.2f;
    private const float MostSeconds = 4.5f;
    private const float FindSeconds = 0.5f;

    private Tween? voyage;
    private float shownTickets;
    private bool isPlayLevelPanelSound;

    /// <summary>Brings the vessel to where her tickets reach. A voyage that is under way gives way to the new one.</summary>
    public void RefreshCompleteSlider(Action<bool>? completeCB, bool isPlayAnimation)
    {
        if (strip is not { } map)
            return;
        voyage?.Kill();
        var (from, to, scroll) = (shownTickets, Math.Min(Model.GetGoldenTicketNum(), ladder.Last.NeedPoint), map.Scroll);
        if (!isPlayAnimation || to <= from)
        {
            (shownTickets, map.Progress) = (to, ladder.Track(to));
            if (!isPlayAnimation)
                map.Scroll = map.AtCar;
            Arrive();
            return;
        }
        SetBtnClickState(true);
        map.Sail(true);
        isPlayLevelPanelSound = false;
        AudioManager.Instance.PlaySound("sfx_ui_Event_Leaderboardup");
        var seconds = Math.Clamp((ladder.Track(to) - map.Progress) / Speed + FindSeconds, LeastSeconds, MostSeconds);
        voyage = Tweens
            .Number(
                0,
                1,
                seconds,
                share =>
                {
                    var before = shownTickets;
                    shownTickets = float.Lerp(from, to, Smooth(share));
                    map.Progress = ladder.Track(shownTickets);
                    map.Scroll = float.Lerp(scroll, map.AtCar, Smooth(share * seconds / FindSeconds));
                    RefreshLevelSliderPanel();
                    for (
                        var level = ladder.Running(before);
                        level <= ladder.Rows.Count && ladder.Total(level) <= shownTickets;
                        level++
                    )
                        RefreshLevelPanel(ladder.Row(level)!, isPlayOpenAnimation: true);
                },
                map.Node
            )
            .SetEase(Ease.Linear)
            .OnComplete(() =>
            {
                shownTickets = to;
                Arrive();
            });

        void Arrive()
        {
            map.Sail(false);
            if (voyage is not null)
                UnlockClickState();
            voyage = null;
            RefreshOtherShow(isPlayAnimation);
            completeCB?.Invoke(isPlayAnimation);
        }

        static float Smooth(float share) => share >= 1 ? 1 : share * share * (3 - 2 * share);
    }

    public void RefreshOtherShow(bool isPlayOpenAnimation)
    {
        RefreshButtons();
        if (strip is null)
            return;
        RefreshLevelSliderPanel();
        foreach (var row in ladder.Rows)
            RefreshLevelPanel(row, isPlayOpenAnimation);
        InitSGamePrefab(isPlayOpenAnimation);
    }

    public void RefreshLevelPanel(SeasonMapConfig row, bool isPlayOpenAnimation)
    {
        if (strip?.PanelOf(row) is not { } panel)
            return;
        var (level, isReached) = (row.SeasonLevel, row.NeedPoint <= shownTickets);
        FillLine(
            GetItem("SeasonRewardBtnDown", panel),
            row.NormalReward,
            Shown(Model.GetNormalRewardStateByLevel(level)),
            row.SeasonBoxIcon,
            needsTicket: false
        );
        FillLine(
            GetItem("SeasonRewardBtnUp", panel),
            row.SeasonReward,
            Shown(Model.GetGoldenRewardStateByLevel(level)),
            row.SeasonBoxIcon + "-gold",
            !Model.GetIsBuySeasonTicket()
        );
        GetItem<Label>("SeasonLockFlag/Text", panel).Text = GetItem<Label>("SeasonLockFlag/Reached/Text", panel).Text =
            $"{level}";
        if (!Pose(panel, isReached, isPlayOpenAnimation) || isPlayLevelPanelSound)
            return;
        isPlayLevelPanelSound = true;
        AudioManager.Instance.PlaySound("sfx_Level_Longlock_unlock");

        SeasonMapRewardState Shown(SeasonMapRewardState state) =>
            state == CanGet && !isReached && voyage is not null ? SeasonMapRewardState.Lock : state;
    }

    /// <summary>Brings a level into the middle.</summary>
    public void SetScorllViewPos(int curLevelId) =>
        strip?.Scroll = Model.IsMaxLevelId(curLevelId) ? 1 : strip.AtLevel(curLevelId);

    private void OnRefreshGoldenTicketCount()
    {
        // The vessel waits until she can watch it.
        if (!isClaimingTasks && !UIManager.Instance.IsWindowOpen(season.TaskPath))
            RefreshCompleteSlider(null, isPlayAnimation: true);
    }

    private void RefreshLevelSliderPanel()
    {
        var level = ladder.Running(shownTickets);
        var need = ladder.Need(level);
        var own = Math.Clamp(shownTickets - ladder.Total(level - 1), 0, need);
        GetItem<Slider>(Bar + "Slider").Value = need > 0 ? own / need : 0;
        GetItem<Label>(Bar + "Slider/sliderText").Text =
            shownTickets >= ladder.Last.NeedPoint ? Label.Translate("UI_common_energy_full") : $"{(int)own}/{need}";
        GetItem<Label>(Bar + "levelImg/levelText").Text = $"{level}";
    }

    private void FillLine(GameObject line, List<string> entries, SeasonMapRewardState state, string box, bool needsTicket)
    {
        var (picture, count) = (GetItem<Image>("RewardImg/Icon", line), GetItem<Label>("Text", line));
        var single = entries.Count == 1 && Reward.Parse(entries) is [var only] ? only : (Reward?)null;
        picture.Show(single?.Item.ItemIcon ?? season.Sprite(state == Rewarded ? box + "_Open" : box));
        (picture.Node.Size, picture.Alpha) = (
            single is null ? new Vector2(98, 110) : new Vector2(78),
            state == Rewarded && single is not null ? 0.6f : 1
        );
        picture.Node.Active = !(GetItem("HeadBG", line).Active = single is { } one && SeasonMapUiUtils.IsPortrait(one.Item.Id));
        if (!picture.Node.Active)
            GetItem<Image>("HeadBG/HeadImg", line).Sprite = picture.Sprite;
        count.Text = single is { } reward ? $"x{reward.Count:N0}" : "";
        count.Node.Active = single is not null && state != CanGet;
        GetItem("BoxText", line).Active = single is null && state != CanGet;
        ShowState(line, state, needsTicket);
    }

    private void ShowState(GameObject line, SeasonMapRewardState state, bool needsTicket)
    {
        GetItem("CompleteImg", line).Active = state == Rewarded;
        GetItem("LockImg", line).Active = needsTicket;
        var button = GetItem<Image>("OpenBtn", line);
        button.Node.Active = state == CanGet;
        button.Show(needsTicket ? "ui/button-orange" : "ui/button-green");
        GetItem("OpenBtn/Label", line).Active = !needsTicket;
        GetItem("OpenBtn/Unlock", line).Active = needsTicket;
    }

    private void InitSGamePrefab(bool isPlayOpenAnimation)
    {
        if (strip?.Prize is not { } prize)
            return;
        var state = shownTickets >= ladder.Last.NeedPoint ? Model.GetCompleteRewardState() : SeasonMapRewardState.Lock;
        GetItem<Image>("RewardImg/Cup", prize).Show(season.Sprite(state == Rewarded ? "grand-prize-open" : "grand-prize"));
        SeasonMapUiUtils.ShowPrize(GetItem("RewardImg", prize), "RewardBox/Box", Model.GetSeasonCompleteReward());
        GetItem("Name", prize).Active = state != CanGet;
        GetItem("Rays", prize).Active = state == CanGet;
        ShowState(prize, state, !Model.GetIsBuySeasonTicket());
        if (!Pose(prize, state >= CanGet, isPlayOpenAnimation) || Utils.ReadFromLocal(PrizeSoundKey, "").Length > 0)
            return;
        AudioManager.Instance.PlaySound("sfx_map_HotelUnlock");
        Utils.SaveToLocal(PrizeSoundKey, "SeasonMapBigRewardSoundPlay");
    }

    /// <summary>True when it opens before her eyes.</summary>
    private static bool Pose(GameObject node, bool isOpen, bool isPlayOpenAnimation)
    {
        var motion = node.Get<Animator>()!;
        if (isOpen && motion.Current == Opening)
            return false;
        var opens = isOpen && isPlayOpenAnimation && motion.Current == Locked;
        motion.Play(
            opens ? Opening
            : isOpen ? Opened
            : Locked
        );
        return opens;
    }
}

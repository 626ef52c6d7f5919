using System.Collections;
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

    // The share of the track in each frame, however long a frame takes; and the seconds in which the view moves to the vessel.
    private const float Speed = 0.001f;
    private const float FindSeconds = 0.5f;

    // The place of a reward's button: green at the bottom, or a padlock in the corner.
    private static readonly Vector2 GreenPlace = new(0, -58);
    private static readonly Vector2 GreenSize = new(176, 72);
    private static readonly Vector2 LockPlace = new(56, 60);
    private static readonly Vector2 LockSize = new(67);

    private Routine? voyage;

    // Given only from the shelf Offered.
    private Action<bool>? arrived;
    private float shownTickets;
    private bool isPlayLevelPanelSound;

    private bool IsSailing => voyage is { IsDone: false };

    // The tickets to whose place the vessel moves.
    private int Tickets => Math.Min(Model.GetGoldenTicketNum(), ladder.Last.NeedPoint);

    /// <summary>Moves the vessel to where the player's tickets reach. A moving one only goes further.</summary>
    public void RefreshCompleteSlider(bool isPlayAnimation)
    {
        if (strip is not { } map)
            return;
        if (isPlayAnimation && Tickets > shownTickets)
        {
            SetBtnClickState(isLocked: true);
            if (!IsSailing)
                voyage = StartRoutine(Sail(map));
            return;
        }
        // The voyage that ends here had locked the buttons.
        if (IsSailing)
            UnlockClickState();
        voyage?.Stop();
        shownTickets = Tickets;
        map.Goal = ladder.Track(Tickets);
        map.Progress = map.Goal;
        if (!isPlayAnimation)
            map.Scroll = map.AtCar;
        Arrive(map, isPlayAnimation);
    }

    private IEnumerator Sail(SeasonStrip map)
    {
        map.Sail(true);
        isPlayLevelPanelSound = false;
        AudioManager.Instance.PlaySound("sfx_ui_Event_Leaderboardup");
        var scroll = map.Scroll;
        var seconds = 0f;
        while (shownTickets < Tickets)
        {
            var before = shownTickets;
            var end = ladder.Track(Tickets);
            map.Goal = end;
            map.Progress = Math.Min(map.Progress + Speed, end);
            shownTickets = map.Progress < end ? ladder.TicketsAt(map.Progress) : Tickets;
            map.Scroll = float.Lerp(scroll, map.AtCar, Smooth(seconds / FindSeconds));
            RefreshLevelSliderPanel();
            foreach (var row in ladder.Rows)
                if (before < row.NeedPoint && row.NeedPoint <= shownTickets)
                    RefreshLevelPanel(row, isPlayOpenAnimation: true);
            yield return null;
            seconds += Time.Delta;
        }
        UnlockClickState();
        Arrive(map, isPlayAnimation: true);

        static float Smooth(float share) => share >= 1 ? 1 : share * share * (3 - 2 * share);
    }

    private void Arrive(SeasonStrip map, bool isPlayAnimation)
    {
        voyage = null;
        map.Sail(false);
        RefreshOtherShow(isPlayAnimation);
        Once.Run(ref arrived, isPlayAnimation);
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
        var level = row.SeasonLevel;
        var isReached = row.NeedPoint <= shownTickets;
        FillLine(
            GetItem("SeasonRewardBtnDown", panel),
            row.NormalReward,
            AsSeen(Model.GetNormalRewardStateByLevel(level)),
            row.SeasonBoxIcon,
            needsTicket: false
        );
        FillLine(
            GetItem("SeasonRewardBtnUp", panel),
            row.SeasonReward,
            AsSeen(Model.GetGoldenRewardStateByLevel(level)),
            row.SeasonBoxIcon + "-gold",
            !Model.GetIsBuySeasonTicket()
        );
        GetItem<Label>("SeasonLockFlag/Text", panel).Text = $"{level}";
        GetItem<Label>("SeasonLockFlag/Reached/Text", panel).Text = $"{level}";
        var opens = Pose(panel, isReached, isPlayOpenAnimation);
        // One sound is enough for all panels that the vessel passes.
        if (!opens || isPlayLevelPanelSound)
            return;
        isPlayLevelPanelSound = true;
        AudioManager.Instance.PlaySound("sfx_Level_Longlock_unlock");

        // A reward stays locked until the vessel has reached it.
        SeasonMapRewardState AsSeen(SeasonMapRewardState state) =>
            state == CanGet && !isReached ? SeasonMapRewardState.Lock : state;
    }

    /// <summary>Brings a level into the middle.</summary>
    public void SetScorllViewPos(int curLevelId)
    {
        if (strip is null)
            return;
        if (Model.IsMaxLevelId(curLevelId))
            strip.Scroll = 1;
        else if (ladder.Row(curLevelId) is { } row && strip.PanelOf(row) is { } panel)
            strip.Scroll = strip.AtPanel(panel);
    }

    private void OnRefreshGoldenTicketCount()
    {
        // The vessel waits until the map is in sight.
        if (!isClaimingTasks && !UIManager.Instance.IsWindowOpen(season.TaskPath))
            RefreshCompleteSlider(isPlayAnimation: true);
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
        var isTaken = state == Rewarded;
        // Without the ticket the padlock is the button.
        var isGreen = state == CanGet && !needsTicket;
        // One reward is shown itself, several as a box.
        if (Reward.Parse(entries) is [var single] && entries.Count == 1)
            ShowReward(line, single, isTaken, isGreen);
        else
            ShowBox(line, season.Sprite(isTaken ? box + "_Open" : box), isGreen);
        ShowState(line, state, needsTicket);
        var button = GetItem<Image>("OpenBtn", line);
        button.Node.Anchored = needsTicket ? LockPlace : GreenPlace;
        button.Node.Size = needsTicket ? LockSize : GreenSize;
        button.Show(needsTicket ? "icons/lock" : "ui/button-green");
    }

    private void ShowReward(GameObject line, Reward reward, bool isTaken, bool isGreen)
    {
        var isPortrait = SeasonMapUiUtils.IsPortrait(reward.Item.Id);
        var picture = GetItem<Image>("RewardImg/Icon", line);
        picture.Show(reward.Item.ItemIcon);
        picture.Alpha = isTaken ? 0.6f : 1;
        picture.Node.Size = new Vector2(78);
        picture.Node.Active = !isPortrait;
        GetItem("HeadBG", line).Active = isPortrait;
        if (isPortrait)
            GetItem<Image>("HeadBG/HeadImg", line).Sprite = picture.Sprite;
        var count = GetItem<Label>("Text", line);
        count.Text = $"x{reward.Count}";
        count.Node.Active = true;
        GetItem("BoxText", line).Active = false;
        // The green button would cover the amount.
        picture.Node.Anchored = new Vector2(0, isGreen ? 10 : 0);
        count.Node.Anchored = new Vector2(0, isGreen ? -20 : -55);
    }

    private void ShowBox(GameObject line, string sprite, bool isGreen)
    {
        var picture = GetItem<Image>("RewardImg/Icon", line);
        picture.Show(sprite);
        picture.Alpha = 1;
        picture.Node.Size = new Vector2(98, 110);
        picture.Node.Anchored = Vector2.Zero;
        picture.Node.Active = true;
        GetItem("HeadBG", line).Active = false;
        GetItem("Text", line).Active = false;
        GetItem("BoxText", line).Active = !isGreen;
    }

    private void ShowState(GameObject line, SeasonMapRewardState state, bool needsTicket)
    {
        GetItem("CompleteImg", line).Active = state == Rewarded;
        GetItem("LockImg", line).Active = needsTicket;
        GetItem("OpenBtn", line).Active = state == CanGet;
        GetItem("OpenBtn/Label", line).Active = !needsTicket;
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
        var needsTicket = !Model.GetIsBuySeasonTicket();
        ShowState(prize, state, needsTicket);
        GetItem<Image>("OpenBtn", prize).Show(needsTicket ? "ui/button-orange" : "ui/button-green");
        GetItem("OpenBtn/Unlock", prize).Active = needsTicket;
        var opens = Pose(prize, state >= CanGet, isPlayOpenAnimation);
        // This sound is played once on each computer.
        if (!opens || Utils.ReadFromLocal(PrizeSoundKey, "").Length > 0)
            return;
        AudioManager.Instance.PlaySound("sfx_map_HotelUnlock");
        Utils.SaveToLocal(PrizeSoundKey, "SeasonMapBigRewardSoundPlay");
    }

    /// <summary>Shows a panel open or closed. True when it opens with an animation.</summary>
    private static bool Pose(GameObject node, bool isOpen, bool isPlayOpenAnimation)
    {
        var motion = node.Get<Animator>()!;
        if (isOpen && motion.Current == Opening)
            return false;
        var opens = isOpen && isPlayOpenAnimation && motion.Current == Locked;
        var clip =
            opens ? Opening
            : isOpen ? Opened
            : Locked;
        motion.Play(clip);
        return opens;
    }
}

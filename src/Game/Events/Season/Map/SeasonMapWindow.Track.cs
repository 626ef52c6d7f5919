/*
 * Moves the vessel along the season's track and redraws the rewards it has reached.
 * RefreshCompleteSlider turns the ticket count into a goal, then either jumps there or starts
 * Sail, which advances frame by frame. Both ways end in RefreshOtherShow, which fills the level
 * bar, the panels and the grand prize and scrolls to the vessel. Several voyages may run at once
 * on the same strip; the voyages field counts them. The clip an animator is playing decides
 * whether a panel or the prize has still to open.
 */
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

// The vessel, and what is shown when it has arrived.
public sealed partial class SeasonMapWindow
{
    /// <summary>
    /// These names serve as state too: Pose and InitSGamePrefab compare them with the animator's
    /// current clip, so they must match its clips.
    /// </summary>
    private const string Locked = "LevelPanel_Idle";
    private const string Opening = "LevelPanel_open";
    private const string Opened = "LevelPanel_end";
    private const string PrizeSoundKey = "SeasonMapBigRewardSound";

    // The share of the track in each frame, however long a frame takes.
    private const float Speed = 0.001f;

    // The place of a reward's button: green at the bottom, or a padlock in the corner.
    private static readonly Vector2 GreenPlace = new(0, -58);
    private static readonly Vector2 GreenSize = new(176, 72);
    private static readonly Vector2 LockPlace = new(56, 60);
    private static readonly Vector2 LockSize = new(67);

    // New tickets begin a voyage of their own, also while the vessel moves. Then each drives it on.
    private int voyages;

    /// <summary>Moves the vessel to where the player's tickets reach.</summary>
    public void RefreshCompleteSlider(bool isPlayAnimation) => RefreshCompleteSlider(completeCB: null, isPlayAnimation);

    /// <param name="completeCB">Called when the vessel has arrived, with whether it was seen to move.</param>
    public void RefreshCompleteSlider(Action<bool>? completeCB, bool isPlayAnimation)
    {
        // Before the strip exists nothing happens, and completeCB is not called.
        if (strip is not { } map)
            return;
        map.Goal = ladder.Track(Model.GetGoldenTicketNum());
        if (isPlayAnimation)
        {
            SetBtnClickState(isLocked: true);
            // Counted before the routine starts, because Sail takes it off again and has no frame
            // to wait for when the vessel is at its goal already.
            voyages++;
            StartRoutine(Sail(map, map.Goal, completeCB));
            return;
        }
        map.Progress = map.Goal;
        // The flag is false here, so panels appear open at once, without animation or sound.
        RefreshOtherShow(isPlayAnimation);
        completeCB?.Invoke(isPlayAnimation);
    }

    private IEnumerator Sail(SeasonStrip map, float goal, Action<bool>? arrived)
    {
        // When the goal is reached already, the loop is skipped, but the arrival steps still run
        // and the callback still gets true.
        if (map.Progress < goal)
            map.Sail(true);
        while (map.Progress < goal)
        {
            // A way from 0.2 to 0.5 takes about 300 frames. With two voyages under way each adds
            // its step, so it takes about half as many. Math.Min keeps the last step from passing
            // this voyage's own goal, even if map.Goal has moved on.
            map.Progress = Math.Min(map.Progress + Speed, goal);
            map.Scroll = map.AtCar;
            yield return null;
        }
        voyages--;
        // Only the last voyage to end stops the motion, since another may still be driving the
        // vessel.
        if (voyages == 0)
            map.Sail(false);
        UnlockClickState();
        RefreshOtherShow(isPlayOpenAnimation: true);
        arrived?.Invoke(true);
    }

    public void RefreshOtherShow(bool isPlayOpenAnimation)
    {
        ShowProgress(isPlayOpenAnimation);
        // Without a strip the right side is not evaluated either, so AtCar is not read on null.
        strip?.Scroll = strip.AtCar;
    }

    private void ShowProgress(bool isPlayOpenAnimation)
    {
        // Comes before the check, as the buttons are refreshed even without a strip.
        RefreshButtons();
        if (strip is null)
            return;
        RefreshLevelSliderPanel();
        FillPanels(ladder.Rows, isPlayOpenAnimation);
        InitSGamePrefab(isPlayOpenAnimation);
    }

    /// <summary>
    /// Redraws one level after a claim, leaving the scroll and the level bar as they are.
    /// </summary>
    public void RefreshLevelPanel(SeasonMapConfig row, bool isPlayOpenAnimation) => FillPanels([row], isPlayOpenAnimation);

    private void FillPanels(IEnumerable<SeasonMapConfig> rows, bool isPlayOpenAnimation)
    {
        var opens = false;
        // The |= operator calls FillPanel for each panel, even after one has opened. With || the
        // rest would stay unfilled.
        foreach (var row in rows)
            if (strip?.PanelOf(row) is { } panel)
                opens |= FillPanel(panel, row, isPlayOpenAnimation);
        // One sound is enough for all panels that open together.
        if (opens)
            AudioManager.Instance.PlaySound("sfx_Level_Longlock_unlock");
    }

    // True when it opens with an animation.
    private bool FillPanel(GameObject panel, SeasonMapConfig row, bool isPlayOpenAnimation)
    {
        var level = row.SeasonLevel;
        FillLine(
            GetItem("SeasonRewardBtnDown", panel),
            row.NormalReward,
            Model.GetNormalRewardStateByLevel(level),
            row.SeasonBoxIcon,
            needsTicket: false
        );
        FillLine(
            GetItem("SeasonRewardBtnUp", panel),
            row.SeasonReward,
            Model.GetGoldenRewardStateByLevel(level),
            row.SeasonBoxIcon + "-gold",
            !Model.GetIsBuySeasonTicket()
        );
        GetItem<Label>("SeasonLockFlag/Text", panel).Text = $"{level}";
        // The panel opens when its level is complete, whether or not its rewards have been
        // claimed.
        return Pose(panel, Model.IsCompleteSeasonLevel(level), isPlayOpenAnimation);
    }

    /// <summary>Brings a level into view.</summary>
    public void SetScorllViewPos(int curLevelId)
    {
        if (strip is null)
            return;
        // The last level goes to the very end of the strip. A level without a row or a panel
        // leaves the scroll as it is.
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
        var tickets = Model.GetGoldenTicketNum();
        var level = ladder.Running(tickets);
        var need = ladder.Need(level);
        // If the levels before this one need 50 tickets in total, this one needs 30 and the player
        // has 62, then own is 12 and the text is 12/30. The minimum keeps surplus tickets from
        // overfilling the bar.
        var own = Math.Min(tickets - ladder.Total(level - 1), need);
        // The cast matters: 12/30 gives 0.4, while whole numbers would give 0. A need of 0 shows
        // an empty bar instead of dividing by it.
        GetItem<Slider>(Bar + "Slider").Value = need > 0 ? (float)own / need : 0;
        GetItem<Label>(Bar + "Slider/sliderText").Text =
            tickets >= ladder.Last.NeedPoint ? Label.Translate("UI_common_energy_full") : $"{own}/{need}";
        GetItem<Label>(Bar + "levelImg/levelText").Text = $"{level}";
    }

    /// <summary>
    /// Paints one reward line. A golden reward that is ready but lacks the ticket counts as not
    /// green: its picture stays centred and the button becomes a padlock in the corner. With the
    /// ticket the same state gives the wide green button.
    /// </summary>
    private void FillLine(GameObject line, List<string> entries, SeasonMapRewardState state, string box, bool needsTicket)
    {
        var isTaken = state == Rewarded;
        // Without the ticket the padlock is the button.
        var isGreen = state == CanGet && !needsTicket;
        // One reward is shown itself, several as a box.
        if (Reward.Parse(entries) is [var single] && entries.Count == 1)
            ShowReward(line, single, isTaken, isGreen);
        else
            ShowBox(line, season.Sprite(isTaken && entries.Count != 1 ? box + "_Open" : box), isGreen);
        ShowState(line, state, needsTicket);
        // Placed and drawn in every state, though ShowState lets it be seen only when the reward
        // can be taken.
        var button = GetItem<Image>("OpenBtn", line);
        button.Node.Anchored = needsTicket ? LockPlace : GreenPlace;
        button.Node.Size = needsTicket ? LockSize : GreenSize;
        button.Show(needsTicket ? "icons/lock" : "ui/button-green");
    }

    /// <summary>
    /// Only paints the line; the overload that takes entries opens the reward window.
    /// </summary>
    private void ShowReward(GameObject line, Reward reward, bool isTaken, bool isGreen)
    {
        var isFramed = season.FramesPortraits && SeasonMapUiUtils.IsPortrait(reward.Item.Id);
        var picture = GetItem<Image>("RewardImg/Icon", line);
        // Needed for a framed portrait too, although this picture is then hidden: HeadImg takes
        // its sprite from here.
        picture.Show(reward.Item.ItemIcon);
        picture.Alpha = isTaken ? 0.6f : 1;
        picture.Node.Size = new Vector2(78);
        picture.Node.Active = !isFramed;
        GetItem("HeadBG", line).Active = isFramed;
        if (isFramed)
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
        // Alpha, size and place are set in full, so nothing remains from a reward drawn here
        // before.
        picture.Alpha = 1;
        picture.Node.Size = new Vector2(98, 110);
        picture.Node.Anchored = Vector2.Zero;
        picture.Node.Active = true;
        GetItem("HeadBG", line).Active = false;
        GetItem("Text", line).Active = false;
        GetItem("BoxText", line).Active = !isGreen;
    }

    /// <summary>
    /// Shared by the level lines and the grand prize, so both need children with these names.
    /// </summary>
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
        var state = Model.GetCompleteRewardState();
        GetItem<Image>("RewardImg/Cup", prize).Show(season.Sprite(state == Rewarded ? "grand-prize-open" : "grand-prize"));
        var picture = GetItem("RewardImg", prize);
        var grand = Model.GetSeasonCompleteReward();
        SeasonMapUiUtils.ShowPrize(picture, "RewardBox/Box", grand);
        // A player who owned the card before does not get it again, so it is hidden until the
        // prize is claimed. After that she may own it because of the prize, so it is shown.
        if (SeasonMapUiUtils.OwnsCardOf(grand))
            (picture.TryFind("RewardCard") ?? picture.Find("RewardBox")!).Active = state == Rewarded;
        GetItem("Name", prize).Active = state != CanGet;
        GetItem("Rays", prize).Active = state == CanGet;
        var needsTicket = !Model.GetIsBuySeasonTicket();
        ShowState(prize, state, needsTicket);
        GetItem<Image>("OpenBtn", prize).Show(needsTicket ? "ui/button-orange" : "ui/button-green");
        GetItem("OpenBtn/Unlock", prize).Active = needsTicket;
        var motion = prize.Get<Animator>()!;
        // While it waits, a later voyage may show it off again. The sound is played once on each computer.
        var opens = state == CanGet && isPlayOpenAnimation && motion.Current == Locked;
        // A prize that can be taken goes back to the locked clip on a refresh without animation.
        // That lets the next voyage open it again, whereas Pose leaves an opening panel alone.
        var clip =
            opens ? Opening
            : state == Rewarded ? Opened
            : Locked;
        motion.Play(clip);
        if (!opens || Utils.ReadFromLocal(PrizeSoundKey, "").Length > 0)
            return;
        AudioManager.Instance.PlaySound("sfx_map_HotelUnlock");
        // Saved only after a real opening, so refreshes without animation do not use up the sound.
        Utils.SaveToLocal(PrizeSoundKey, "SeasonMapBigRewardSoundPlay");
    }

    /// <summary>Shows a panel open or closed. True when it opens with an animation.</summary>
    private static bool Pose(GameObject node, bool isOpen, bool isPlayOpenAnimation)
    {
        var motion = node.Get<Animator>()!;
        // Playing another clip now would cut the opening short. False also keeps the unlock sound
        // from being played again for this panel.
        if (isOpen && motion.Current == Opening)
            return false;
        // A complete level opens with animation only from the locked clip. One that is open
        // already gets the opened clip and returns false.
        var opens = isOpen && isPlayOpenAnimation && motion.Current == Locked;
        var clip =
            opens ? Opening
            : isOpen ? Opened
            : Locked;
        motion.Play(clip);
        return opens;
    }
}

/*
 * Runs a spin from the press to the next one, and handles the choice of stake. A press on the
 * button or lever goes through OnPressTurn and TurnOne to the routine TurnOneCo, which pays and
 * gets the result from the model, then rolls the reels, shows the score, opens the prizes and
 * starts the move in the standings. Two flags steer this: _running covers one spin, and
 * runningAuto makes the routine start another when it ends. Prizes wait in unrevealed until they
 * are shown, and the counters subtract them meanwhile.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Config.Slot;
using Game.Frame;
using Game.UI;
using Sdk.Assets;

namespace Game.Events.Slot;

// The stake, the button and the reels. A spin is decided and saved when the button is pressed; the rest is animation.
public sealed partial class ActivityUISlotPanel
{
    private const int SlotsAReel = 4;
    private const float DollarSeconds = 0.7f;
    private const float PointsSeconds = 1;
    private const float PrizeSeconds = 2;

    private Animator animator = null!;
    private SlotMachineComponent slotMachine = null!;
    /// <summary>
    /// The position in this list is the symbol's number on the reels and in a spin's result.
    /// </summary>
    private List<(Sprite? Sharp, Sprite? Blurred)> symbols = [];
    private List<ItemData> unrevealed = [];
    private ItemData baseCost = null!;
    private bool _running;
    private bool runningAuto;
    private int curBetIndex;
    /// <summary>
    /// The stake index at which the player was last told that the next one is too high; 0 means she
    /// has not been told.
    /// </summary>
    private int curShowMaxBetIdx;

    private static List<Bet> Bets => SlotActivityModel.ConfigMgr.BetList;

    public static Sprite? SymbolOf(string icon) => ResourcesManager.Instance.GetSprite(SlotActivityModel.SymbolAtlas, icon);

    /// <summary>Whether a spin is under way. Hides the component's own <c>IsRunning</c>.</summary>
    public new bool IsRunning() => _running;

    public void MarkRunning(bool running)
    {
        // The flag is set first, because the button's colour is worked out from it.
        _running = running;
        ShowReadiness();
    }

    public bool IsRunningAuto() => runningAuto;

    public void SetRunningAuto(bool auto)
    {
        runningAuto = auto;
        ShowRunningAuto(auto);
    }

    public void ShowRunningAuto(bool auto)
    {
        GetItem<Label>(Machine + "TurnButton/Content").Key = auto ? "text_slots_button_hold" : "UI_slots_spin";
        GetItem<Label>(Machine + "CoinGroup/Content").Key = auto ? "text_slots_desc_hold" : "UI_slots_longpush";
        ShowReadiness();
    }

    public void ShowBetAndCost()
    {
        GetItem<Label>(Machine + "BetButton/Bet").Text = $"X{Bets[curBetIndex].BetRatio}";
        new UIItemData(GetItem(Machine + "CoinGroup"), valueTxtKey: "Number").SetData(
            new ItemData(baseCost.id, CostOf(curBetIndex))
        );
    }

    public void OnPressTurn()
    {
        // During a single spin a press does nothing. During automatic running it goes on, and
        // stops the running below.
        if (isLeaving || IsRunning() && !IsRunningAuto())
            return;
        Play("sfx_ui_Common_ClickButton");
        if (IsOver())
            return;
        // Stopping clears the flag alone: the spin under way plays to its end, and no other
        // follows.
        if (IsRunning())
            SetRunningAuto(false);
        else
            TurnOne(isAuto: false, isGuide: false);
    }

    /// <summary>The press has begun a spin already; held longer, it lets others follow by themselves.</summary>
    public void OnLongTapTurn()
    {
        // The hold starts no spin itself. If the press could not begin one, for want of tokens for
        // example, there is nothing to continue.
        if (!Model.IsActivityOpenedWithRes() || !IsRunning() || IsRunningAuto())
            return;
        Play("sfx_ui_Common_ClickButton");
        SetRunningAuto(true);
    }

    public void TurnOne(bool isAuto, bool isGuide)
    {
        if (Model.IsActivityOpenedWithRes())
            StartRoutine(TurnOneCo(isAuto, isGuide));
        else
            SetRunningAuto(false);
    }

    private void FlyDollar(GameObject from, GameObject to, float time, Action? cb = null) =>
        EffectManager.Instance.Fly(
            new Flight("EventSlot/token", from.CanvasPosition, to.CanvasPosition)
            {
                Window = Node,
                Seconds = time,
                StartSound = "sfx_ui_Common_Coins",
                LandSound = "sfx_ui_Common_Coins_down",
                Pulses = to,
                Done = cb,
            }
        );

    private void SetUpMachine()
    {
        animator = Node.GetOrAdd<Animator>();
        baseCost = SlotActivityModel.Odds.BaseCost;
        // Filled before the machine is created, because SlotItemSetter looks up its pictures here.
        // The blurred picture has the icon's name with "-blur" added.
        symbols = SlotActivityModel.Odds.Symbols.ConvertAll(static row => (SymbolOf(row.Icon), SymbolOf(row.Icon + "-blur")));
        slotMachine = SlotMachineComponent.Create(
            GetItem(Machine + "PropGroup"),
            SlotsAReel,
            [.. Enumerable.Repeat(symbols.Count, SlotActivityModel.SLOT_WHEEL_COUNT)],
            SlotItemSetter
        )!;
        var turn = GetItem(Machine + "TurnButton").Listen();
        var lever = GetItem(Machine + "Lever").Listen().On(PointerKind.Down, Press);
        turn.Careful = lever.Careful = true;
        // The spin starts on the way down and not on the click, so that LongPress finds it already
        // running.
        turn.On(PointerKind.Down, _ => Sink(true))
            .On(PointerKind.Down, Press)
            .On(PointerKind.LongPress, _ => OnLongTapTurn())
            .On(PointerKind.Up, _ => Sink(false))
            .On(PointerKind.Click, _ => Sink(false));

        // A prize that a tap closes lies over both.
        void Press(PointerEvent press)
        {
            if (!press.IsLeftOver)
                OnPressTurn();
        }

        void Sink(bool isDown)
        {
            GetItem<Image>(Machine + "TurnButton").Show(isDown ? "EventSlot/spin-down" : "EventSlot/spin-up");
            // The label moves down by 12 units together with the pressed picture.
            GetItem(Machine + "TurnButton/Content").Anchored = new Vector2(0, isDown ? 7 : 19);
        }
    }

    // The button is grey until the next press counts, which is a moment after the reels have stopped.
    private void ShowReadiness() => GetItem<Image>(Machine + "TurnButton").Grey = IsRunning() && !IsRunningAuto();

    private void SlotItemSetter(int wheelIndex, int itemIndex, GameObject item)
    {
        var (sharp, blurred) = symbols[itemIndex];
        item.Get<Image>()!.Sprite = sharp;
        item.Children[0].Get<Image>()!.Sprite = blurred;
    }

    // Prizes that the reels have not shown yet: the counters leave them out.
    private int Unrevealed(int itemId) => unrevealed.Where(prize => prize.id == itemId).Sum(static prize => prize.count);

    /// <summary>
    /// The price of a spin: a base cost of 5 at ratio 3 makes 15.
    /// </summary>
    private int CostOf(int betIndex) => baseCost.count * Bets[betIndex].BetRatio;

    private bool CanPay(int betIndex) => UserData.Instance.CanAfford(baseCost.id, CostOf(betIndex));

    private bool IsOver()
    {
        if (Model.IsActivityOpenedWithRes())
            return false;
        ShowBigTip(true, Label.Translate("text_slots_finish_tapspin"));
        return true;
    }

    private void SetBet(int index)
    {
        curBetIndex = index;
        // The warning belongs to the stake just left, so it is forgotten.
        curShowMaxBetIdx = 0;
        ShowBetAndCost();
    }

    private void ChangeBet(int index)
    {
        SetBet(index);
        var key = $"UI_slots_bet_{Bets[index].BetRatio}";
        var words = Label.Translate(key);
        // A text that is empty or equal to its key counts as missing, and the bare ratio is shown
        // instead, such as "x5".
        var isNamed = words.Length > 0 && words != key;
        ShowBigTip(true, isNamed ? words : $"x{Bets[index].BetRatio}");
    }

    // The first tap on a stake that is too high says so; the next one goes back to the lowest.
    private void OnClickBet()
    {
        Play("sfx_ui_Common_ClickButton");
        if (IsOver())
            return;
        // After the highest stake comes the lowest again: with four stakes, index 3 leads to 0.
        var next = (curBetIndex + 1) % Bets.Count;
        if (CanPay(next))
            ChangeBet(next);
        else if (curShowMaxBetIdx > 0 && curShowMaxBetIdx == curBetIndex)
            ChangeBet(0);
        else
        {
            ShowBigTip(false);
            ShowBubbleTip(true, Label.Translate("UI_slots_bet_notenough"));
            // On the lowest stake this stores 0, so the warning is repeated there, as there is no
            // lower stake to go back to.
            curShowMaxBetIdx = curBetIndex;
        }
    }

    /// <summary>
    /// Lowers the stake to the highest one she can still pay. With 30 tokens and prices of 10, 20
    /// and 50, index 2 becomes 1. It stops at 0 even when that is too dear; the next spin then
    /// finds out and offers tokens.
    /// </summary>
    private void AutoBet()
    {
        var index = curBetIndex;
        while (index > 0 && !CanPay(index))
            index--;
        if (index != curBetIndex)
            ChangeBet(index);
    }

    private IEnumerator TurnOneCo(bool isAuto, bool isGuide)
    {
        // Nothing waits between this test and MarkRunning on the path that spins, so two routines
        // can't both get through.
        if (IsRunning())
            yield break;
        if (!CanPay(curBetIndex))
        {
            SetRunningAuto(false);
            // The price of the tokens would lie under the finger that is about to close a prize.
            while (UIManager.Instance.Stack.Count > 0)
                yield return null;
            OfferTokens(isAuto);
            yield break;
        }
        var result = Model.TurnOne(curBetIndex, isGuide, out var rewards, out var score);
        // Without a result no spin takes place, and automatic running ends as well.
        if (result is null)
        {
            SetRunningAuto(false);
            yield break;
        }
        MarkRunning(true);
        // Set before Roll refreshes the token counter, or the counter would give the prize away.
        unrevealed = rewards ?? [];
        HoldRankList();
        yield return Roll(result);
        yield return ShowScore(result, score);
        ShowPrizes();
        // Leaves the score time to count up in the player's cell before that cell moves.
        yield return Wait.Seconds(CountSeconds);
        OnPlayerScoreChanged();
        AutoBet();
        // Must come before the next TurnOne, which gives up while a spin is marked as running.
        MarkRunning(false);
        // A spin of the lesson, or a lesson on points that is now due, ends automatic running so
        // that the lesson can be given.
        if (isGuide || IsScoreLessonDue)
            SetRunningAuto(false);
        // With prizes, the lesson is checked when their window closes instead.
        if (rewards is null)
            CheckGuideAfterSpin();
        if (IsRunningAuto())
            TurnOne(isAuto: true, isGuide: false);
    }

    /// <summary>
    /// The gift offer comes first. If there is none, a spin pressed by hand opens the help, which
    /// is given Close as its closing action; an automatic one just stops.
    /// </summary>
    private void OfferTokens(bool isAuto)
    {
        var isOffered = Model.TryPopGiftOnActivityUiLackRes();
        if (!isOffered && !isAuto)
            OpenHelp(Close);
    }

    private IEnumerator Roll(List<int> result)
    {
        // Counts again without the hidden prizes: with 60 tokens saved and 20 of them unrevealed,
        // it shows 40.
        RefreshDollar(animate: true);
        ShowSign(score: false);
        FlyDollar(CounterOf(ResourceId.Dollar), GetItem(Machine + "TurnButton"), DollarSeconds);
        Play("sfx_Slot_Roll_start");
        animator.Play("SlotPanel_run");
        var isRolling = true;
        slotMachine.ShiftTo(result, static () => Play("sfx_Slot_Roll_stop"), () => isRolling = false);
        // ShiftTo reports its end through a callback, so the routine waits for the flag.
        while (isRolling)
            yield return null;
        Play("sfx_Slot_Roll_allstop");
    }

    private IEnumerator ShowScore(List<int> result, int score)
    {
        ShowSign(score: true);
        UITweenNumber.Create(GetItem<Label>(Machine + "Spin/Item/Content"), score, CountSeconds, from: 0);
        foreach (var (reel, symbol) in result.Index())
        {
            // The count includes the reel itself, so more than 1 means a match. With the result 2,
            // 5, 2 the first and third reels light up.
            var isRepeated = result.Count(other => other == symbol) > 1;
            GetItem($"{Machine}Wins/Win{reel}").Active = isRepeated;
            if (isRepeated)
                slotMachine.Wheels[reel].Centre.PunchScale(0.22f, 0.7f, 2);
        }
        // Different symbols give the plain clip. When all are equal, symbol 0 has the big one and
        // the others share the third.
        var clip =
            result.Distinct().Count() > 1 ? "SlotPanel_reward"
            : result[0] == 0 ? "SlotPanel_bigreward"
            : "SlotPanel_rewardfire";
        animator.Play(clip);
        yield return Wait.Seconds(CountSeconds);
        EffectManager.Instance.Fly(
            new Flight(
                "EventSlot/points",
                GetItem(Machine + "Spin/Item/Icon").CanvasPosition,
                GetLastCell()?.GetPointIcon().CanvasPosition ?? default
            )
            {
                Window = Node,
                Seconds = PointsSeconds,
                EndScale = 0.45f,
                StartSound = "sfx_ui_Common_Diamond",
                LandSound = "sfx_ui_Common_Diamond_down",
            }
        );
        yield return Wait.Seconds(PointsSeconds);
        // The cell is looked up again after the wait, because the list may show her place in
        // another cell by now.
        GetLastCell()?.PlayScoreEffect();
        GetLastCell()?.AnimateScore(Standing.PlayerScore, CountSeconds);
    }

    // The player's move in the standings and the next spin go on below the prize. Only the lesson on points waits until it is closed.
    private void ShowPrizes()
    {
        if (unrevealed.Count == 0)
            return;
        CommonRewardCtrl.Instance.OpenReward(
            unrevealed.ConvertAll(static prize => $"{prize.id}|{prize.count}"),
            "UI_slots_reward",
            CheckGuideAfterSpin,
            true,
            PrizeSeconds
        );
        // From now on the counters include these prizes when they are refreshed.
        unrevealed = [];
    }

    private void ShowSign(bool score)
    {
        GetItem(Machine + "Spin/Content").Active = !score;
        GetItem(Machine + "Spin/Item").Active = score;
        // The frames of the last win are cleared for both signs.
        foreach (var frame in GetItem(Machine + "Wins").Children)
            frame.Active = false;
    }
}

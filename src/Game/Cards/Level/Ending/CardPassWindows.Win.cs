using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// The animation of a win: the pile leaps off the table, cards left over turn into coins, and the result opens.
public sealed partial class CardPassWindows
{
    private static readonly Color WinTint = new(74, 72, 112);

    // Parts of the window that leave when the level is over, and after a win when the result comes.
    private static readonly string[] Tools =
    [
        "BtnList",
        "ContentPanel/RewardSlider",
        "ContentPanel/Streak",
        "Table/BalloonPanel",
        "BubblePanel",
        "LongFrontPanel",
        "Table/FlyBubblePanel",
        "Table/Praise",
        "Table/Hand/StreakGlow",
        "OutOfCards",
    ];
    private static readonly string[] Scenery = ["Table", "SafeArea", "WinLight", "Cleared"];

    // The coins for all left-over cards so far, and the tip that shows them.
    private int stockBonus;
    private GameObject? stockBonusTip;

    // From this moment a tap hurries the result: taps just before it were meant for the flying cards. Once all is counted, no tap
    // hurries anything.
    private double resultSeenAt;

    private void OpenWin()
    {
        winTip.Open(level);
        foreach (var part in Tools.Concat(Scenery))
        {
            var group = GetItem(part).GetOrAdd<Group>();
            group.Alpha = 1;
            group.Interactable = true;
        }
        GetItem("WinLight").Active = false;
        GetItem("Cleared").Active = false;
    }

    private void PutAway(string[] parts, float seconds)
    {
        // The table still hears taps when it has faded away: they hurry the result.
        foreach (var part in parts)
            GetItem(part).FadeTo(0, seconds).OnComplete(() => GetItem(part).Get<Group>()!.Interactable = part == "Table");
    }

    /// <summary>The last card has landed.</summary>
    private void ShowCleared()
    {
        // Loads the pictures of the result before it opens.
        winTip.Preload();
        foreach (var image in GetItem("Cleared").GetBelow<Image>().Append(GetItem<Image>("WinLight")))
            image.Preload();
        After(cue, () =>
        {
            GetItem("WinLight").Active = true;
            GetItem("Cleared").Active = true;
            PutAway(Tools, 0.3f);
            Play("sfx_Level_ReachGoal");
            Play("Solitaire_onlySceneCardSend", 0.1f);
        });
        var count = Math.Min(level.Pile.Count, LevelFeel.CascadeMost);
        foreach (var turn in Enumerable.Range(0, count))
            After(cue + LevelFeel.CascadeFor * turn / count, () => Leap(turn, count));
        busyUntil = Time.Now + cue + LevelFeel.CascadeFor + LevelFeel.Leap.Seconds * 0.75f;
        cue += LevelFeel.BonusAfter;
    }

    /// <summary>The pile is a fountain with two jets that swing outwards and back.</summary>
    private void Leap(int turn, int count)
    {
        var pile = level.Pile;
        var share = (float)turn / count;
        var view = ViewOf(pile[^(turn + 1)]);
        view.Node.Active = true;
        // Of the cards below only the one that leaps next is shown; with the last leap the rest of the pile is gone.
        var rest = pile.Count - turn - 1;
        var next = turn < count - 1 ? rest - 1 : -1;
        for (var below = 0; below < rest; below++)
            ViewOf(pile[below]).Node.Active = below == next;
        var side = turn % 2 == 0 ? 1 : -1;
        var swing = MathF.Sin(share * MathF.PI);
        var room = Screen.Canvas / table.HandScale;
        var to = new Vector2(side * room.X * (0.42f + 0.26f * swing), -230);
        table.Send(view, new CardPose(to, -side * 170, 0.9f), LevelFeel.Leap with { Lift = room.Y * (0.9f - 0.14f * swing) }, 0);
    }

    /// <summary>A card left over hops up and turns into a coin that flies to the counter.</summary>
    private void ShowStockBonus(Card card, int coins)
    {
        var view = ViewOf(card);
        Play("Solitair_UpFlyCoin", cue);
        After(cue, () => view.Node.Active = true);
        table.Send(view, new CardPose(view.Pose.At + new Vector2(0, 110), 0, 0), LevelFeel.Bonus, cue);
        effects.Throw(
            "icons/coin",
            table.StockPlace + new Vector2(view.Pose.At.X, 100),
            counters.CoinBox.CanvasPosition,
            cue + 0.15f,
            0.45f,
            360,
            size: 56
        );
        stockBonus += coins;
        var sum = stockBonus;
        After(cue + 0.1f, () => CountStockBonus(sum));
        cue += LevelFeel.BonusEach;
        counters.Earn(coins, cue, card, at: null);
    }

    /// <summary>One sum grows over the stock, because a number for each card would cover the one before.</summary>
    private void CountStockBonus(int sum)
    {
        if (!stockBonusTip)
            stockBonusTip = counters.TakeCoinTip(GetItem("Table/Hand/StockTray").CanvasPosition + new Vector2(-38, 0));
        stockBonusTip.Find<Label>("Text")!.Text = counters.Amount(sum);
        stockBonusTip.KillTweens();
        stockBonusTip.Scale = new Vector2(1.6f);
        stockBonusTip.PunchScale(0.22f, 0.2f, 1);
    }

    private void EndStockBonus()
    {
        Pool.Give(stockBonusTip);
        stockBonusTip = null;
        stockBonus = 0;
    }

    /// <summary>Counts the winnings into the purse once the result has listed them.</summary>
    private void CountWinnings()
    {
        if (entry.Map == MapType.MapNormal)
            purse.Show();
    }

    private void ShowWon() => After(AfterPayout(cue + LevelFeel.WinTipAfter), ShowWinSettleTip);

    private void ShowWinSettleTip()
    {
        LevelEffects.EndHurry();
        EndStockBonus();
        PutAway(Scenery, 0.05f);
        Tint(WinTint);
        PlayJingle("win");
        tips.Show(ShowTipsUIType.WinSettleTip, "Solitaire_win_Voice02");
        ShowWinOffer();
        resultSeenAt = Time.Now + LevelFeel.ResultSeenAfter;
        foreach (var part in winTip.Show(Counted))
            StartRoutine(part);

        void Counted()
        {
            LevelEffects.EndHurry();
            resultSeenAt = double.PositiveInfinity;
            CountWinnings();
        }
    }
}

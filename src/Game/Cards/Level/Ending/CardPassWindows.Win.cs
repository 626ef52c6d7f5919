using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.UI;

namespace Game.Cards.Level;

// The show of a win: the pile leaps off the table, cards left over turn into coins, stars land, and a tally says where each coin
// came from.
public sealed partial class CardPassWindows
{
    private const string TallyRow = "UI/CardPassUI/Prefabs/TallyRow";
    private const string Prizes = "Root/MiddleGroup/Win/";

    private static readonly Color WinTint = new(74, 72, 112);

    private static readonly Dictionary<CoinSource, (string Icon, string Text)> Payers = new()
    {
        [CoinSource.Cards] = ("icons/collect-hand", "UI_win_cards"),
        [CoinSource.Combos] = ("level/combo-pip-red", "UI_win_combo"),
        [CoinSource.Balloon] = ("level/balloon-envelope", "UI_win_balloon"),
        [CoinSource.Jackpot] = ("cards/jackpot-pin", "UI_win_jackpot"),
        [CoinSource.LeftOver] = ("cards/back-shell", "UI_win_cards_left"),
        [CoinSource.Reward] = ("icons/trophy", "UI_win_reward"),
        [CoinSource.Video] = ("icons/video", "UI_win_video"),
    };

    // What a won level has no more use for: at once, and when its window comes.
    private static readonly string[] Tools =
    [
        "BtnList",
        "ContentPanel",
        "Table/BalloonPanel",
        "BubblePanel",
        "LongFrontPanel",
        "Table/FlyBubblePanel",
        "Table/Praise",
        "Table/Hand/StreakGlow",
    ];
    private static readonly string[] Scenery = ["Table", "SafeArea", "WinLight", "Cleared"];

    private CoinTally tally = new();
    private GameObject winTip = null!;

    // What all cards left over pay so far, and where it is told.
    private int stockBonus;
    private GameObject? stockBonusTip;

    /// <summary>The lines of the result: where the coins came from, or on a map that pays none, how she played.</summary>
    private List<(string Icon, string Text, string Count, int Coins)> Lines =>
        level.Setup.PaysCoins
            ? tally.Lines.ConvertAll(line =>
                (
                    Payers[line.Source].Icon,
                    Say(Payers[line.Source].Text, line.Source == CoinSource.LeftOver ? level.Stock.Count : level.BestRun),
                    $"+{line.Coins:N0}",
                    line.Coins
                )
            )
            :
            [
                .. Feats
                    .Where(static feat => feat.Count > 0)
                    .Select(static feat => (feat.Icon, Say(feat.Text), Number(feat.Count), 0)),
            ];

    private (string Icon, string Text, int Count)[] Feats =>
        [
            (Payers[CoinSource.Cards].Icon, "UI_win_cleared", Pass.CardDataList.Count(static card => card.Kind.IsLaid)),
            ("icons/lightning", "UI_win_best_streak", level.BestRun),
            (Payers[CoinSource.Combos].Icon, "UI_win_combo", level.Counters.CombineRewardTotalCount),
            (Payers[CoinSource.LeftOver].Icon, "UI_win_spare", level.Stock.Count),
        ];

    private void OpenWin()
    {
        (tally, winTip) = (new CoinTally(), TipsUI.Find("WinSettleTip")!);
        foreach (var part in Tools.Concat(Scenery))
        {
            var group = GetItem(part).GetOrAdd<Group>();
            (group.Alpha, group.Interactable) = (1, true);
        }
        GetItem("WinLight").Active = GetItem("Cleared").Active = false;
    }

    private void PutAway(string[] parts, float seconds)
    {
        foreach (var part in parts)
            GetItem(part).FadeTo(0, seconds).OnComplete(() => GetItem(part).Get<Group>()!.Interactable = part == "Table");
    }

    /// <summary>The last card has landed.</summary>
    private void ShowCleared()
    {
        // The result shall open without a hitch.
        foreach (
            var image in winTip.GetBelow<Image>().Concat(GetItem("Cleared").GetBelow<Image>()).Append(GetItem<Image>("WinLight"))
        )
            image.Preload();
        After(cue, () =>
        {
            GetItem("WinLight").Active = GetItem("Cleared").Active = true;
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
        var (pile, share) = (level.Pile, (float)turn / count);
        var view = ViewOf(pile[^(turn + 1)]);
        view.Node.Active = true;
        // The next lies ready; the last one takes the rest of the pile with it.
        for (var below = 0; below < pile.Count - turn - 1; below++)
            ViewOf(pile[below]).Node.Active = turn < count - 1 && below == pile.Count - turn - 2;
        var (side, swing) = (turn % 2 == 0 ? 1 : -1, MathF.Sin(share * MathF.PI));
        var room = Screen.Canvas / handScale;
        var to = new Vector2(side * room.X * (0.42f + 0.26f * swing), -230);
        Start(view, new CardPose(to, -side * 170, 0.9f), LevelFeel.Leap with { Lift = room.Y * (0.9f - 0.14f * swing) }, 0);
    }

    /// <summary>A card left over hops up and turns into a coin that flies to the counter.</summary>
    private void ShowStockBonus(Card card, int coins)
    {
        var view = ViewOf(card);
        Play("Solitair_UpFlyCoin", cue);
        After(cue, () => view.Node.Active = true);
        Start(view, new CardPose(view.Pose.At + new Vector2(0, 110), 0, 0), LevelFeel.Bonus, cue);
        Throw(
            "icons/coin",
            cardHandList.CanvasPosition + new Vector2(view.Pose.At.X, 100),
            GetItem("SafeArea/TempBoxContent/GoldGroup/Icon").CanvasPosition,
            cue + 0.15f,
            0.45f,
            360,
            size: 56
        );
        var sum = stockBonus += coins;
        After(cue + 0.1f, () => CountStockBonus(sum));
        cue += Math.Min(LevelFeel.BonusEach, LevelFeel.BonusMost / Math.Max(level.Stock.Count, 1));
    }

    /// <summary>One sum grows over the stock: a number for each card would lie on the one before.</summary>
    private void CountStockBonus(int sum)
    {
        if (!stockBonusTip)
        {
            stockBonusTip = Pool.Take(CoinTip, GetItem("FlyGoldPoint"))!;
            stockBonusTip.GetOrAdd<Group>().Alpha = 1;
            stockBonusTip.CanvasPosition = GetItem("Table/Hand/StockTray").CanvasPosition + new Vector2(-38, 0);
        }
        stockBonusTip.Find<Label>("Text")!.Text = $"+{sum:N0}";
        stockBonusTip.KillTweens();
        stockBonusTip.Scale = new Vector2(1.6f);
        stockBonusTip.PunchScale(0.22f, 0.2f, 1);
    }

    private void EndStockBonus()
    {
        Pool.Give(stockBonusTip);
        (stockBonusTip, stockBonus) = (null, 0);
    }

    private void ShowWon() => After(Math.Max(cue + LevelFeel.WinTipAfter, (float)(busyUntil - Time.Now)), ShowWinSettleTip);

    private void ShowWinSettleTip()
    {
        Time.Scale = 1;
        EndStockBonus();
        PutAway(Scenery, 0.05f);
        Tint(WinTint);
        AudioManager.Instance.PlayMusic("win", loop: false);
        ShowTip(ShowTipsUIType.WinSettleTip, "Solitaire_win_Voice02");
        ShowWinOffer();
        winTip.Find<Label>("Root/Ribbon/Title")!.Key = $"UI_win_title_{level.Stars}";
        winTip.Find<Character>("Pelican/Figure")!.Play("happy");
        var buttons = winTip.Find("Root/ButtonGroup")!;
        // A finger that hurried the cards on does not tap the result away.
        buttons.Scale = Vector2.Zero;
        buttons.ScaleTo(1, 0.3f).SetEase(Ease.OutBack).SetDelay(LevelFeel.WinButtonsAfter);
        StartRoutine(LandStars(level.Stars));
        StartRoutine(CountTally());
    }

    private IEnumerator LandStars(int count)
    {
        var laurel = winTip.Find("Root/Laurel")!;
        var places = Enumerable.Range(1, 3).Select(number => winTip.Find($"Root/Stars/Star{number}")!).ToArray();
        laurel.Active = false;
        // Three empty places would look like a loss.
        (winTip.Find("Root/Stars")!.Active, winTip.Find("Root/Trophy")!.Active) = (count > 0, count == 0);
        foreach (var place in places)
            (place.Find("Full")!.Active, place.Find("Empty")!.GetOrAdd<Group>().Alpha) = (false, 1);
        yield return Wait.Seconds(LevelFeel.StarsAfter);
        for (var i = 0; i < count; i++)
        {
            places[i].Find("Full")!.Active = true;
            yield return Wait.Seconds(LevelFeel.StarFalls);
            places[i].Find<Particles>("Sparks")!.Emit(10 + 4 * i);
            Play("Solitair_getStar");
            Play($"sfx_combo{3 + 2 * i}");
            yield return Wait.Seconds(LevelFeel.StarEach - LevelFeel.StarFalls);
        }
        laurel.Active = count == 3;
    }

    /// <summary>Line after line comes in, and the sum below grows by it.</summary>
    private IEnumerator CountTally()
    {
        var counters = level.Counters;
        var (lines, rows) = (Lines, LayTally());
        var coins = ShowPrize("CoinList", counters.GoldCount);
        var total = coins.Find<Label>("Count")!;
        GameObject[] others =
        [
            ShowPrize("DecorationList", counters.DecorationCount),
            ShowPrize("CookingList", counters.CookingCount),
            ShowPrize("SlotList", counters.DollarCount),
        ];
        var hoard = winTip.Find("Hoard")!;
        hoard.Active = counters.GoldCount > 0;
        hoard.Find<Image>("Coins")!.Show(level.Stars < 3 ? "level/bet-2" : "level/bet-3");
        total.Text = "0";
        foreach (var hidden in rows.Concat(others).Append(hoard).Append(coins))
            hidden.Scale = Vector2.Zero;
        yield return Wait.Seconds(LevelFeel.StarsAfter);
        coins.ScaleTo(1, 0.22f).SetEase(Ease.OutBack);
        var sum = 0;
        for (var i = 0; i < lines.Count && rows[i]; i++)
        {
            rows[i].Scale = new Vector2(1, 0);
            rows[i].ScaleTo(1, 0.22f).SetEase(Ease.OutBack);
            hoard.ScaleTo(0.5f + 0.5f * (i + 1) / lines.Count, 0.22f).SetEase(Ease.OutBack);
            hoard.Find<Particles>("Rain")!.Emit(4);
            UITweenNumber.Create(total, sum += lines[i].Coins, LevelFeel.TallyEach);
            Play("Solitair_UpFlyCoin");
            yield return Wait.Seconds(LevelFeel.TallyEach);
        }
        foreach (var prize in others)
            prize.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
        Play("sfx_ui_Starpopout");
    }

    private GameObject ShowPrize(string name, int count)
    {
        var prize = winTip.Find(Prizes + name)!;
        var label = prize.Find<Label>("Count")!;
        (prize.Active, label.Text) = (count > 0, $"{count:N0}");
        prize.Size = prize.Size with { X = 80 + label.Measure().X };
        return prize;
    }

    private List<GameObject> LayTally()
    {
        var (sheet, lines, rows) = (winTip.Find("Root/MiddleGroup/Tally")!, Lines, new List<GameObject>());
        sheet.DestroyChildren();
        sheet.Active = lines.Count > 0;
        var each = Math.Min(52, (sheet.Size.Y - 20) / Math.Max(lines.Count, 1));
        foreach (var line in lines)
        {
            var row = GameObject.Instantiate(Resources.Load<GameObject>(TallyRow)!, sheet);
            row.Position = new Vector2(0, each * ((lines.Count - 1) / 2f - rows.Count));
            var icon = row.Find<Image>("Icon")!;
            icon.Show(line.Icon);
            icon.Node.Size = new Vector2(Math.Min(each - 2, 38));
            row.Find<Label>("Text")!.Text = line.Text;
            row.Find<Label>("Count")!.Text = line.Count;
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>What a video has added is one more line.</summary>
    private void ShowMoreCoins(int more)
    {
        tally.Add(CoinSource.Video, more);
        LayTally();
        var coins = level.Counters.GoldCount;
        UITweenNumber.Create(ShowPrize("CoinList", coins).Find<Label>("Count")!, coins, 0.5f, from: coins - more);
        winTip.Find<Particles>("Hoard/Rain")!.Emit(12);
    }
}

/*
 * Turns a won level into its result window. Open sets the level and an empty tally, and Hear then
 * feeds that tally with each step while the level runs. Show returns two routines that must run
 * side by side: one lands the stars, the other lays the tally lines, counts the coins up and
 * brings the buttons. Offer has to come before the counting ends, because the video button is
 * looked at only then. ShowMore adds the coins of a watched video to the finished window.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>The result of a win: stars land, and a tally says where each coin came from.</summary>
internal sealed class WinTip(GameObject tip, LevelEffects effects)
{
    private const string TallyRow = "UI/CardPassUI/Prefabs/TallyRow";

    private const float PrizesWidth = 548;

    /// <summary>
    /// Each source that can get into the tally needs an entry here: the lookup in CoinLines throws
    /// on a missing one. FeatLines borrows some of the icons.
    /// </summary>
    private static readonly Dictionary<CoinSource, (string Icon, string Text)> Payers = new()
    {
        [CoinSource.Cards] = ("icons/helping-hand", "UI_win_cards"),
        [CoinSource.Combos] = ("level/combo-pips", "UI_win_combo"),
        [CoinSource.Balloon] = ("level/balloon-envelope", "UI_win_balloon"),
        [CoinSource.Jackpot] = ("cards/jackpot-pin", "UI_win_jackpot"),
        [CoinSource.LeftOver] = ("cards/back-shell", "UI_win_cards_left"),
        [CoinSource.Reward] = ("icons/trophy", "UI_win_reward"),
        [CoinSource.Video] = ("icons/video", "UI_win_video"),
    };

    /// <summary>
    /// Null until Open, so nothing that reads the level may be called earlier.
    /// </summary>
    private CardLevel level = null!;
    private CoinTally tally = new();

    private GameObject Video => tip.Find("Root/MiddleGroup/Win/RewardButton")!;

    /// <summary>The lines of the result: where the coins came from. Without any coins, how the player played.</summary>
    private List<(string Icon, string Text, string Count, int Coins)> Lines => level.CoinsToPay > 0 ? CoinLines() : FeatLines();

    private List<(string Icon, string Text, string Count, int Coins)> CoinLines() =>
        tally.Lines.ConvertAll(line =>
        {
            var (icon, key) = Payers[line.Source];
            // The texts on left-over and on played cards name a number.
            var number = line.Source == CoinSource.LeftOver ? level.Stock.Count : level.BestRun;
            // The number is handed over for each source, also where the text has no place for it.
            var text = LocalizationManager.Say(key, number);
            return (icon, text, $"+{line.Coins}", line.Coins);
        });

    private List<(string Icon, string Text, string Count, int Coins)> FeatLines()
    {
        var lines = new List<(string, string, string, int)>();
        // A feat that did not happen gets no line, so a level won with an empty stock says nothing
        // of spare cards.
        foreach (var (icon, key, count) in Feats)
            if (count > 0)
                lines.Add((icon, Label.Translate(key), $"{count}", 0));
        return lines;
    }

    /// <summary>
    /// Built anew at each reading, so the counts are those of the moment the lines are laid.
    /// </summary>
    private (string Icon, string Text, int Count)[] Feats =>
        [
            (Payers[CoinSource.Cards].Icon, "UI_win_cleared", level.Pass.CardDataList.Count(static card => card.Kind.IsLaid)),
            ("icons/lightning", "UI_win_best_streak", level.BestRun),
            (Payers[CoinSource.Combos].Icon, "UI_win_combo", level.Counters.CombineRewardTotalCount),
            (Payers[CoinSource.LeftOver].Icon, "UI_win_spare", level.Stock.Count),
        ];

    public void Open(CardLevel played)
    {
        level = played;
        // A fresh tally, or the coins of the level before would be listed again.
        tally = new CoinTally();
    }

    /// <summary>Remembers who pays the coins that are told.</summary>
    public void Hear(in Step step) => tally.Hear(step);

    /// <summary>Loads the pictures of the result before it opens.</summary>
    public void Preload()
    {
        foreach (var image in tip.GetBelow<Image>())
            image.Preload();
    }

    /// <summary>Shows the result. The window runs the routines it returns, and is told when all is counted.</summary>
    public IEnumerable<IEnumerator> Show(Action counted)
    {
        tip.Find<Label>("Root/Ribbon/Title")!.Key = $"UI_win_title_{level.Stars}";
        tip.Find<Character>("Pelican/Figure")!.Play("happy");
        // Hidden at once, not when the routines start; CountTally brings the buttons back at its
        // end.
        tip.Find("Root/ButtonGroup")!.Active = false;
        return [LandStars(level.Stars), CountTally(counted)];
    }

    /// <summary>The video for more coins, if one is offered, and the way back into the level.</summary>
    public void Offer(bool video, float times, bool again)
    {
        tip.Find("Root/ButtonGroup/ReplayButton")!.Active = again;
        Video.Active = video;
        // It keeps its place until the other buttons come.
        Video.Scale = Vector2.Zero;
        Video.Find<Label>("Tag/Content")!.Text = $"x{times:#0.0}";
    }

    /// <summary>Adds a line for the coins that a video has paid.</summary>
    public void ShowMore(int more)
    {
        Video.Active = false;
        // The level's coins must include the video's by now: with 150 to pay and 50 more, the
        // number runs from 100 to 150.
        tally.Add(CoinSource.Video, more);
        LayTally();
        var coins = level.CoinsToPay;
        UITweenNumber.Create(
            ShowPrize("CoinList", coins).Find<Label>("Count")!,
            coins,
            LevelFeel.VideoCoinsCount,
            from: coins - more
        );
        tip.Find<Particles>("Hoard/Rain")!.Emit(12);
    }

    private IEnumerator LandStars(int count)
    {
        var laurel = tip.Find("Root/Laurel")!;
        var places = Enumerable.Range(1, 3).Select(number => tip.Find($"Root/Stars/Star{number}")!).ToArray();
        laurel.Active = false;
        // Three empty places would look like a loss.
        tip.Find("Root/Stars")!.Active = count > 0;
        tip.Find("Root/Trophy")!.Active = count == 0;
        foreach (var place in places)
        {
            place.Find("Full")!.Active = false;
            place.Find("Empty")!.GetOrAdd<Group>().Alpha = 1;
        }
        // CountTally begins with the same wait, so the first star and the first line start
        // together.
        yield return Wait.Seconds(LevelFeel.StarsAfter);
        for (var i = 0; i < count; i++)
        {
            places[i].Find("Full")!.Active = true;
            yield return Wait.Seconds(LevelFeel.StarFalls);
            // Each star lands with more sparks and a higher-numbered sound: 10, 14, 18 sparks, and
            // sfx_combo3, 5, 7.
            places[i].Find<Particles>("Sparks")!.Emit(10 + 4 * i);
            effects.Play("Solitair_getStar");
            effects.Play($"sfx_combo{3 + 2 * i}");
            // The fall is already waited for, so the stars follow each other at exactly StarEach.
            yield return Wait.Seconds(LevelFeel.StarEach - LevelFeel.StarFalls);
        }
        // On the last chord of the music.
        yield return Wait.Seconds(LevelFeel.StarFalls);
        laurel.Active = count == 3;
    }

    /// <summary>The lines come in one after another, then the coins below them count up, and the buttons come.</summary>
    private IEnumerator CountTally(Action counted)
    {
        var counters = level.Counters;
        var rows = LayTally();
        // The box is measured with the final number before the text goes back to 0, so it need not
        // grow while the coins count up.
        var coins = ShowPrize("CoinList", level.CoinsToPay, isAlways: true).Find<Label>("Count")!;
        coins.Text = "0";
        ShowPrize("DecorationList", counters.DecorationCount, isAlways: true);
        ShowPrize("CookingList", counters.CookingCount);
        ShowPrize("SlotList", counters.DollarCount);
        var hoard = tip.Find("Hoard")!;
        hoard.Active = level.CoinsToPay > 0;
        hoard.Find<Image>("Coins")!.Show(level.Stars < 3 ? "level/bet-2" : "level/bet-3");
        foreach (var hidden in rows.Append(hoard))
            hidden.Scale = Vector2.Zero;
        yield return Wait.Seconds(LevelFeel.StarsAfter);
        for (var i = 0; i < rows.Count; i++)
        {
            // Full width but no height: the line unfolds downwards and upwards from its middle.
            rows[i].Scale = new Vector2(1, 0);
            rows[i].ScaleTo(1, 0.22f).SetEase(Ease.OutBack);
            hoard.ScaleTo(0.5f + 0.5f * (i + 1) / rows.Count, 0.22f).SetEase(Ease.OutBack);
            hoard.Find<Particles>("Rain")!.Emit(4);
            yield return Wait.Seconds(LevelFeel.TallyEach);
        }
        // What the lines have used is taken off, so the coins start counting at CoinsCountAfter
        // however many lines there are.
        yield return Wait.Seconds(LevelFeel.CoinsCountAfter - LevelFeel.StarsAfter - LevelFeel.TallyEach * rows.Count);
        UITweenNumber.Create(coins, level.CoinsToPay, LevelFeel.CoinsCount);
        yield return Wait.Seconds(LevelFeel.CoinsCount);
        LevelEffects.Spring(tip.Find("Root/ButtonGroup")!, 1, 0);
        if (Video.Active)
            LevelEffects.Spring(Video, 1, 0);
        counted();
    }

    /// <summary>
    /// Fills one prize, fits its box to the number and shrinks the whole row if needed. Zero hides
    /// a prize unless isAlways is set.
    /// </summary>
    private GameObject ShowPrize(string name, int count, bool isAlways = false)
    {
        var prize = tip.Find("Root/MiddleGroup/Win/" + name)!;
        var label = prize.Find<Label>("Count")!;
        prize.Active = isAlways || count > 0;
        label.Text = $"{count}";
        prize.Size = prize.Size with { X = 80 + label.Measure().X };
        var row = prize.Parent!;
        var gap = row.Get<HorizontalLayout>()!.Spacing;
        // Hidden prizes take no room. If the visible ones with their gaps need 685, the row
        // shrinks to 548 / 685 = 0.8; it is never enlarged. Each call works this out again, so the
        // last prize set decides.
        row.Scale = new Vector2(
            Math.Min(1, PrizesWidth / row.Children.Where(static each => each.Active).Sum(each => each.Size.X + gap))
        );
        return prize;
    }

    /// <summary>
    /// Builds all lines from scratch, so it can be called again after the tally has grown. The rows
    /// come back in full size, and CountTally folds them away itself.
    /// </summary>
    private List<GameObject> LayTally()
    {
        var sheet = tip.Find("Root/MiddleGroup/Tally")!;
        var lines = Lines;
        var rows = new List<GameObject>();
        sheet.DestroyChildren();
        sheet.Active = lines.Count > 0;
        // Lines stand 52 apart or closer if they would not fit: seven on a sheet 230 high get (230
        // - 20) / 7 = 30. The Max avoids dividing by zero without lines.
        var each = Math.Min(52, (sheet.Size.Y - 20) / Math.Max(lines.Count, 1));
        foreach (var line in lines)
        {
            var row = GameObject.Instantiate(Resources.Load<GameObject>(TallyRow)!, sheet);
            // The count of rows so far is this line's index, which centres the block: three lines
            // at 52 lie at 52, 0 and -52.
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
}

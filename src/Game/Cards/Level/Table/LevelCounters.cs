using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>
/// The counters at the top of the table: coins, stars, goods for the events, and the bar of the level's score. Prizes that are
/// still flying there are not counted yet.
/// </summary>
internal sealed class LevelCounters
{
    private const string CoinTip = "UI/CardPassUI/TipPrefabs/UpFlyGoldTip";

    // More sums than these rising at once would hide each other.
    private const int MostRising = 12;

    private readonly GameObject window;
    private readonly LevelEffects effects;
    private readonly GameObject box;
    private readonly GameObject risers;
    private readonly Label coins;
    private readonly Label bags;
    private readonly Label dollars;
    private readonly Label toWin;
    private readonly GameObject bar;
    private readonly GameObject[] stars;
    private readonly float barWidth;

    private CardLevel level = null!;
    private int coinsOnWay;

    // The number that the counter shows, and the one that it will show when it has finished counting.
    private int coinsNow;
    private int coinsShown;
    private int scoreOnWay;
    private int rising;

    // Food bags of the full rows that have been shown.
    private int bagsWon;

    // Undos so far. Each counts at once what was on its way.
    private int undos;

    // The coins that one card earns in an action are shown as one sum.
    private Card? earner;
    private int earned;
    private Label earnedText = null!;

    public LevelCounters(GameObject window, LevelEffects effects)
    {
        this.window = window;
        this.effects = effects;
        box = window.Find("SafeArea/TempBoxContent")!;
        risers = window.Find("FlyGoldPoint")!;
        coins = box.Find<Label>("GoldGroup/GoldCountText")!;
        bags = box.Find<Label>("CookingGroup/DecorationCountText")!;
        dollars = box.Find<Label>("SlotGroup/DecorationCountText")!;
        toWin = box.Find<Label>("StarGroup/DecorationCountText")!;
        bar = box.Find("StarGroup/StarSlider")!;
        barWidth = bar.Size.X;
        stars = [.. Enumerable.Range(1, 3).Select(number => box.Find($"StarGroup/Star{number}")!)];
    }

    public GameObject Coins => coins.Node;

    public GameObject Bags => bags.Node;

    public GameObject Dollars => dollars.Node;

    /// <summary>The stars that a win pays.</summary>
    public GameObject StarsToWin => toWin.Node;

    /// <summary>Where the coins fly to that this level brings.</summary>
    public GameObject CoinBox => box.Find("GoldGroup/Icon")!;

    /// <summary>Begins a level: all counters stand at its start. On a branch map none are shown.</summary>
    public void Open(CardLevel played, LevelEntry entry)
    {
        level = played;
        var isMain = entry.Map == MapType.MapNormal;
        box.Active = isMain;
        rising = 0;
        coinsNow = 0;
        coinsShown = 0;
        coinsOnWay = 0;
        scoreOnWay = 0;
        bagsWon = 0;
        coins.Text = "0";
        var plate = box.Find<Image>("Level")!;
        plate.Show(level.Pass.IsHard ? "level/number-plate-hard" : "level/number-plate");
        plate.Node.Find<Label>("Number")!.Text = isMain ? $"{entry.Place + 1}" : level.Pass.PassName;
        bar.Active = false;
        bar.Size = bar.Size with { X = bar.Size.Y };
        foreach (var star in stars)
            star.Find("Full")!.Active = false;
        box.Find("StarGroup/HardBG")!.Active = level.Pass.IsHard;
        box.Find("GoldGroup")!.Active = level.Setup.PaysCoins;
        box.Find("DoubleEffect")!.Active = false;
        box.Find("CookingGroup")!.Active = level.Setup.Cooking;
        box.Find("SlotGroup")!.Active = level.Setup.Slot is not null;
        ShowGoods();
        ShowStarsToWin();
    }

    /// <summary>An action begins: the coins of its cards are shown as new sums.</summary>
    public void Begin() => earner = null;

    /// <summary>Counts everything as the rules have it now, as after an undo.</summary>
    public void ShowAll()
    {
        undos++;
        coinsOnWay = 0;
        scoreOnWay = 0;
        bagsWon = level.Counters.CookingCount;
        ShowBox();
        ShowGoods();
    }

    /// <summary>Coins, score, and the stars that a win pays.</summary>
    public void ShowBox()
    {
        ShowScore();
        ShowCoins();
        ShowStarsToWin();
    }

    public void ShowStarsToWin() => toWin.Text = $"{level.Counters.DecorationCount}";

    /// <summary>With a full row she has won so many food bags; the row is shown later.</summary>
    public void CountBags(int won, float after) => effects.Adorn(after, () =>
        {
            // The rows that shovels fill are shown later than one that she plays meanwhile.
            bagsWon = Math.Max(bagsWon, won);
            ShowGoods();
        });

    private void ShowGoods()
    {
        Show(bags, bagsWon);
        Show(dollars, level.Counters.DollarCount);

        // A counter swells when it has gained something.
        static void Show(Label counter, int count)
        {
            if (int.TryParse(counter.Text, out var shown) && count > shown && !counter.Node.HasTweens())
                counter.Node.PunchScale(0.4f, 0.4f, 2);
            counter.Text = $"{count}";
        }
    }

    /// <summary>Points reach the bar a little after they were won.</summary>
    public void Score(int points, float after)
    {
        scoreOnWay += points;
        var begun = undos;
        effects.After(after + 0.3f, () =>
        {
            if (begun == undos)
                scoreOnWay -= points;
            ShowScore();
        });
    }

    /// <summary>
    /// Coins rise from the card that earned them, if it can be seen at a place; then the counter takes them in.
    /// </summary>
    public void Earn(int sum, float after, Card? by, Vector2? at)
    {
        coinsOnWay += sum;
        var begun = undos;
        effects.After(after + 0.45f, () =>
        {
            if (begun == undos)
                coinsOnWay -= sum;
            ShowCoins();
        });
        if (at is not { } place || rising > MostRising)
            return;
        if (by != earner)
        {
            earner = by;
            earned = 0;
            earnedText = Rise(place + new Vector2(-8, -44), after);
        }
        earned += sum;
        earnedText.Text = Amount(earned);
    }

    /// <summary>The counter leaves these coins out: the result lists them.</summary>
    public void LeaveOut(int sum) => coinsOnWay += sum;

    /// <summary>Coins fly from a place to the counter, and while they count double, as many follow.</summary>
    public void FlyDoubled(Vector2 from, int sum, float after)
    {
        var each = level.IsCurrencyDouble ? sum / 2 : sum;
        Fly(from, each, after);
        if (level.IsCurrencyDouble)
            Fly(from, each, after + 0.5f);
    }

    /// <summary>Coins fly from a place to the counter, which takes them in when the first has landed.</summary>
    private void Fly(Vector2 from, int sum, float after) =>
        Send(sum, after, landed => EffectManager.Instance.FlyGold(sum, from, CoinBox.CanvasPosition, landed, CoinBox));

    /// <summary>The coins of the gift balloon fly as any item does.</summary>
    public void FlyGift(Vector2 from, int sum, float after) =>
        Send(sum, after, landed =>
            EffectManager.Instance.FlyItem(CardItemType.Gold, sum, from, CoinBox.CanvasPosition, landed, isDelay: true)
        );

    /// <summary>Those of the jackpot are heard as they set off, and when the first lands.</summary>
    public void FlyJackPot(Vector2 from, int sum, float after) =>
        Send(sum, after, landed =>
            EffectManager.Instance.Fly(
                EffectManager.InCardGame("icons/coin", from, CoinBox.CanvasPosition, landed) with
                {
                    Target = CoinBox,
                    Count = EffectManager.GetFlyGoldCount(sum),
                    Between = 0.02f,
                    LandSound = "sfx_ui_Common_Coins_down",
                }
            )
        );

    /// <summary>Dollars fly from a place to their counter; those of the gift balloon set off a little later.</summary>
    public void FlyDollars(Vector2 from, int count, float after, bool isDelay) =>
        effects.Adorn(after, () =>
            EffectManager.Instance.FlyItem(CardItemType.Dollar, count, from, Dollars.CanvasPosition, TakeIn, isDelay)
        );

    private void Send(int sum, float after, Action<Action> fly)
    {
        coinsOnWay += sum;
        var begun = undos;
        effects.Adorn(after, () => fly(() =>
            {
                if (begun == undos)
                    coinsOnWay -= sum;
                TakeIn();
            }));
    }

    // The level may have been left while something flew.
    private void TakeIn()
    {
        if (!window || !window.Active)
            return;
        ShowCoins();
        ShowGoods();
    }

    /// <summary>The text of an earned sum. While coins count double, "x2" stands beside it.</summary>
    private string Amount(int sum) => level.IsCurrencyDouble ? $"{sum / 2} x2" : $"{sum}";

    /// <summary>A coin with a number rises from a place.</summary>
    private Label Rise(Vector2 at, float after)
    {
        var tip = Pool.Take(CoinTip, risers)!;
        var group = tip.GetOrAdd<Group>();
        tip.CanvasPosition = at;
        group.Alpha = 0;
        rising++;
        Tweens
            .Number(
                0,
                1,
                LevelFeel.CoinFor,
                share =>
                {
                    tip.CanvasPosition = at + new Vector2(0, LevelFeel.CoinRise * share);
                    // It fades away in the last third.
                    group.Alpha = Math.Min(1, (1 - share) * 3);
                },
                tip
            )
            .SetEase(Ease.Linear)
            .SetDelay(after)
            .OnComplete(() =>
            {
                rising--;
                Pool.Give(tip);
            });
        return tip.Find<Label>("Text")!;
    }

    private void ShowCoins()
    {
        var sum = Math.Max(level.Counters.GoldCount - coinsOnWay, 0);
        if (sum == coinsShown)
            return;
        coinsShown = sum;
        UITweenNumber.Create(coins, sum, LevelFeel.CountFor, from: coinsNow, onShow: WriteCoins);
        if (!coins.Node.HasTweens())
            coins.Node.PunchScale(0.18f, 0.25f, 1);
    }

    private void WriteCoins(int count)
    {
        coinsNow = count;
        coins.Text = CommonUtils.GetFitableGoldFormat(count);
    }

    private void ShowScore()
    {
        var cards = level.Counters.RecordSceneCardCount;
        var score = Math.Max(level.Counters.RecordPassScore - scoreOnWay, 0);
        var value = Math.Min(CardUtil.GetPassStarSilderValue(cards, score), 1);
        bar.Active = value > 0;
        // The bar is never narrower than its two round ends.
        var width = bar.Size.Y + (barWidth - bar.Size.Y) * value;
        bar.KillTweens();
        if (width != bar.Size.X)
            bar.SizeTo(bar.Size with { X = width }, LevelFeel.CountFor);
        var reached = CardUtil.GetPassStarCount(cards, score);
        for (var i = 0; i < stars.Length; i++)
            stars[i].Find("Full")!.Active = i < reached;
        // Of several stars at once only the highest is celebrated.
        if (reached > level.Counters.CurGetMaxStarCount)
            Celebrate(stars[reached - 1].Find("Full")!);
        level.Counters.CurGetMaxStarCount = reached;
    }

    private static void Celebrate(GameObject full)
    {
        AudioManager.Instance.PlaySound("Solitair_getStar");
        full.KillTweens();
        full.Scale = new Vector2(2.1f);
        full.ScaleTo(1, 0.45f).SetEase(Ease.OutBack);
        if (full.ActiveInTree)
            EffectManager.PlayEffect("vfx_Feedback_001", full.CanvasPosition);
    }
}

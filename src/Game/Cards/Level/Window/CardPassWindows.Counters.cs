/*
 * Shows the wallet, the level's coins, the score bar with its stars and the event counts. The
 * totals in level.Counters run ahead of the screen: ShowCoins and ShowScored note an amount as on
 * its way, and a delayed call takes it off again and redraws, so a counter moves when its
 * animation arrives. Delays are counted from cue, which the window's other animations share.
 * AwakeCounters has to run once before OpenCounters, which sets the display back for a level.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// What the player has and wins: the wallet at the left, the level's coins and the star bar in the middle.
public sealed partial class CardPassWindows
{
    /// <summary>
    /// The holders of the stars; the child "Full" of each is switched on when the star is reached.
    /// </summary>
    private readonly GameObject[] stars = new GameObject[3];
    private Label GoldCountText = null!;
    private Label levelGold = null!;
    private Label cookingCount = null!;
    private Label slotCount = null!;
    private Label decorationCount = null!;
    private GameObject starSlider = null!;
    private GameObject redPointTr = null!;
    /// <summary>
    /// Width of the full star bar, measured in AwakeCounters before OpenCounters shrinks the bar.
    /// </summary>
    private float starWidth;
    private float storeSeen;

    // What is won already but still on its way to the counters.
    private int coinsOnWay;
    /// <summary>
    /// Points in the rules' score that the bar leaves out for now.
    /// </summary>
    private int scoreOnWay;
    /// <summary>
    /// Stars lit at the last redraw; a higher count plays the sound.
    /// </summary>
    private int starsShown;
    /// <summary>
    /// Number labels that are waiting or rising; ShowCoins adds no more once there are over 12.
    /// </summary>
    private int coinsRising;
    /// <summary>
    /// Makes ShowCoins skip one call, for coins that are shown in another way.
    /// </summary>
    private bool doCoinsFly;
    /// <summary>
    /// The card that the latest number rose from. With earned and earnedText it lets further coins
    /// of the same card join that number.
    /// </summary>
    private Card? earner;
    private int earned;
    private Label earnedText = null!;

    // Nobody buys anything in the very first level.
    private bool HasShop =>
        Pass.Id != CardPassDefine.InitCardPassId && CardPassMapUtils.Instance.CheckIsReachPassId(level.Settings.ShopGameInOpen);

    private void AwakeCounters()
    {
        GoldCountText = GetItem<Label>("ContentPanel/GoldContent/Root/CoinButton/Root/CountText");
        levelGold = GetItem<Label>("SafeArea/TempBoxContent/GoldGroup/GoldCountText");
        cookingCount = GetItem<Label>("SafeArea/TempBoxContent/CookingGroup/DecorationCountText");
        slotCount = GetItem<Label>("SafeArea/TempBoxContent/SlotGroup/DecorationCountText");
        decorationCount = GetItem<Label>("SafeArea/TempBoxContent/StarGroup/DecorationCountText");
        starSlider = GetItem("SafeArea/TempBoxContent/StarGroup/StarSlider");
        // Has to be read here: OpenCounters makes the bar as short as it is high, and a width read
        // after that would leave ShowScore no room to grow it.
        starWidth = starSlider.Size.X;
        for (var i = 0; i < stars.Length; i++)
            stars[i] = GetItem($"SafeArea/TempBoxContent/StarGroup/Star{i + 1}");
        redPointTr = GetItem("ContentPanel/GoldContent/Root/CoinButton/Root/RedPoint");
        BindClick("ContentPanel/GoldContent/Root/CoinButton", ShowShop);
    }

    private void OpenCounters()
    {
        GoldCountText.Text = $"{CardPlayerModle.Instance.GetPlayerCoinCount():N0}";
        GetItem("ContentPanel/GoldContent/Root/CoinButton/Root/Button").Active = TipsUI.Find("MenuTip/Root/ShopBtn")!.Active =
            HasShop;
        // The amount moves to the left to make room for the shop button when there is one.
        GoldCountText.Node.Position = new Vector2(HasShop ? 6 : 20, 0);
        levelGold.Text = "0";
        var plate = GetItem<Image>("SafeArea/TempBoxContent/Level");
        plate.Show(Pass.IsHard ? "level/number-plate-hard" : "level/number-plate");
        // On the normal map the index counts from 0, so index 0 shows as level 1; other maps show
        // the level's own name.
        plate.Node.Find<Label>("Number")!.Text = entry.Map == MapType.MapNormal ? Number(entry.Index + 1) : Pass.PassName;
        (starsShown, coinsRising, coinsOnWay, scoreOnWay, doCoinsFly) = (0, 0, 0, 0, false);
        starSlider.Active = false;
        // As short as it is high, which is the width that ShowScore gives to a value of 0.
        starSlider.Size = starSlider.Size with { X = starSlider.Size.Y };
        foreach (var star in stars)
            star.Find("Full")!.Active = false;
        GetItem("SafeArea/TempBoxContent/StarGroup/HardBG").Active = Pass.IsHard;
        GetItem("SafeArea/TempBoxContent/GoldGroup").Active = level.Setup.PaysCoins;
        GetItem("SafeArea/TempBoxContent/DoubleEffect").Active = false;
        GetItem("SafeArea/TempBoxContent/CookingGroup").Active = level.Setup.Cooking;
        GetItem("SafeArea/TempBoxContent/SlotGroup").Active = level.Setup.Slot is not null;
        ShowEventCounters();
        ShowStarsToWin();
        EffectManager.Instance.AddCounters(CounterOf);
    }

    // Rewards that come while a level is played fly to where they can be used.
    private GameObject? CounterOf(int resourceId) =>
        CardPassItemModle.ItemIdToItemType(resourceId) switch
        {
            CardItemType.Gold => GetItem("ContentPanel/GoldContent/Root/CoinButton/Root/Image"),
            CardItemType.Star => GetItem("SafeArea/TempBoxContent/StarGroup"),
            CardItemType.CancelOption => returnBtn,
            CardItemType.WildCard => wildCardBtn,
            CardItemType.Buy5Card => addCardBtn,
            _ => null,
        };

    /// <summary>A dot tells that the store has coins for a video.</summary>
    private void WatchStore(float dt)
    {
        // Looks about twice a second instead of in each frame. With frames of 0.2 seconds the
        // third one reaches 0.6, looks, and starts again from 0.
        if ((storeSeen += dt) < 0.5f)
            return;
        storeSeen = 0;
        redPointTr.Active = HasShop && Offers(RewardedVideoPositionEnum.ShopBuyRewardVideo);
    }

    private void ShowStarsToWin()
    {
        // At 0 both the number and its plate are hidden.
        decorationCount.Text = Number(level.Counters.DecorationCount);
        decorationCount.Node.Active = decorationCount.Node.Parent!.Find("DecorationPlate")!.Active =
            level.Counters.DecorationCount > 0;
    }

    private void ShowEventCounters()
    {
        cookingCount.Text = Number(level.Counters.CookingCount);
        slotCount.Text = Number(level.Counters.DollarCount);
    }

    private void ShowWallet()
    {
        // What was won is counted into the wallet once: at home.
        if (level.State == LevelState.Won)
            return;
        UITweenNumber.Create(GoldCountText, CardPlayerModle.Instance.GetPlayerCoinCount(), 0.5f).WithSound();
        ShowAids();
    }

    private void ShowScored(int points)
    {
        // The score in level.Counters holds these points already. The delayed call takes off just
        // what this call added, so several may overlap.
        scoreOnWay += points;
        After(cue + 0.3f, () =>
        {
            scoreOnWay -= points;
            ShowScore();
        });
    }

    private void ShowScore()
    {
        // With 900 points in the rules and 200 on their way, the bar is drawn for 700. The floor
        // of 0 covers a score that has dropped while points were still under way.
        var (cards, score) = (level.Counters.RecordSceneCardCount, Math.Max(level.Counters.RecordPassScore - scoreOnWay, 0));
        var value = Math.Min(CardUtil.GetPassStarSilderValue(cards, score), 1);
        // The value is capped at 1, so points beyond the last star do not push the bar past its
        // full width.
        starSlider.Active = value > 0;
        // The bar never gets shorter than its round ends.
        var width = starSlider.Size.Y + (starWidth - starSlider.Size.Y) * value;
        // A bar 300 wide and 20 high is 160 wide at a value of 0.5: 20 + 280 * 0.5.
        if (width != starSlider.Size.X)
            starSlider.SizeTo(starSlider.Size with { X = width }, LevelFeel.CountFor);
        var reached = CardUtil.GetPassStarCount(cards, score);
        for (var i = 0; i < stars.Length; i++)
            LightStar(i, i < reached);
        // Plays once even if two stars are reached together, and stays silent when the count
        // falls.
        if (reached > starsShown)
            AudioManager.Instance.PlaySound("Solitair_getStar");
        starsShown = reached;
    }

    private void LightStar(int index, bool on)
    {
        var full = stars[index].Find("Full")!;
        // A star that keeps its state is left alone, so its effect runs when it lights up and not
        // at every redraw. One that is no longer reached goes out without an effect.
        if (full.Active == on)
            return;
        full.Active = on;
        if (!on)
            return;
        // An earlier tween would go on changing the scale that is set next.
        full.KillTweens();
        full.Scale = new Vector2(2.1f);
        full.ScaleTo(1, 0.45f).SetEase(Ease.OutBack);
        EffectManager.PlayEffect("vfx_Feedback_001", full.CanvasPosition);
    }

    /// <summary>Coins rise from the card that earned them; then the level's counter takes them in.</summary>
    private void ShowCoins(Card? card, int coins)
    {
        // The skipped sum is not noted as on its way, so the next CountLevelGold includes it at
        // once.
        if (doCoinsFly)
        {
            doCoinsFly = false;
            return;
        }
        coinsOnWay += coins;
        After(cue + 0.45f, () =>
        {
            coinsOnWay -= coins;
            CountLevelGold();
        });
        // Cards left over are counted as one sum.
        if (card is null || card.Place == CardPlace.Stock || ViewOf(card) is not { Node.Active: true } view || coinsRising > 12)
            return;
        // All that one card earns at once is one sum.
        var sum = card == earner ? earned + coins : coins;
        // If a card earns 100 and then 50, the second call starts no new label but changes the
        // first one to +150.
        if (card != earner)
            earnedText = Rise(view.Node.CanvasPosition + new Vector2(-8, -44));
        (earner, earned) = (card, sum);
        earnedText.Text = $"+{sum:N0}";
    }

    private const string CoinTip = "UI/CardPassUI/TipPrefabs/UpFlyGoldTip";

    /// <summary>A coin with a number rises from a place.</summary>
    private Label Rise(Vector2 at)
    {
        // The label comes from a pool and may have risen before, so its place and alpha are set
        // anew. It stays invisible until the delay of cue is over. The caller writes the text into
        // the label that is returned.
        var label = Pool.Take(CoinTip, GetItem("FlyGoldPoint"))!;
        label.CanvasPosition = at;
        var group = label.GetOrAdd<Group>();
        group.Alpha = 0;
        coinsRising++;
        Tweens
            .Number(
                0,
                1,
                LevelFeel.CoinFor,
                share =>
                {
                    // Fast at first, then slowing: halfway through the time it has risen three
                    // quarters of the way.
                    label.CanvasPosition = at + new Vector2(0, LevelFeel.CoinRise * (1 - (1 - share) * (1 - share)));
                    // Fully visible after an eighth of the time; it begins to fade at about 71
                    // percent, where (1 - share) * 3.5 falls below 1.
                    group.Alpha = Math.Min(share * 8, Math.Min(1, (1 - share) * 3.5f));
                    label.Scale = new Vector2(0.6f + 0.4f * Math.Min(share * 5, 1));
                },
                label
            )
            .SetEase(Ease.Linear)
            .SetDelay(cue)
            .OnComplete(() =>
            {
                // Counted down here and not when the label is asked for, so the limit in ShowCoins
                // includes labels that still wait for their delay.
                coinsRising--;
                Pool.Give(label);
            });
        return label.Find<Label>("Text")!;
    }

    private void CountLevelGold()
    {
        // With 500 coins in the rules and 200 on their way, it counts to 300.
        var coins = Math.Max(level.Counters.GoldCount - coinsOnWay, 0);
        if (levelGold.Text == $"{coins:N0}")
            return;
        UITweenNumber.Create(levelGold, coins, LevelFeel.CountFor);
        // No second punch while the node is still being animated, since the two would pull at the
        // same scale.
        if (levelGold.Node.HasTweens())
            return;
        levelGold.Node.PunchScale(0.18f, 0.25f, 1);
    }

    /// <summary>The store shows the coins itself, and takes the wallet's place while it is open.</summary>
    private void ShowShop()
    {
        // The button is bound whether there is a shop or not, so the check is made again at the
        // click.
        if (!HasShop)
            return;
        CardPassCtrl.OpenShop();
        GetItem("ContentPanel/GoldContent").Active = false;
    }
}

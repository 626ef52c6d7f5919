/*
 * Plays the celebration of a won level as a chain of callbacks. With stars, the clip calls
 * FlyStarAnimaEvent, and the landing star starts StartShowCoinEffect; without stars a delay starts
 * it. Card trails and the count run side by side, then the coins fly to the bar, and their landing
 * brings the buttons. SkipAllCoinAnima jumps to that end from anywhere, and isShown records that
 * it is reached, so a star or trail still to come does nothing.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.UI;
using Game.Wallet;

namespace Game.Hotel;

// The celebration: the star flies, the coins are counted and fly, the buttons come.
public sealed partial class LevelResultController
{
    private const float StarSeconds = 1.3f;
    private const float WithoutStarSeconds = 1;
    private const float CountSeconds = 1.5f;
    private const float CoinSeconds = 1;
    private const float TrailSeconds = 0.5f;

    // The frame, at 60 a second, at which each trail starts. When a card is missing, the others keep their times.
    private static readonly (string Card, int Frame)[] Trails =
    [
        ("Likes", 10),
        ("Happy", 18),
        ("Room", 25),
        ("VIP", 32),
        ("Takings", 39),
    ];

    /// <summary>
    /// The waiting step of the chain: first the wait without a star, later the one before the coins
    /// fly. Star and trails are not kept here and check isShown instead.
    /// </summary>
    private Tween? next;
    private bool isShown;

    private Label Figure => GetItem<Label>(Result + "CoinsGained/Count");

    /// <summary>
    /// Follows whichever coin node OnOpenWindow left active, so it must not be read before that
    /// choice is made.
    /// </summary>
    private GameObject Total =>
        GetItem(Result + (GetItem(Result + "CoinsGained_Double").Active ? "CoinsGained_Double" : "CoinsGained_Normal"));

    /// <summary>Called by the clip.</summary>
    [ClipCall]
    public void FlyStarAnimaEvent()
    {
        if (stars < 1 || isShown)
            return;
        var star = GetItem("Root/StarGroup/Star");
        var icon = GetItem(Bar + "StarButton/Root/Image");
        EffectManager.Instance.Fly(
            new Flight("", star.CanvasPosition, icon.CanvasPosition)
            {
                Model = star,
                Target = icon,
                Seconds = StarSeconds,
                Turn = 325,
                EndScale = icon.Size.X / star.Size.X,
                StartSound = "sfx_ui_Common_Star",
                LandSound = "sfx_ui_Common_Star_down",
                Done = () =>
                {
                    // The window may have closed during the flight, or a skip may have shown the
                    // end already.
                    if (!this || isShown)
                        return;
                    ShowStars();
                    StartShowCoinEffect();
                },
            }
        );
        GetItem("Root/StarGroup").Active = false;
    }

    public void SkipAllCoinAnima()
    {
        if (isShown)
            return;
        // StartShowCoinEffect does not look at isShown, so left alive it would count from 0 again
        // after the skip.
        next?.Kill();
        GetItem("Root/StarGroup").Active = false;
        GetItem("Root/ResultGroup").Active = true;
        UITweenNumber.Create(Figure, money, 0);
        ShowStars();
        ShowCoinsAndButtons();
    }

    private void StartShowCoinEffect()
    {
        GetItem("Root/ResultGroup").Active = true;
        // Hidden cards send no trail. The last one, Takings, starts after 39 / 60 = 0.65 seconds
        // and lands at 1.15, before the count ends at 1.5.
        foreach (var (name, frame) in Trails)
            if (GetItem($"{Result}GuestsNeeds/{name}") is { Active: true } card)
                Tweens.Delay(frame / 60f, () => FlyTrail(GetItem("Yes/Coins/Count", card)), Node);
        DigitalAnimation(0, money, CountSeconds);
        next = Tweens.Delay(CountSeconds, FlyCoinToCurrency, Node);
    }

    private void FlyTrail(GameObject from)
    {
        if (isShown)
            return;
        var coin = GetItem("Image", Total);
        EffectManager.Instance.Fly(
            new Flight("effects/star-four", from.CanvasPosition, coin.CanvasPosition)
            {
                Target = coin,
                Seconds = TrailSeconds,
                Size = new(40),
                StartSound = "",
                LandSound = "sfx_ui_Common_Score_down",
                Done = () =>
                {
                    if (this)
                        EffectManager.Restart(GetItem("CountBG/vfx_Coins_glow", Total));
                },
            }
        );
    }

    private void DigitalAnimation(int oldNum, int newNum, float duration) =>
        UITweenNumber.Create(Figure, newNum, duration, from: oldNum);

    private void FlyCoinToCurrency()
    {
        var icon = GetItem(Bar + "CoinButton/Root/Image");
        EffectManager.Instance.FlyCoin(
            Figure.Node.CanvasPosition,
            icon.CanvasPosition,
            CoinSeconds,
            () =>
            {
                if (this)
                    ShowCoinsAndButtons();
            },
            icon
        );
    }

    private void ShowStars()
    {
        // The stored number includes the new stars, which the bar has left out since the window
        // opened.
        Count("StarButton").Text = $"{StarModel.Instance.StarNumber}";
        GetItem(Bar + "StarButton/Root/Image/vfx_Feedback_001").Active = stars > 0;
    }

    private void ShowCoinsAndButtons()
    {
        // Comes before the check because the coins from a video land when the end is already
        // shown, and the counter must still move to the new balance.
        UITweenNumber.Create(Count("CoinButton"), HotelCoinModel.Instance.CoinNumber());
        if (isShown)
            return;
        isShown = true;
        GetItem(Buttons).Active = true;
    }

    private void ShowDoubled()
    {
        GetItem(Buttons + "/DoubleButton").Active = false;
        // Goes on from the sum on show: 120 coins count up to 240. The field money keeps the 120.
        DigitalAnimation(money, 2 * money, 1);
        FlyCoinToCurrency();
    }
}

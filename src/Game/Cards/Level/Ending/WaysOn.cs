using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>
/// With an empty stock, the offer of more cards stands above the undo button. Once no card can be played either, the scenery
/// darkens, and the offer and the button to leave stand large beside the pile. The place of the stock stays empty: the player may
/// still be tapping there. Cards, undo and wild card stay in sight, because the decision depends on them.
/// </summary>
internal sealed class WaysOn
{
    private const float ScoreHeight = 90;
    private const float SmallOffer = 0.62f;

    private static readonly Color StuckTint = new(128, 136, 168);

    private readonly GameObject window;
    private readonly CardTable table;
    private readonly LevelEffects effects;
    private readonly LevelScenery scenery;
    private readonly GameObject offer;
    private readonly GameObject buy;
    private readonly GameObject leave;
    private readonly GameObject outOfCards;

    // Whether the player has seen the last stock card turn. Only then the window says that no cards are left.
    private bool hasSeenLast;
    private bool isOnScore;

    public WaysOn(GameObject window, CardTable table, LevelEffects effects, LevelScenery scenery)
    {
        this.window = window;
        this.table = table;
        this.effects = effects;
        this.scenery = scenery;
        offer = window.Find("BtnList/addCardBtn")!;
        buy = offer.Find("Buy")!;
        leave = offer.Find("EndGameBtn")!;
        outOfCards = window.Find("Table/OutOfCards")!;
        table.Fitted = Place;
    }

    // The place above the undo button, on the canvas: clear of the stock's tray, unless a card lies there.
    private Vector2 Aside
    {
        get
        {
            var low = new Vector2(14 + 93 * table.HandScale, 140 + 34 * table.HandScale) - Screen.Canvas / 2;
            var size = buy.Size * SmallOffer;
            var high = low with { Y = table.TopOfHand + size.Y / 2 };
            return table.IsOverCard(high, size) ? low : high;
        }
    }

    /// <summary>Called when no card can be played any more. The player notices it this many seconds later.</summary>
    public void TellStuck(CardLevel level, float after)
    {
        hasSeenLast = false;
        effects.After(after, () =>
        {
            hasSeenLast = true;
            Show(level);
        });
    }

    /// <summary>Called after every change: only what is new springs up.</summary>
    public void Show(CardLevel level)
    {
        var isOut = level.Stock.Count == 0 && level.IsRunning;
        var isStuck = isOut && level.State == LevelState.OutOfCards && hasSeenLast;
        var wasStuck = outOfCards.Active;
        if (isOut == offer.Active && isStuck == wasStuck)
            return;
        offer.Active = isOut;
        outOfCards.Active = isStuck;
        Place();
        buy.Find("Icon/outer_glow")!.Active = isOut;
        if (buy.Active)
            LevelEffects.Spring(buy, isStuck ? 1 : SmallOffer, 0.3f);
        LevelEffects.Spring(leave, isStuck ? 1 : 0, 0.3f);
        if (isStuck != wasStuck)
            ShowStuck(level, isStuck);
    }

    private void ShowStuck(CardLevel level, bool isStuck)
    {
        if (level.State != LevelState.Won)
            scenery.Tint(isStuck ? StuckTint : Color.White);
        Hide("ContentPanel/RewardSlider", isStuck);
        Hide("Table/Praise", isStuck);
        // Its stars would lie over the number of cards to go.
        Hide("Table/Hand/Streak", isStuck);
        if (!isStuck)
            return;
        outOfCards.Find<Label>("Left")!.Text = LossTip.CardsToGo(level);
        effects.Play("sfx_Level_NoItem");
    }

    private void Hide(string part, bool hidden) => window.Find(part)!.FadeTo(hidden ? 0 : 1, 0.2f);

    // Also after a change of the window's size.
    private void Place()
    {
        leave.Position = new Vector2(254, buy.Active ? 50 : 100);
        if (outOfCards.Active)
        {
            outOfCards.CanvasPosition = table.FreePlace(outOfCards.Size);
            buy.Position = new Vector2(254, 150);
        }
        else
            buy.CanvasPosition = Aside;
        // In a full layout the only free place is where the score stands.
        var covers = outOfCards.Active && outOfCards.CanvasPosition.Y + outOfCards.Size.Y / 2 > Screen.Canvas.Y / 2 - ScoreHeight;
        if (covers == isOnScore)
            return;
        isOnScore = covers;
        Hide("SafeArea/TempBoxContent/StarGroup", isOnScore);
        Hide("SafeArea/TempBoxContent/Level", isOnScore);
    }
}

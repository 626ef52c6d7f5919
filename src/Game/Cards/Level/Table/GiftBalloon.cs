using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Config;
using Game.UI;

namespace Game.Cards.Level;

/// <summary>The gift balloon: half way through a level it brings three more cards, one in each bubble, and a box.</summary>
internal sealed class GiftBalloon
{
    /// <summary>The scale of the cards in its bubbles.</summary>
    public const float CardScale = 0.65f;

    public const float BubbleRadius = 74;

    private const float Height = 40;
    private const float HalfWidth = 186;
    private const float BelowScreen = -700;

    private readonly LevelEffects effects;
    private readonly GameObject balloon;
    private readonly GameObject[] bubbles;
    private bool isUp;

    // Half the screen's width, the scale of the layout beside the balloon, and how far the layout was moved up.
    private (float Edge, float Zoom, float Y) room = (0, 1, 0);

    public GiftBalloon(GameObject window, LevelEffects effects)
    {
        this.effects = effects;
        balloon = window.Find("Table/FlyBubblePanel/CardFlyGiftBubble")!;
        Box = balloon.Find("Basket")!;
        bubbles = [balloon.Find("Bubble1")!, balloon.Find("Bubble2")!, balloon.Find("Bubble3")!];
    }

    /// <summary>The box below it.</summary>
    public GameObject Box { get; }

    public bool IsOnItsWay => balloon.HasTweens();

    /// <summary>The node that holds a card in its bubble.</summary>
    public GameObject Holder(int bubble) => bubbles[bubble].Find("Card")!;

    /// <summary>Tells what the box holds, once the balloon has risen.</summary>
    public void TellGift(CardLevel level)
    {
        if (IsOnItsWay)
            return;
        var (id, count) = level.Setup.Slot is { } slot
            ? (CardItemType.Dollar, slot.BubbleDollars)
            : (CardItemType.Gold, level.Pass.FlyBubbleRewardGold);
        effects.Play("sfx_ui_Common_ClickButton");
        TipBoxItemsController.ShowTip(
            "",
            [new(CardPassItemModle.ItemTypeToItemId(id), count)],
            Box,
            offset: new Vector2(0, Box.Size.Y / 2)
        );
    }

    /// <summary>The balloon rises beside the layout, as far from the middle as the rules say, so many seconds from now.</summary>
    public void Rise(int x, float after)
    {
        var at = new Vector2(x * CardPassDefine.LayoutScale, Height);
        balloon.KillTweens();
        balloon.Position = at with { Y = BelowScreen };
        Fit();
        balloon.MoveTo(at, LevelFeel.BalloonRises).SetDelay(after);
        effects.Play("sfx_Level_balloon_born", after);
    }

    public void Fit(float edge, float zoom, float y)
    {
        room = (edge, zoom, y);
        Fit();
    }

    /// <summary>Shows the balloon while the rules have it, and each bubble while its card is still in it.</summary>
    public void Show(CardLevel level, bool isUndo)
    {
        if (!isUp && !level.IsBubbleShown)
            return;
        // An undo of its rise lets it sink with all its bubbles.
        var sinks = isUndo && !level.IsBubbleShown;
        for (var i = 0; i < bubbles.Length && !sinks; i++)
        {
            var waits = level.BubbleCards[i].Place == CardPlace.Bubble;
            var skin = bubbles[i].Find("Bubble")!;
            if (skin.Active && !waits && isUp)
            {
                effects.Burst("BubbleBurst", skin.CanvasPosition);
                effects.Play("sfx_Level_balloon_boom");
            }
            skin.Active = waits;
        }
        if (level.IsBubbleShown == isUp)
            return;
        isUp = level.IsBubbleShown;
        if (isUp)
        {
            balloon.Active = true;
            // It was about to leave after its last card.
            if (isUndo)
                balloon.KillTweens();
            if (!balloon.HasTweens())
                balloon.MoveTo(balloon.Position with { Y = Height }, 0.7f).SetEase(Ease.OutCubic);
            return;
        }
        balloon.KillTweens();
        if (sinks)
            balloon.MoveTo(balloon.Position with { Y = BelowScreen }, LevelFeel.BalloonSinks).OnComplete(Vanish);
        else
            Tweens.Delay(
                LevelFeel.BalloonGoes,
                () =>
                {
                    effects.Burst("Puff", balloon.CanvasPosition);
                    Vanish();
                },
                balloon
            );

        void Vanish() => balloon.Active = false;
    }

    // The balloon grows with the layout, but only up to the edge of the screen. Its parent node has the size and the place for it,
    // because its own place is moving.
    private void Fit()
    {
        var x = Math.Abs(balloon.Position.X);
        var gapBegins = (x - HalfWidth) * room.Zoom;
        var zoom = Math.Min(room.Zoom, (room.Edge - gapBegins) / (2 * HalfWidth));
        var middle = gapBegins + HalfWidth * zoom;
        var parent = balloon.Parent!;
        parent.Scale = new Vector2(zoom);
        parent.Position = new Vector2(Math.Sign(balloon.Position.X) * (middle - x * zoom), room.Y - CardPassDefine.LayoutCenterY);
    }
}

using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The gift balloon: half way through a level it brings three more cards and a box.
public sealed partial class CardPassWindows
{
    private const float BubbleY = 40;
    private const float BubbleScale = 0.66f;
    private const float BalloonHalfWidth = 186;

    private GameObject balloon = null!;
    private GameObject[] bubbles = [];
    private bool isBalloonUp;
    private float balloonZoom = 1;

    private void AwakeBubble()
    {
        balloon = GetItem("Table/FlyBubblePanel/CardFlyGiftBubble");
        var box = GetItem("Basket", balloon);
        BindClick("Table/FlyBubblePanel/CardFlyGiftBubble/Basket", () => ShowBoxTip(box));
        bubbles = [GetItem("Bubble1", balloon), GetItem("Bubble2", balloon), GetItem("Bubble3", balloon)];
    }

    /// <summary>What the box below the balloon holds.</summary>
    private void ShowBoxTip(GameObject box)
    {
        var (id, count) = level.Setup.Slot is { } slot
            ? (CardItemType.Dollar, slot.BubbleDollars)
            : (CardItemType.Gold, Pass.FlyBubbleRewardGold);
        TipBoxItemsController.ShowTip(
            "",
            [new(CardPassItemModle.ItemTypeToItemId(id), count)],
            box,
            offset: new Vector2(0, box.Size.Y / 2)
        );
    }

    private GameObject BubbleOf(Card card) => bubbles[Math.Max(IndexIn(level.BubbleCards, card), 0)].Find("Card")!;

    private void ShowBubbleRose(int x)
    {
        var at = new Vector2(x * CardPassDefine.LayoutScale, BubbleY);
        balloon.KillTweens();
        balloon.Position = at with { Y = -700 };
        FitBalloon();
        balloon.MoveTo(at, 1.5f).SetEase(Ease.OutCubic);
        Play("sfx_Level_balloon_born");
        After(1.5f, static () =>
        {
            if (Guides.IsGuide)
                Guides.DoGuide(QZ7GameGuideType.FlyBallonBoxShow);
        });
    }

    /// <summary>
    /// It grows with the layout. Beside a layout that fills a high window it stays clear of the cards and takes the room that is
    /// left.
    /// </summary>
    private void FitBalloon()
    {
        var x = Math.Abs(balloon.Position.X);
        var inner = (x - BalloonHalfWidth) * balloonZoom;
        var zoom = Math.Min(balloonZoom, (fittedTo.X / 2 - inner) / (2 * BalloonHalfWidth));
        var shift = Math.Sign(balloon.Position.X) * (inner + (BalloonHalfWidth - x) * zoom);
        (balloon.Parent!.Scale, balloon.Parent.Position) = (
            new Vector2(zoom),
            new Vector2(shift, layoutY - CardPassDefine.LayoutCenterY)
        );
    }

    /// <summary>The balloon is there while the rules have it; a bubble while its card waits in it.</summary>
    private void ShowBubble()
    {
        if (level.IsBubbleShown == isBalloonUp && !isBalloonUp)
            return;
        for (var i = 0; i < bubbles.Length; i++)
        {
            var waits = level.BubbleCards[i].Place == CardPlace.Bubble;
            var skin = bubbles[i].Find("Bubble")!;
            if (skin.Active && !waits && isBalloonUp)
            {
                Burst("BubbleBurst", skin.CanvasPosition);
                Play("sfx_Level_balloon_boom");
            }
            skin.Active = waits;
        }
        if (level.IsBubbleShown == isBalloonUp)
            return;
        isBalloonUp = level.IsBubbleShown;
        if (isBalloonUp)
        {
            balloon.Active = true;
            if (!balloon.HasTweens())
                balloon.MoveTo(balloon.Position with { Y = BubbleY }, 0.7f).SetEase(Ease.OutCubic);
            return;
        }
        balloon.KillTweens();
        balloon
            .MoveTo(balloon.Position with { Y = isUndo ? -700 : 700 }, 1.4f)
            .SetEase(Ease.InQuad)
            .SetDelay(isUndo ? 0 : 1)
            .OnComplete(() => balloon.Active = false);
    }

    private void ShowBubbleBox()
    {
        var box = balloon.Find("Basket")!.CanvasPosition;
        Play("sfx_Level_balloon_open", cue + 0.25f);
        Burst("Ring", box, cue + 0.25f);
        if (level.Setup is { Slot: null, PaysCoins: true })
            FlyCoins(box, Pass.FlyBubbleRewardGold, cue + 0.35f);
    }
}

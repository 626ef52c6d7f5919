using Engine;
using Engine.Animation;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// High windows have room for larger cards; words go where no card lies.
public sealed partial class CardPassWindows
{
    // Height that the counters at the top take, and the hand at the bottom.
    private const float TopBar = 80;
    private const float HandTop = 195;

    private GameObject[] beside = [];
    private Vector2[] besideAt = [];
    private Vector2 fittedTo;
    private float layoutY;
    private float handScale = 1;

    private void AwakeRoom()
    {
        beside =
        [
            GetItem("Table/Hand"),
            GetItem("BtnList/wildCardBtn"),
            GetItem("BtnList/addCardBtn"),
            GetItem("BubblePanel"),
            GetItem("ContentPanel/RewardSlider"),
            GetItem("ContentPanel/Streak"),
            GetItem("Table/Praise"),
        ];
        besideAt = Array.ConvertAll(beside, static node => node.Anchored);
    }

    /// <summary>Makes hand and layout as large as the window lets them be; the layout's own width counts too.</summary>
    private void FitTable()
    {
        fittedTo = Engine.Screen.Canvas;
        var higher = fittedTo.Y / Engine.Screen.BaseCanvas.Y;
        handScale = Math.Clamp(higher, 1, LevelFeel.LargestHand);
        for (var i = 0; i < beside.Length; i++)
            (beside[i].Scale, beside[i].Anchored) = (new Vector2(handScale), besideAt[i] * handScale);

        var half =
            Pass.IsLongPass == 2
                ? CardPassDefine.LayoutHalfWidth
                : Pass.CardDataList.Max(static card => Math.Abs(card.LocalPos.X));
        var widest = (fittedTo.X / 2 - LevelFeel.TableMargin) / (half + CardPassDefine.CardWidth / 2);
        var largest = CardPassDefine.LayoutScale * Math.Clamp(higher, 1, LevelFeel.LargestLayout);
        var scale = Math.Clamp(widest, CardPassDefine.LayoutScale, largest);
        layoutY = (HandTop * handScale - TopBar) / 2;
        layout.KillTweens();
        (layout.Scale, layout.Position) = (new Vector2(scale), LayoutPlace);
        balloonZoom = scale / CardPassDefine.LayoutScale;
        FitBalloon();
        CardFaces.Zoom = Math.Max(handScale, largest);
        if (level.State == LevelState.OutOfCards)
            outOfCards.CanvasPosition = FreePlace(outOfCards.Size);
    }

    /// <summary>Whether a box on the canvas touches one of the chosen cards of the layout, as they rest.</summary>
    private bool IsOverCard(Vector2 at, Vector2 size, Func<Card, bool> counts) =>
        level.Cards.Any(card =>
        {
            if (card.Place is not (CardPlace.Layout or CardPlace.Bubble) || !counts(card))
                return false;
            var (holder, pose) = (HolderOf(card), PoseOf(card));
            var (sin, cos) = MathF.SinCos(pose.Angle * MathF.PI / 180);
            var turned =
                Math.Abs(cos) * new Vector2(CardPassDefine.CardWidth, CardPassDefine.CardHeight)
                + Math.Abs(sin) * new Vector2(CardPassDefine.CardHeight, CardPassDefine.CardWidth);
            var gap =
                Vector2.Abs(Vector2.Transform(pose.At, holder.ToCanvas) - at)
                - (size + turned * pose.Scale * holder.CanvasScale.X) / 2;
            return gap.X < 0 && gap.Y < 0;
        });

    /// <summary>
    /// The lowest place over the hand where a box hides no card, else no open one; at worst it lies on the counters.
    /// </summary>
    private Vector2 FreePlace(Vector2 size)
    {
        var (lowest, highest) = (HandTop * handScale + (size.Y - fittedTo.Y) / 2, fittedTo.Y / 2 - TopBar / 2 - 6);
        foreach (var counts in (Func<Card, bool>[])[static _ => true, static card => card.FaceUp])
            for (var y = lowest; y < highest - TopBar; y += 20)
                if (!IsOverCard(new Vector2(0, y), size, counts))
                    return new Vector2(0, y);
        return new Vector2(0, highest);
    }
}

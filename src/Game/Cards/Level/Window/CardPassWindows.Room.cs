using Engine;
using Engine.Animation;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// High windows have room for larger cards.
public sealed partial class CardPassWindows
{
    // Height that the counters at the top take, and the hand at the bottom.
    private const float TopBar = 80, HandTop = 195;

    private GameObject[] beside = [];
    private Vector2[] besideAt = [];
    private Vector2 fittedTo;
    private float layoutY, handScale = 1;

    private void AwakeRoom()
    {
        beside = [GetItem("Table/Hand"), GetItem("BtnList/wildCardBtn"), GetItem("BtnList/addCardBtn"), GetItem("BubblePanel")];
        besideAt = Array.ConvertAll(beside, static node => node.Anchored);
    }

    /// <summary>Makes hand and layout as large as the window lets them be; the layout's own width counts too.</summary>
    private void FitTable()
    {
        fittedTo = Engine.Screen.Canvas;
        var higher = fittedTo.Y / Engine.Screen.BaseCanvas.Y;
        handScale = Math.Clamp(higher, 1, LevelFeel.LargestHand);
        for (var i = 0; i < beside.Length; i++) (beside[i].Scale, beside[i].Anchored) = (new Vector2(handScale), besideAt[i] * handScale);

        var half = Pass.IsLongPass == 2 ? CardPassDefine.LayoutHalfWidth : Pass.CardDataList.Max(static card => Math.Abs(card.LocalPos.X));
        var widest = (fittedTo.X / 2 - LevelFeel.TableMargin) / (half + CardPassDefine.CardWidth / 2);
        var largest = CardPassDefine.LayoutScale * Math.Clamp(higher, 1, LevelFeel.LargestLayout);
        var scale = Math.Clamp(widest, CardPassDefine.LayoutScale, largest);
        layoutY = (HandTop * handScale - TopBar) / 2;
        layout.KillTweens();
        (layout.Scale, layout.Position) = (new Vector2(scale), LayoutPlace);
        var balloons = GetItem("Table/FlyBubblePanel");
        (balloons.Scale, balloons.Position) = (new Vector2(scale / CardPassDefine.LayoutScale), new Vector2(0, layoutY - CardPassDefine.LayoutCenterY));
        CardFaces.Zoom = Math.Max(handScale, largest);
    }
}

/*
 * Checks the movement helpers of CardUtil, a curve by its list of points and a flight by where its
 * node stands at chosen moments. Host.Step moves the clock by hand, so a node can be read halfway
 * and again after the end.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Game.Cards.Rules;

namespace Game.Tests.Cards.Level;

public sealed class MotionTests : Scene
{
    private static readonly Vector2 End = new(10, 0);

    [Fact]
    public void ACurvesPointsLeaveOutItsStart()
    {
        // A tenth of the way gives x = 2 * 0.9 * 0.1 * 5 + 0.01 * 10 = 1 and y = 0.9, so ten
        // points end on End and begin one step in.
        var points = CardUtil.Bezier2Path(Vector2.Zero, new Vector2(5, 5), End, 10);
        Near(new Vector2(1, 0.9f), points[0]);
        Assert.Equal((10, End), (points.Length, points[^1]));
    }

    [Theory]
    [InlineData("bow", 5, -3)]
    [InlineData("s", 5.25, 0)]
    [InlineData("dip", 5, -1)]
    public void AFlightPassesItsMiddleAndArrives(string kind, float x, float y)
    {
        var node = new GameObject("Card");
        var flight =
            kind == "bow" ? CardUtil.SetBezier2Anim(node, Vector2.Zero, End, 1)
            : kind == "s" ? CardUtil.SetBezier3Anim(node, Vector2.Zero, End, 1)
            : CardUtil.SetParabola(node, Vector2.Zero, End, -1, 1);
        // With even speed, half of the one second is also the middle of the curve.
        flight.SetEase(Ease.Linear);
        Host.Step(0.5f);
        Near(new Vector2(x, y), node.WorldPosition);
        Host.Step(0.6f);
        Near(End, node.WorldPosition);
    }

    [Theory]
    [InlineData(0, 0, 360)]
    [InlineData(0, 3, 1080)]
    [InlineData(-10, 3, 730)]
    [InlineData(30, 3, 1050)]
    public void AThrownCardSpinsAndLandsUpright(float tilt, int turns, float spin)
    {
        var card = new GameObject("Card") { Rotation = tilt };
        var landings = 0;
        // Tilted 30 degrees with 3 turns, the card reads 30 - 1050 / 2 = -495 halfway. After
        // landing it must read 0, not the -1020 that the spin adds up to.
        CardUtil.SetCardTrTurnParabola(card, Vector2.Zero, End, turns, 1, () => landings++);
        Host.Step(0.5f);
        Assert.Equal(tilt - spin / 2, card.Rotation, 0.5f);
        Assert.Equal(0, landings);
        Host.Step(1);
        Assert.Equal((0, 1), (card.Rotation, landings));
    }

    [Fact]
    public void ARisenCardFliesOffAsAJackpotLeaningOnlyOnTheWay()
    {
        var card = new GameObject("Card");
        // The target is taken when the rise has ended, so its 50 in y comes from the rise and its
        // 10 in x from End.
        CardUtil.SetCardUpScaleAnimation(card, 0.2f, () => CardUtil.SetJackPotFlyAnimation(card, card.Position + End, 1));
        Host.Step(0.5f);
        Assert.Equal(-30, card.Rotation, 3f);
        Host.Step(1);
        Near(new Vector2(10, 50), card.Position);
        Near(new Vector2(2.4f), card.Scale);
        Assert.Equal(0, card.Rotation);
    }
}

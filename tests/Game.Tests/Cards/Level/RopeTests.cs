/*
 * Checks the rope between two cards, first as the line that RopeBridge draws and then as the bare
 * RopeChain. Both are stepped until they settle, because the depth of the sag means little while
 * the rope still swings.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Cards.Level;

namespace Game.Tests.Cards.Level;

public sealed class RopeTests : Scene
{
    /// <summary>
    /// Field initialisers run before the constructor of Scene, so Layer has to be there that early.
    /// </summary>
    private readonly GameObject left = new("Left", Layer) { Position = new(-100, 0) };
    private readonly GameObject right = new("Right", Layer) { Position = new(100, 0) };

    private static GameObject Layer => Game.UI.UIRoot.Instance.EffectRoot;

    [Fact]
    public void ARopeHangsBetweenItsCardsRestsAndSwingsWhenPlucked()
    {
        var rope = RopeBridge.Create(left, right, Layer);
        var line = rope.Node.Get<Polyline>()!;
        float Depth() => line.Points[0].Y - line.Points.Min(static point => point.Y);
        Host.Step(3);
        var depth = Depth();
        var span = line.Points[^1] - line.Points[0];
        Assert.Equal(200, span.X, 0.1f);
        Assert.InRange(depth, 10, 30);
        Host.Step(1);
        Assert.Equal(depth, Depth(), 0.1f);

        rope.SetOpenBackBounce();
        // Looks at 25 frames, about 0.4 seconds, and keeps the deepest, since a single look could
        // miss the swing.
        var deepest = Enumerable
            .Range(0, 25)
            .Max(_ =>
            {
                Host.Step(1 / 60f);
                return Depth();
            });
        Assert.True(deepest > depth * 1.2f);
        Host.Step(2);
        Assert.Equal(depth, Depth(), 0.5f);

        // The rope gets shorter with its cards, and does not grow beyond its first length.
        right.Position = Vector2.Zero;
        Host.Step(3);
        Assert.InRange(Depth(), 5, depth);
    }

    [Theory, InlineData(120, 1), InlineData(200, 1), InlineData(450, 2)]
    public void ARopeComesToRest(float span, int weight)
    {
        // Twenty steps of span / 20 lay the chain out straight, 6 apart for a span of 120, so the
        // first move must make it sag.
        var chain = new RopeChain(20, Vector2.Zero, new Vector2(span / 20, 0));
        bool Moves(float seconds) => chain.Move(seconds, () => new(0, -1.73f * weight), Vector2.Zero, new(span, 0));
        Assert.True(Moves(1 / 60f));
        // The three seconds come in one call, and the chain must still be at rest afterwards.
        Moves(3);
        Assert.False(Moves(1 / 60f));
    }
}

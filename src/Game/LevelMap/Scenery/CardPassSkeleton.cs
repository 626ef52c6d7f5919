using Engine;
using Engine.Animation;

namespace Game.LevelMap;

/// <summary>Stops the figures below its node while they are out of sight.</summary>
public sealed class CardPassSkeleton : Component
{
    private const float Reach = 200;

    private Character[] figures = [];

    protected override void Awake() => figures = [.. Node.GetBelow<Character>()];

    protected override void LateUpdate(float dt)
    {
        foreach (var figure in figures)
            figure.Enabled = Math.Abs(figure.Node.CanvasMiddle.X - Node.CanvasMiddle.X) < Screen.Canvas.X / 2 + Reach;
    }
}

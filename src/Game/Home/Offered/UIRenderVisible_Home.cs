using Engine;

namespace Game.Home;

/// <summary>Switches a node's drawn part off while the node's rectangle is out of sight.</summary>
public sealed class UIRenderVisible_Home : Component
{
    private const float ForcedSeconds = 5;

    private float forced;

    /// <summary>The node that is switched; by default the child "RenderNode".</summary>
    public GameObject? firstChild { get; set; }

    protected override void Start() => firstChild ??= Node.Find("RenderNode");

    protected override void LateUpdate(float dt)
    {
        forced -= dt;
        if (forced > 0 || !firstChild)
            return;
        var middle = Node.CanvasMiddle;
        var beyond = Vector2.Abs(middle) - (Screen.Canvas + Vector2.Abs(Node.Size * Node.CanvasScale)) / 2;
        firstChild.Active = beyond is { X: <= 0, Y: <= 0 };
    }

    /// <summary>Shows the part for a while, wherever it is.</summary>
    public void ForceActive()
    {
        forced = ForcedSeconds;
        firstChild?.Active = true;
    }
}

using Engine.Input;
using Engine.UI;

namespace Engine.Drawing;

/// <summary>
/// The settings that canvases, groups and masks pass on to everything below them. A new one begins at each node that has any.
/// </summary>
public sealed class DrawBranch
{
    private CanvasCamera camera;
    private SortingLayer layer;
    private int order;
    private bool inCanvas;

    /// <summary>The branch above, or null.</summary>
    public DrawBranch? Above { get; private set; }

    /// <summary>The camera that shows it: that of the outermost canvas.</summary>
    public Camera Camera => Camera.Of(camera);

    /// <summary>Product of the alphas of all groups.</summary>
    public float Alpha { get; private set; }

    /// <summary>The group that begins here, or null.</summary>
    public Group? Group { get; private set; }

    /// <summary>The mask that begins here, or null.</summary>
    public RectMask? Mask { get; private set; }

    /// <summary>The nearest branch with a mask, this one included; null when nothing is cut.</summary>
    public DrawBranch? Masked { get; private set; }

    /// <summary>
    /// The change of the picture by pressed and lifted nodes above, in canvas units. It does not affect pointers.
    /// </summary>
    internal Matrix3x2 Sink { get; private set; }

    /// <summary>True below a button that does not react.</summary>
    internal bool Grey { get; private set; }

    /// <summary>Camera, layer and order in one number, by which items are sorted.</summary>
    internal long Key { get; private set; }

    internal void Follow(DrawBranch? above)
    {
        Above = above;
        Group = null;
        Mask = null;
        Masked = above?.Masked;
        camera = above?.camera ?? CanvasCamera.Interface;
        layer = above?.layer ?? SortingLayer.Default;
        order = above?.order ?? 0;
        inCanvas = above?.inCanvas ?? false;
        Alpha = above?.Alpha ?? 1;
        Sink = above?.Sink ?? Matrix3x2.Identity;
        Grey = above?.Grey ?? false;
        SetKey();
    }

    /// <summary>Whether <see cref="Take"/> has a case for this component, which then needs a branch of its own.</summary>
    internal static bool Knows(Component component) =>
        component is Canvas or UI.Group or RectMask or Button { LooksPlain: false } or PointerListener { IsLifted: true };

    internal void Take(Component component)
    {
        switch (component)
        {
            case Group group:
                Group = group;
                Alpha *= group.Alpha;
                break;
            case RectMask mask:
                Mask = mask;
                Masked = this;
                break;
            case Button button:
                if (!button.Interactable)
                    Grey = true;
                if (button.IsSunk)
                    Sink = button.SinkMatrix * Sink;
                break;
            case PointerListener { IsLifted: true } listener:
                Sink = listener.LiftMatrix * Sink;
                break;
            case Canvas canvas:
                if (!inCanvas)
                    camera = canvas.Camera;
                // When a tutorial lifts a node to the front, its inner canvases come along.
                if (canvas.Layer > layer)
                    layer = canvas.Layer;
                order = canvas.Order;
                inCanvas = true;
                SetKey();
                break;
        }
    }

    // Rooms lie behind the interface. An order has 32 bits, with room to add a graphic's own.
    private void SetKey() => Key = ((camera == CanvasCamera.Room ? 0L : 1L) << 44) + ((long)layer << 36) + order;
}

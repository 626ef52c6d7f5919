using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;

namespace Play;

/// <summary>
/// Chooses where a finger goes: mostly to something that listens and is within reach, and the rather the less it was tried.
/// </summary>
internal sealed class Targets(Random dice, bool pays)
{
    private readonly Dictionary<(string, string?, string?), int> tried = [];
    private readonly PriorityQueue<GameObject, double> order = new();

    /// <summary>The node that was chosen last; null for a random place.</summary>
    public GameObject? Last { get; private set; }

    /// <summary>All nodes that listen for pointers, back to front, even when they are covered.</summary>
    public static List<GameObject> Listening()
    {
        var nodes = new List<GameObject>();
        foreach (ref readonly var item in DrawOrder.Current.Items)
            if (item.Listener is not null)
                nodes.Add(item.Node);
        return nodes;
    }

    public static bool Reaches(Vector2 pixel, GameObject node, PointerKind kind = PointerKind.Click) =>
        pixel is { X: >= 0, Y: >= 0 }
        && pixel.X <= Screen.Size.X
        && pixel.Y <= Screen.Size.Y
        && Pointer.NodeAt(pixel, kind) == node;

    public static Vector2 PixelIn(GameObject node, Vector2 share) =>
        Camera.Of(node).CanvasToScreen(Vector2.Transform(node.RectMin + node.Size * share, node.ToCanvas));

    public Vector2 Anywhere() => Screen.Size * Share();

    public Vector2 Choose(PointerKind kind)
    {
        var pixel = Any(kind);
        if (pays || !IsPayment(pixel))
            return pixel;
        Last = null;
        return Vector2.Zero;
    }

    private static bool IsPayment(Vector2 pixel) =>
        Pointer.NodeAt(pixel) is { Name: "BuyButton" } button && button.GetAbove<Game.Store.TestPurchaseController>() is not null;

    private Vector2 Any(PointerKind kind)
    {
        Last = null;
        if (dice.Next(8) == 0)
            return Anywhere();
        order.Clear();
        // The smallest number goes first: what was tried eight times comes first a third as often as what was never tried.
        foreach (var node in Listening())
            order.Enqueue(node, -Math.Log(1 - dice.NextDouble()) * Math.Sqrt(1 + tried.GetValueOrDefault(KindOf(node))));
        while (order.TryDequeue(out var node, out _))
        {
            var pixel = PlaceOn(node);
            var isReached = Reaches(pixel, node, kind) || (kind == PointerKind.Click && Reaches(pixel, node, PointerKind.Down));
            if (!isReached)
                continue;
            tried[KindOf(node)] = tried.GetValueOrDefault(KindOf(node)) + 1;
            Last = node;
            return pixel;
        }
        return Anywhere();
    }

    // The cards of a level and the rows of a list count as one thing.
    private static (string, string?, string?) KindOf(GameObject node) =>
        (node.Name.TrimEnd("0123456789".ToCharArray()), node.Parent?.Name, node.GetAbove<Game.UI.UIWindow>()?.WindowName);

    // One listener over a whole room knows where its things are.
    private Vector2 PlaceOn(GameObject node)
    {
        if (node.Get<PointerListener>()!.Invites is not { } invites)
            return PixelIn(node, new Vector2(0.15f) + 0.7f * Share());
        var pixel = Anywhere();
        for (var tries = 0; tries < 5 && MissesItsThings(); tries++)
            pixel = Anywhere();
        return pixel;

        bool MissesItsThings() =>
            (Reaches(pixel, node, PointerKind.Down) || Reaches(pixel, node)) && !invites(Camera.Of(node).ScreenToCanvas(pixel));
    }

    private Vector2 Share() => new(dice.NextSingle(), dice.NextSingle());
}

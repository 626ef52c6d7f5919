using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Debug;

/// <summary>
/// Checks that a window on screen has the finish common to all: margins, the close button, the ribbon, the note beside a price in
/// money.
/// </summary>
public static class WindowFinish
{
    // Measured from the picture's edge; the frame itself is about 24 thick.
    private const float Margin = 36;

    /// <summary>The texts below the node, and how large their letters are on the screen.</summary>
    public static IEnumerable<(string Text, float Size)> LettersOf(GameObject window) =>
        from label in Shown<Label>(window)
        where label is { Enabled: true, Alpha: > 0, Text.Length: > 0 }
        select ($"\"{label.Text}\" ({label.Node.PathInTree})", label.ShownSize);

    /// <summary>One sentence for each fault of the framed parts below the node.</summary>
    public static IEnumerable<string> FaultsOf(GameObject window)
    {
        var parts = new Parts(window);
        return
        [
            .. parts.PricesWithoutNote(),
            .. parts.Showing("ui/title-ribbon").SelectMany(parts.FaultsAtRibbon),
            .. parts
                .Showing("ui/window")
                .SelectMany(frame =>
                {
                    var root = RootOf(frame);
                    return parts.CutOff(root).Concat(parts.NearEdge(frame, root)).Concat(parts.UnequalNeighbours(root));
                }),
        ];
    }

    /// <summary>A window's frame is its root or lies at most two steps below it.</summary>
    private static GameObject RootOf(GameObject frame)
    {
        if (frame.Name == "Root")
            return frame;
        var above = frame.Parent!;
        return above.Name != "Root" && above.Parent is { Name: "Root" } root ? root : above;
    }

    private static List<T> Shown<T>(GameObject top)
        where T : Component => [.. top.GetBelow<T>().Where(static part => part.Node.ActiveInTree)];

    private static bool AreOfOneWindow(GameObject part, GameObject ribbon)
    {
        var top = ribbon;
        while (top.Parent is { } above && top.Get<UIWindow>() is null)
            top = above;
        return part.IsBelow(top);
    }

    private static bool IsScrolled(GameObject node) =>
        node.Parent is { } above && (above.Get<RectMask>() is not null || IsScrolled(above));

    private static (Vector2 Least, Vector2 Most) BoxIn(GameObject space, GameObject node)
    {
        var a = space.FromCanvas(Vector2.Transform(node.RectMin, node.ToCanvas));
        var b = space.FromCanvas(Vector2.Transform(node.RectMin + node.Size, node.ToCanvas));
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }

    private static float WidthIn(GameObject space, GameObject node)
    {
        var (least, most) = BoxIn(space, node);
        return most.X - least.X;
    }

    private static bool Overlap(GameObject one, GameObject other)
    {
        var (least, most) = BoxIn(other, one);
        var corner = other.RectMin + other.Size;
        return least.X < corner.X && most.X > other.RectMin.X && least.Y < corner.Y && most.Y > other.RectMin.Y;
    }

    /// <summary>What a window shows, and a rule a method.</summary>
    private sealed class Parts(GameObject window)
    {
        private readonly List<Image> images = Shown<Image>(window);
        private readonly List<GameObject> buttons = Shown<Button>(window).ConvertAll(static button => button.Node);
        private readonly List<GameObject> labels =
        [
            .. Shown<Label>(window).Where(static label => label.Text.Length > 0).Select(static label => label.Node),
        ];

        public IEnumerable<GameObject> Showing(string sprite) =>
            from image in images
            where image.Sprite?.Name.StartsWith(sprite, StringComparison.OrdinalIgnoreCase) == true
            select image.Node;

        public IEnumerable<string> PricesWithoutNote()
        {
            var note = Label.Translate("UI_shop_note");
            var price = labels.Find(label =>
                label.Get<Label>()!.Text.StartsWith('$') && buttons.Exists(button => label.IsBelow(button))
            );
            if (price && !labels.Exists(label => label.Get<Label>()!.Text == note))
                yield return $"{price.PathInTree} is a price, but nothing says \"{note}\"";
        }

        public IEnumerable<string> FaultsAtRibbon(GameObject ribbon)
        {
            // A text that the game fills in later counts too.
            var captions = Shown<Label>(window).Where(static label => label.Text != "" || label.Key != "");
            if (!captions.Any(caption => ribbon.Contains(caption.Node.CanvasMiddle)))
                yield return $"{ribbon.PathInTree} is an empty ribbon";
            foreach (
                var close in Showing("ui/round-close").Concat(Showing("ui/round-home")).Where(close => Overlap(close, ribbon))
            )
                yield return $"{close.PathInTree} touches the ribbon";
            // The title may lie beside the ribbon in the tree, but a note that hangs over the window is no title.
            var title = labels.Find(label => ribbon.Contains(label.CanvasMiddle) && AreOfOneWindow(label, ribbon)) ?? ribbon;
            foreach (var button in buttons.Where(button => AreOfOneWindow(button, ribbon) && Overlap(button, title)))
            {
                // A button wider than the ribbon is the cover that closes the window.
                var isCover = WidthIn(ribbon, button) >= ribbon.Size.X;
                if (!isCover && !button.IsBelow(ribbon) && !IsScrolled(button))
                    yield return $"{button.PathInTree} lies over the title";
            }
        }

        public IEnumerable<string> CutOff(GameObject root) =>
            from part in buttons.Concat(labels)
            where part.IsBelow(root) && !IsScrolled(part) && IsCutOff(part)
            select $"{part.PathInTree} lies outside the screen";

        public IEnumerable<string> NearEdge(GameObject frame, GameObject root)
        {
            foreach (var button in buttons.Where(button => button.IsBelow(root) && Overlap(button, frame) && !IsScrolled(button)))
            {
                var (least, most) = BoxIn(frame, button);
                var left = least.X - frame.RectMin.X;
                var right = frame.RectMin.X + frame.Size.X - most.X;
                var below = least.Y - frame.RectMin.Y;
                var isOnTopEdge = most.Y > frame.RectMin.Y + frame.Size.Y;
                if (!isOnTopEdge && Math.Min(Math.Min(left, right), below) < Margin - 0.5f)
                    yield return $"{button.PathInTree} is less than {Margin} from the edge of its frame";
            }
        }

        // The main button of a window may be larger than one beside it, in both directions.
        public IEnumerable<string> UnequalNeighbours(GameObject root)
        {
            var plates = Showing("ui/button-").Where(plate => plate.IsBelow(root) && !IsScrolled(plate)).ToList();
            return from pair in plates.Zip(plates.Skip(1))
                let areInOneRow = Math.Abs(pair.First.CanvasMiddle.Y - pair.Second.CanvasMiddle.Y) < 1
                where areInOneRow && pair.First.Size.Y == pair.Second.Size.Y && pair.First.Size != pair.Second.Size
                select $"{pair.First.PathInTree} and {pair.Second.PathInTree} stand side by side, but differ in width";
        }

        private bool IsCutOff(GameObject part)
        {
            // One unit does not count.
            var (least, most) = BoxIn(window, part);
            var corner = window.RectMin + window.Size;
            var isCutAtStart = least.X < window.RectMin.X - 1 || least.Y < window.RectMin.Y - 1;
            var isCutAtEnd = most.X > corner.X + 1 || most.Y > corner.Y + 1;
            return isCutAtStart || isCutAtEnd;
        }
    }
}

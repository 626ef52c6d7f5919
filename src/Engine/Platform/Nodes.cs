using System.Text;
using Engine.Input;
using Engine.UI;

namespace Engine.Platform;

/// <summary>Finds nodes for scripts, and explains why a player could not see or reach them.</summary>
internal static class Nodes
{
    private const string Clone = "(Clone)";

    /// <summary>
    /// The node at a path from the top. Otherwise the path may begin anywhere: at the front-most node with its first name that has
    /// the rest below it. Visible nodes are preferred to hidden ones.
    /// </summary>
    public static GameObject? Find(string path)
    {
        if (Root.TryFind(path) is { ActiveInTree: true } exact)
            return exact;
        var names = path.Split('/');
        GameObject? best = null;
        Look(Root.Node);
        return best;

        void Look(GameObject node)
        {
            var found = Matches(node.Name, names[0]) ? Below(node, names) : null;
            // Later nodes lie in front. Only a hidden one does not replace a visible one.
            var isWorse = found is { ActiveInTree: false } && best is { ActiveInTree: true };
            if (found is not null && !isWorse)
                best = found;
            foreach (var child in node.Children)
                Look(child);
        }
    }

    // Of several children with the same name, the first visible one is taken.
    private static GameObject? Below(GameObject node, string[] names)
    {
        for (var i = 1; i < names.Length; i++)
        {
            GameObject? next = null;
            foreach (var child in node.Children)
                if (Matches(child.Name, names[i]) && next is not { Active: true })
                    next = child;
            if (next is null)
                return null;
            node = next;
        }
        return node;
    }

    private static bool Matches(string name, string wanted) =>
        name == wanted
        || name.EndsWith(Clone, StringComparison.Ordinal) && name.AsSpan(0, name.Length - Clone.Length).SequenceEqual(wanted);

    /// <summary>The node's middle in pixels.</summary>
    public static Vector2 Middle(GameObject node) => Camera.Of(node).CanvasToScreen(node.CanvasMiddle);

    /// <summary>Null when the node can be seen.</summary>
    public static string? WhyHidden(string path)
    {
        if (Find(path) is not { } node)
            return $"there is no node '{path}'";
        if (!node.ActiveInTree)
            return $"{node.PathInTree} is switched off";
        for (var above = node; above is not null; above = above.Parent)
            if (above.Get<Group>() is { Alpha: < 0.05f })
                return $"{above.PathInTree} is transparent";
        return null;
    }

    /// <summary>Null when a tap on its middle reaches the node.</summary>
    public static string? WhyOutOfReach(string path)
    {
        if (WhyHidden(path) is { } reason)
            return reason;
        var node = Find(path)!;
        var pixel = Middle(node);
        if (Pointer.IsFrozen(node) || !Pointer.TakesTap(pixel))
            return $"{node.PathInTree} takes no taps at the moment";
        if (pixel.X < 0 || pixel.Y < 0 || pixel.X > Screen.Size.X || pixel.Y > Screen.Size.Y)
            return $"{node.PathInTree} is outside the picture";
        return HitTest.First(pixel).Node switch
        {
            null => $"nothing catches taps on {node.PathInTree}",
            { } front when front == node || front.IsBelow(node) || node.IsBelow(front) => null,
            { } front => $"{node.PathInTree} is covered by {front.PathInTree}",
        };
    }

    /// <summary>Null when the node or the first label below it shows this text.</summary>
    public static string? WhyTextDiffers(string path, string text)
    {
        if (WhyHidden(path) is { } reason)
            return reason;
        var shown = Shown(Find(path)!);
        return shown == text ? null : $"{path} shows \"{shown}\"";
    }

    private static string? Shown(GameObject node)
    {
        if (node.Get<Label>() is { } label)
            return label.Text.Length > 0 ? label.Text : Label.Translate(label.Key);
        foreach (var child in node.Children)
            if (child.ActiveInTree && Shown(child) is { } text)
                return text;
        return null;
    }

    /// <summary>The node and all below it, a line each.</summary>
    public static string Describe(GameObject top)
    {
        var text = new StringBuilder();
        Write(top, 0);
        return text.ToString().TrimEnd();

        void Write(GameObject node, int depth)
        {
            text.Append(' ', depth * 2).Append(node.Name);
            if (!node.Active)
                text.Append(" (off)");
            var place = node.CanvasMiddle;
            var size = node.Size;
            text.Append(
                $"  {place.X + Screen.BaseCanvas.X / 2:0} {Screen.BaseCanvas.Y / 2 - place.Y:0}, {size.X:0} x {size.Y:0}"
            );
            foreach (var component in node.Components)
                text.Append("  ").Append(component.GetType().Name);
            if (node.Get<Label>() is not null)
                text.Append($" \"{Shown(node)}\"");
            text.AppendLine();
            if (node.Active)
                foreach (var child in node.Children)
                    Write(child, depth + 1);
        }
    }
}

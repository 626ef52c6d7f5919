/*
 * Turns an element's placing attributes into anchors, pivot, size, position, scale and rotation of
 * a node. The steps run in a fixed order, whatever the order in the XML, because later ones
 * overwrite or build on earlier ones: size can replace anchors, margin replaces anchors and size
 * and reads the pivot, and at replaces the position from margin. The first bad value ends the run:
 * it changes nothing itself, but steps before it stay applied and later ones are not reached.
 * PrefabReader.Fill logs the returned name and carries on with the node.
 */
using System.Xml.Linq;

namespace Engine.Prefabs;

/// <summary>The attributes that place a node: anchor, pivot, size, margin, at, scale, rotation.</summary>
internal static class Place
{
    /// <summary>Sets what the attributes say; gives the name of the first one that makes no sense.</summary>
    public static string? Apply(GameObject node, XElement element)
    {
        // An absent attribute gives null and skips its step, so a node copied from a piece keeps
        // the piece's value.
        string? Text(string name) => element.Attribute(name)?.Value;

        if (Text("anchor") is { } anchor)
        {
            if (!TryAnchor(anchor, out var min, out var max))
                return "anchor";
            node.AnchorMin = min;
            node.AnchorMax = max;
        }
        if (Text("pivot") is { } pivot)
        {
            // A pivot must be one point: "left" gives (0, 0.5) twice and passes, while "stretch"
            // gives two different corners and fails.
            if (!TryAnchor(pivot, out var point, out var other) || point != other)
                return "pivot";
            node.Pivot = point;
        }
        if (Text("size") is { } size && !TrySize(node, size))
            return "size";
        if (Text("margin") is { } margin)
        {
            if (!Values.TryFour(margin, out var space))
                return "margin";
            node.AnchorMin = Vector2.Zero;
            node.AnchorMax = Vector2.One;
            node.SizeDelta = new Vector2(-space.X - space.Z, -space.Y - space.W);
            // The lower left inset, moved by the pivot's share of the size. With space (10, 20,
            // 30, 40) and pivot (0.5, 0.5), SizeDelta is (-40, -60) and Anchored is (10, 40) +
            // (-20, -30) = (-10, 10).
            node.Anchored = new Vector2(space.X, space.W) + node.Pivot * node.SizeDelta;
        }
        if (Text("at") is { } at)
        {
            if (!Values.TryPair(at, out var point))
                return "at";
            node.Anchored = point;
        }
        if (Text("scale") is { } scale)
        {
            if (!Values.TryPair(scale, out var factor))
                return "scale";
            node.Scale = factor;
        }
        if (Text("rotation") is { } rotation)
        {
            if (!Values.TryNumber(rotation, out var angle))
                return "rotation";
            node.Rotation = angle;
        }
        return null;
    }

    /// <summary>
    /// "top right", "left", "stretch", "top stretch"; two numbers are a point, four are lower left and upper right.
    /// </summary>
    private static bool TryAnchor(string text, out Vector2 min, out Vector2 max)
    {
        // Words move only the axis they name, so "left" ends at (0, 0.5).
        min = new Vector2(0.5f);
        max = new Vector2(0.5f);
        Span<float> numbers = stackalloc float[4];
        var count = Values.Numbers(text, numbers);
        if (count is 2 or 4)
        {
            min = new Vector2(numbers[0], numbers[1]);
            max = count == 2 ? min : new Vector2(numbers[2], numbers[3]);
            return true;
        }
        return TrySides(text, ref min, ref max);
    }

    /// <summary>Moves the anchors from the middle to the sides that the words name.</summary>
    private static bool TrySides(string text, ref Vector2 min, ref Vector2 max)
    {
        var sideways = false;
        var upright = false;
        var stretch = false;
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left":
                    min.X = 0;
                    max.X = 0;
                    sideways = true;
                    break;
                case "right":
                    min.X = 1;
                    max.X = 1;
                    sideways = true;
                    break;
                case "bottom":
                    min.Y = 0;
                    max.Y = 0;
                    upright = true;
                    break;
                case "top":
                    min.Y = 1;
                    max.Y = 1;
                    upright = true;
                    break;
                case "center" or "middle":
                    break;
                case "stretch":
                    stretch = true;
                    break;
                default:
                    return false;
            }
        }
        // Decided after the loop, so word order does not matter. A side keeps its axis and stretch
        // takes the other: "top stretch" gives (0, 1) to (1, 1).
        if (stretch && !sideways)
        {
            min.X = 0;
            max.X = 1;
        }
        if (stretch && !upright)
        {
            min.Y = 0;
            max.Y = 1;
        }
        return true;
    }

    /// <summary>"320 80"; "stretch" fills the parent, "stretch 80" only its width, "320 stretch" only its height.</summary>
    private static bool TrySize(GameObject node, string text)
    {
        var words = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is < 1 or > 2)
            return false;
        // Works on copies, so a bad second word, as in "stretch abc", leaves the node untouched.
        var min = node.AnchorMin;
        var max = node.AnchorMax;
        var size = node.SizeDelta;
        for (var axis = 0; axis < 2; axis++)
        {
            // A single word counts for both axes: "80" means 80 by 80.
            var word = words[Math.Min(axis, words.Length - 1)];
            if (word == "stretch")
            {
                min[axis] = 0;
                max[axis] = 1;
                // With the anchors at both edges, zero means exactly the parent's extent. A number
                // keeps the anchors: after anchor "top", "stretch 80" gives anchors (0, 1) to (1,
                // 1) and SizeDelta (0, 80).
                size[axis] = 0;
            }
            else if (Values.TryNumber(word, out var number))
                size[axis] = number;
            else
                return false;
        }
        node.AnchorMin = min;
        node.AnchorMax = max;
        node.SizeDelta = size;
        return true;
    }
}

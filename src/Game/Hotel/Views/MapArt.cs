using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>Puts things on a map: its places count y downwards, and its layers decide what hides what.</summary>
public static class MapArt
{
    /// <summary>The order of layer 0.</summary>
    public const int Ground = -2000;

    /// <summary>Converts a place on the map to a node's.</summary>
    public static Vector2 Up(Vector2 place) => place with { Y = -place.Y };

    public static GameObject Add(string name, GameObject parent, Vector2 place = default) =>
        new(name, parent) { Size = Vector2.Zero, Position = Up(place) };

    /// <summary>A copy of a tree below <c>UI/</c>.</summary>
    public static GameObject Make(string path, GameObject parent, Vector2 place = default)
    {
        var node = GameObject.Instantiate(Resources.Load<GameObject>($"UI/{path}")!, parent);
        node.Name = path[(path.LastIndexOf('/') + 1)..];
        node.Position = Up(place);
        return node;
    }

    /// <summary>A picture that hangs by the point 0,0 of its drawing.</summary>
    public static Image Picture(string name, GameObject parent, string sprite, Vector2 place = default)
    {
        var image = Add(name, parent, place).Add<Image>();
        Hang(image, sprite);
        return image;
    }

    public static void Hang(Image image, string sprite)
    {
        image.Show(sprite);
        if (image.Sprite is not { } shown)
            return;
        image.Node.Size = shown.Size;
        image.Node.Pivot = new Vector2(-shown.Origin.X / shown.Size.X, 1 + shown.Origin.Y / shown.Size.Y);
    }

    /// <summary>Draws the node, and all below it, in this layer of the map.</summary>
    public static void SetLayer(GameObject node, int layer)
    {
        var canvas = node.GetOrAdd<Canvas>();
        if (canvas.Order != Ground + layer)
            canvas.Order = Ground + layer;
    }

    /// <summary>A share after one more frame on its way to 1, or back to 0. The whole way takes this many seconds.</summary>
    public static float Fade(float share, bool isOn, float dt, float seconds) =>
        Math.Clamp(share + (isOn ? dt : -dt) / seconds, 0, 1);

    /// <summary>Whether a place lies in an area, which is given as left, top, width and height.</summary>
    public static bool Holds(float[] area, Vector2 place) =>
        place.X >= area[0] && place.X < area[0] + area[2] && place.Y > area[1] && place.Y <= area[1] + area[3];

    public static float TopOf(float[] area) => area[1];

    public static Vector2 SizeOf(float[] area) => new(area[2], area[3]);

    public static Vector2 MiddleOf(float[] area) => new(area[0] + area[2] / 2, area[1] + area[3] / 2);
}

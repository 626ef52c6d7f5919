using Engine;
using Engine.UI;

namespace Game.UI;

// The shape of the window, and curved paths.
public static partial class CommonUtils
{
    /// <summary>16:10 and squarer: windows take their "_IPAD" trees.</summary>
    public static bool IsLE_16_10 => Math.Max(Screen.Size.X, Screen.Size.Y) / Math.Min(Screen.Size.X, Screen.Size.Y) <= 1.605f;

    /// <summary>Gives a window's backdrop the look of the map on which the player is. The hotel sets it.</summary>
    public static Action<GameObject> DressBackdrop { get; set; } = static _ => { };

    /// <summary>
    /// A point on an arc that rises by the height over the straight line at half time. At the start <paramref name="t"/> is 0, at
    /// the end 1.
    /// </summary>
    public static Vector2 Parabola(Vector2 start, Vector2 end, float height, float t) =>
        Vector2.Lerp(start, end, Math.Clamp(t, 0, 1)) + new Vector2(0, 4 * height * t * (1 - t));

    /// <summary>The direction to the right of a way.</summary>
    public static Vector2 RightOf(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(new Vector2(way.Y, -way.X));

    /// <summary>
    /// Shows this many copies of a list's first child, which itself stays hidden, and has each filled with the data of its
    /// number.
    /// </summary>
    public static void FillList(GameObject list, int count, Action<int, GameObject> fill)
    {
        var template = list.Children[0];
        template.Active = false;
        for (var i = list.Children.Count - 1; i > 0; i--)
            list.Children[i].Destroy();
        for (var i = 0; i < count; i++)
        {
            var copy = GameObject.Instantiate(template, list);
            copy.Active = true;
            fill(i, copy);
        }
    }

    /// <summary>
    /// Centres a picture and the text beside it together in their parent. For two nodes with fixed paths, which cannot be in a
    /// piece IconText.
    /// </summary>
    public static void CentrePair(GameObject picture, Label text, float gap = 12)
    {
        var left = picture.Size.X;
        var right = text.Measure().X;
        var start = -(left + gap + right) / 2;
        picture.Position = picture.Position with { X = start + left / 2 };
        text.Node.Position = text.Node.Position with { X = start + left + gap + right / 2 };
    }
}

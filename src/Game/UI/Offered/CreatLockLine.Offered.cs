using Engine;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CreatLockLine
{
    /// <summary>
    /// Draws the line between two places on the canvas: the marker at the end, dots from there on, none on the start.
    /// </summary>
    public void CreatLine(Vector2 startPos, Vector2 endPos)
    {
        var start = Node.FromCanvas(startPos);
        var end = Node.FromCanvas(endPos);
        var way = start - end;
        var count = Math.Max((int)MathF.Ceiling(way.Length() / BulletSize) - 1, 0);
        while (dots.Count < count)
            dots.Add(GameObject.Instantiate(bullet, Node));
        target.Active = true;
        target.Position = end;
        for (var i = 0; i < dots.Count; i++)
        {
            dots[i].Active = i < count;
            if (i < count)
                dots[i].Position = end + Vector2.Normalize(way) * ((i + 1) * BulletSize);
        }
    }
}

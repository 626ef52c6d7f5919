using Engine;

namespace Game.UI;

/// <summary>A dotted line to a marked place. Its node has the marker "LockTarget" and the dot "LockBullet".</summary>
public sealed class CreatLockLine : Component
{
    private readonly List<GameObject> dots = [];
    private GameObject bullet = null!;
    private GameObject target = null!;

    /// <summary>Distance between two dots, in the node's own units.</summary>
    public float BulletSize { get; set; } = 32;

    protected override void Awake()
    {
        bullet = Node.Find("LockBullet")!;
        target = Node.Find("LockTarget")!;
        HideLine();
    }

    public void HideLine()
    {
        bullet.Active = target.Active = false;
        foreach (var dot in dots)
            dot.Active = false;
    }

    public void DestoryBullet()
    {
        dots.ForEach(static dot => dot.Destroy());
        dots.Clear();
    }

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

using Engine;

namespace Game.UI;

/// <summary>A dotted line to a marked place. Its node has the marker "LockTarget" and the dot "LockBullet".</summary>
public sealed partial class CreatLockLine : Component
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
}

using Engine;
using Game.Cards.Level;
using Game.UI;

namespace Game.Debug;

/// <summary>Ropes without a level: one as between two cards, and a free one on the pointer.</summary>
public sealed class TestRope : Component
{
    private const string Tree = "Debug/TestRope";

    /// <summary>Shows them over everything, or takes them away.</summary>
    public static void Switch()
    {
        if (UIRoot.Instance.EffectRoot.GetBelow<TestRope>().FirstOrDefault() is { } shown)
            shown.Node.Destroy();
        else
            GameObject.Instantiate(Resources.Load<GameObject>(Tree)!, UIRoot.Instance.EffectRoot).Add<TestRope>();
    }

    protected override void Awake()
    {
        RopeBridge.Create(Node.Find("StartPoint")!, Node.Find("EndPoint")!, Node).SetOpenBackBounce();
        Node.Find("Free")!.Add<Rope>();
    }
}

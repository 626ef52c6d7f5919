using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config.General;

namespace Game.Guide;

/// <summary>The pelican and what he says.</summary>
public class GameGuideNpcSay : GuidePiece
{
    private const float Tail = 38;
    private const float Talks = 1.8f;

    private GameObject textGroup = null!;
    private GameObject arrow = null!;
    private GameObject head = null!;
    private Tween? later;

    /// <summary>Speaker and bubble, at their full size.</summary>
    public GuideBox Box => head.Active ? BoxOf(textGroup).With(BoxOf(head)) : BoxOf(textGroup);

    /// <summary>False when a figure in the window behind speaks.</summary>
    public bool HasHead => head.Active;

    protected override string CloseState => "GuideNpc_disappear";

    protected Character Pelican { get; private set; } = null!;

    public void NpcSay(GameObject target, GuideConfig row, string? words = null)
    {
        Node.Position = row.IsNpcScreenAligne ? Vector2.Zero : Local(GuideBox.Of(target).Middle);
        head.Active = row.IsUseNpcHead;
        head.Position = Pair(row.NpcHeadPos);
        Pelican.Mirrored = row.IsUseHeadTurn;
        textGroup.Position = Pair(row.NpcTextPos);
        textGroup.Find<Label>("Text")!.Key = words ?? row.NpcTextContent;
        PointTail(Turn(row.NpcTextArrowRotation), Pair(row.NpcTextArrowPos));
        if (!Node.Active)
            Show();
    }

    public override void Show()
    {
        later?.Kill();
        base.Show();
        Pelican.Play("talk");
        later = Tweens.Delay(Talks, () => Pelican.Play("idle"), Node);
    }

    public void HideAnim()
    {
        PlayCloseAnimation();
        later?.Kill();
        later = Tweens.Delay(0.3f, Hide, Node).SetReal();
    }

    /// <summary>Keeps the pelican at one motion for as long as his words are shown.</summary>
    protected void Pose(string clip)
    {
        later?.Kill();
        Pelican.Play(clip);
    }

    protected override void Awake()
    {
        textGroup = Node.Find("TextGroup")!;
        arrow = Node.Find("TextGroup/Arrow")!;
        head = Node.Find("characterGroup/characterImage1")!;
        Pelican = head.Find<Character>("Figure")!;
    }

    private GuideBox BoxOf(GameObject part) => GuideBox.About(Node.CanvasPosition + part.Position, part.Size);

    // The tail is part of the bubble's picture, which turns with it: 0 is down, -90 to the left.
    private void PointTail(int degrees, Vector2 offset)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var body = Math.Abs(sin) > 0.5f ? new Vector2(textGroup.Size.Y, textGroup.Size.X) : textGroup.Size;
        arrow.Rotation = degrees;
        arrow.Size = body + new Vector2(0, Tail);
        arrow.Position = offset + new Vector2(sin, -cos) * Tail / 2;
    }
}

using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Config.General;

namespace Game.Guide;

/// <summary>The pelican and what he says.</summary>
public sealed class GameGuideNpcSay : GuidePiece
{
    private const float Tail = 38, Talks = 1.8f;

    private GameObject textGroup = null!, arrow = null!, head = null!;
    private Character pelican = null!;
    private Tween? later;

    /// <summary>Speaker and bubble, at their full size.</summary>
    public GuideBox Box => head.Active ? BoxOf(textGroup).With(BoxOf(head)) : BoxOf(textGroup);

    protected override string CloseState => "GuideNpc_disappear";

    private Image Picture => Node.Find<Image>("characterGroup/characterImage3")!;

    public void NpcSay(GameObject target, GuideConfig row, string? words = null)
    {
        Node.Position = row.IsNpcScreenAligne ? Vector2.Zero : Local(GuideBox.Of(target).Middle);
        (head.Active, head.Position, pelican.Mirrored) = (row.IsUseNpcHead, Pair(row.NpcHeadPos), row.IsUseHeadTurn);
        textGroup.Position = Pair(row.NpcTextPos);
        textGroup.Find<Label>("Text")!.Key = words ?? row.NpcTextContent;
        PointTail(row.NpcTextArrowRotation.ElementAtOrDefault(2), Pair(row.NpcTextArrowPos));
        if (!Node.Active) Show();
    }

    /// <summary>For the hotel's lessons: he stands left of his words (0), right of them (1), or is not seen.</summary>
    public void NpcSay(string key, Vector2 canvasPoint, int whoSay, float scale, string npcAnimaName)
    {
        Hide();
        var isRight = whoSay == 1;
        NpcSay(Node, new GuideConfig
        {
            IsNpcScreenAligne = true,
            IsUseNpcHead = whoSay is 0 or 1,
            IsUseHeadTurn = isRight,
            NpcHeadPos = [isRight ? 400 : -232, 0],
            NpcTextPos = [84, 14],
            NpcTextArrowRotation = [0, 0, isRight ? 90 : -90],
        }, key);
        (Node.Position, Node.Scale, Picture.Node.Active) = (canvasPoint, new Vector2(scale), false);
        if (pelican.Has(npcAnimaName)) pelican.Play(npcAnimaName);
    }

    /// <summary>The same with an event's picture in his place.</summary>
    public void ActivityNpcSay(string key, Vector2 canvasPoint, Sprite? npcSprite, float scale)
    {
        NpcSay(key, canvasPoint, whoSay: -1, scale, "");
        (Picture.Sprite, Picture.Node.Active) = (npcSprite, true);
    }

    public override void Show()
    {
        later?.Kill();
        base.Show();
        pelican.Play("talk");
        later = Tweens.Delay(Talks, () => pelican.Play("idle"), Node);
    }

    public void HideAnim()
    {
        PlayCloseAnimation();
        later?.Kill();
        later = Tweens.Delay(0.3f, Hide, Node).SetReal();
    }

    protected override void Awake()
    {
        (textGroup, arrow, head) = (Node.Find("TextGroup")!, Node.Find("TextGroup/Arrow")!, Node.Find("characterGroup/characterImage1")!);
        pelican = head.Find<Character>("Figure")!;
    }

    private GuideBox BoxOf(GameObject part) => GuideBox.About(Node.CanvasPosition + part.Position, part.Size);

    // The tail is part of the bubble's picture, which turns with it: 0 is down, -90 to the left.
    private void PointTail(int degrees, Vector2 offset)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var body = Math.Abs(sin) > 0.5f ? new Vector2(textGroup.Size.Y, textGroup.Size.X) : textGroup.Size;
        (arrow.Rotation, arrow.Size) = (degrees, body + new Vector2(0, Tail));
        arrow.Position = offset + new Vector2(sin, -cos) * Tail / 2;
    }
}

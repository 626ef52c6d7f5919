using Engine;
using Game.Guide;

namespace Game.Hotel;

/// <summary>The plate in the corner that says why the level stands still.</summary>
public sealed class HotelGuideTip : GameGuideTip
{
    private const float Edge = 14;

    private static readonly Vector2 Size = new(320, 52);

    public static GuideBox Box => GuideBox.About((Size - Screen.Canvas) / 2 + new Vector2(Edge), Size);

    public override void Show()
    {
        Node.Size = Size;
        SetTipsToLocalPos(Box.Middle, Vector2.Zero, "UI_in_tutorial");
        base.Show();
    }

    protected override void Update(float dt) => Node.Position = Box.Middle;
}

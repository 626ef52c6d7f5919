using Engine.Drawing;
using Engine.UI;
using Game.Config.General;
using Game.Guide;

namespace Game.Hotel;

/// <summary>The pelican of the hotel's lessons, whose table rows name only a place and a side.</summary>
public sealed class HotelGuideNpcSay : GameGuideNpcSay
{
    private Image Picture => Node.Find<Image>("characterGroup/characterImage3")!;

    /// <summary>Appears anew, also while it disappears.</summary>
    public override void Show()
    {
        Hide();
        base.Show();
    }

    /// <summary>The speaker is left of his words (0), right of them (1), or hidden.</summary>
    public void NpcSay(string key, Vector2 canvasPoint, int whoSay, float scale, string npcAnimaName)
    {
        Hide();
        var isRight = whoSay == 1;
        NpcSay(
            Node,
            new GuideConfig
            {
                IsNpcScreenAligne = true,
                IsUseNpcHead = whoSay is 0 or 1,
                IsUseHeadTurn = isRight,
                NpcHeadPos = [isRight ? 400 : -232, 0],
                NpcTextPos = [84, 14],
                NpcTextArrowRotation = [0, 0, isRight ? 90 : -90],
            },
            key
        );
        Node.Position = canvasPoint;
        Node.Scale = new Vector2(scale);
        Picture.Node.Active = false;
        if (Pelican.Has(npcAnimaName))
            Pose(npcAnimaName);
    }

    /// <summary>The same with an event's picture in his place, as large as it was drawn.</summary>
    public void ActivityNpcSay(string key, Vector2 canvasPoint, Sprite? npcSprite, float scale)
    {
        NpcSay(key, canvasPoint, whoSay: -1, scale, "");
        Picture.Sprite = npcSprite;
        Picture.SetNativeSize();
        Picture.Node.Active = true;
    }
}

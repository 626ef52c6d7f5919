using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;

namespace Game.LevelMap;

/// <summary>A booth with a slot machine. It opens once, for the win of its level.</summary>
public sealed class MapBooth : Component
{
    public Tween Open()
    {
        AudioManager.Instance.PlaySound("Solitair_MapSlotsOpen");
        Get<Image>()!.Show("level-map/booth");
        return Node.PunchScale(0.2f, 0.9f);
    }

    public void Close() => Get<Image>()!.Show("level-map/booth-closed");
}

using Engine.Drawing;
using Engine.UI;

namespace Game.Frame;

public sealed partial class UserData
{
    /// <summary>The size of a picture.</summary>
    public enum ResourceSubType
    {
        Small,
        Big,
        FlyImage,
    }

    /// <summary>There is one picture for all sizes.</summary>
    public Sprite? GetResourceIcon(int resourceId, ResourceSubType subType) => GetResourceIcon(resourceId);

    /// <summary>An amount as rewards show it: endless energy counts in hours or minutes.</summary>
    public string ParseRewardNumText(int resourceId, int num) =>
        resourceId switch
        {
            ResourceId.infinity_energy or ResourceId.fsinfinity_energy when num % 3600 == 0 => num / 3600
                + Label.Translate("UI_common_time_h"),
            ResourceId.infinity_energy or ResourceId.fsinfinity_energy => num / 60 + Label.Translate("UI_common_time_m"),
            _ => num.ToString(System.Globalization.CultureInfo.InvariantCulture),
        };

    /// <summary>Only unlimited energy needs the reason: setting it lengthens it, which the hotel's statistics hear.</summary>
    public void SetRes(int resourceId, int count, HotelChangeReason? reason)
    {
        if (resourceId == ResourceId.infinity_energy)
            AddRes(resourceId, count, reason);
        else
            SetRes(resourceId, count);
    }

    public void AddRes(ItemData item, HotelChangeReason? reason = null) => AddRes(item.id, item.count, reason);

    public void AddRes(IEnumerable<ItemData> items, HotelChangeReason? reason = null)
    {
        foreach (var item in items)
            AddRes(item, reason);
    }

    public string GetResourceDesc(int resourceId) => Label.Translate($"UI_boost_desc_{resourceId}");
}

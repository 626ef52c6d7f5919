using Game.Config.Hotel;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelReputationModel
{
    /// <summary>After <see cref="TryUpdateLv"/>, with its answer. The callback gets the new level's row, or null.</summary>
    public void OnUpdateExp(int mapId, bool updateLv, Action<HotelReputation?>? onAnimaEnd)
    {
        var row = updateLv ? PayLevel(mapId) : null;
        onAnimaEnd?.Invoke(row);
    }
}

using Engine.Drawing;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelLevelCollection
{
    public List<Guest> CurrentSpecialGuests => CurrentGuestList.FindAll(static guest => guest.IsSpecialGuest);

    public IReadOnlyList<Guest> GetSpecialServiceGuestList(int toolId) => specialServiceLists.GetValueOrDefault(toolId) ?? [];

    public Sprite? GetMainObjectiveSprite() => HotelUtils.GetMainObjectiveSprite(CompleteCondition);
}

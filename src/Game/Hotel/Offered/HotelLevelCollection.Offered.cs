using System.Diagnostics;
using Engine.Drawing;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelLevelCollection
{
    /// <summary>Each reading takes a number.</summary>
    // Hidden from the debugger, which would use a number up by reading.
    [DebuggerBrowsable(DebuggerBrowsableState.Never)]
    public int UseNewGuestId => TakeGuestId();

    public List<Guest> CurrentSpecialGuests => CurrentGuestList.FindAll(static guest => guest.IsSpecialGuest);

    public IReadOnlyList<Guest> GetSpecialServiceGuestList(int toolId) => specialServiceLists.GetValueOrDefault(toolId) ?? [];

    public Sprite? GetMainObjectiveSprite() => HotelUtils.GetMainObjectiveSprite(CompleteCondition);
}

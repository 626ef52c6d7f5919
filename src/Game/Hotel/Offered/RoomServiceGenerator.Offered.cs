namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RoomServiceGenerator
{
    public bool IsSearching => phase == Phase.Searching;

    public IReadOnlyList<RoomServiceGeneratorItem> RoomServiceGeneratorItems => batches;
}

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelFloor
{
    public StageComponent? Stage => Last<StageComponent>();

    public void ResetPatience() => AllGuestsInMap.ForEach(static guest => guest.ResetTime());
}

/*
 * Finds the floor's last stage, null without one, and restarts its guests' time.
 */
namespace Game.Hotel;

public sealed partial class HotelFloor
{
    public StageComponent? Stage => Last<StageComponent>();

    public void ResetPatience() => AllGuestsInMap.ForEach(static guest => guest.ResetTime());
}

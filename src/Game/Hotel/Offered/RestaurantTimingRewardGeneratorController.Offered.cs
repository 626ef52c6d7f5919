using Game.Frame;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RestaurantTimingRewardGeneratorController
{
    public void UpdateByEvent(BaseEvent message)
    {
        if (message.Optional<int?>(1) is { } index)
            UpdateProgress(index);
    }
}

using Game.Config;

namespace Game.Events.Slot;

public sealed partial class ActivityUISlotPanel
{
    public Vector2 GetFlyItemDestPos(CardItemType type) => CounterOf(CardPassItemModle.ItemTypeToItemId(type)).CanvasPosition;

    /// <summary>Switches the spins by themselves on or off; <see cref="ShowRunningAuto"/> shows it.</summary>
    public void MarkRunningAuto(bool auto) => runningAuto = auto;
}

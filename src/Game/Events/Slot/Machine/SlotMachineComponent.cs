/*
 * Builds a row of reels under one node and turns them to given symbols. Create adds the component
 * once and Init fills the list of reels; ShiftTo then walks that list in a routine, handing each
 * reel its symbol and callback, while the turning itself is left to SlotMachineWheel.
 */
using System.Collections;
using Engine;

namespace Game.Events.Slot;

/// <summary>A row of reels, one on each child of its node. They start and stop one after another.</summary>
public sealed class SlotMachineComponent : Component
{
    public const float BetweenWheels = 0.5f;

    private readonly List<SlotMachineWheel> wheels = [];
    private Routine? starting;

    public IReadOnlyList<SlotMachineWheel> Wheels => wheels;

    /// <summary>Adds the machine to a node; an existing one stays as it is.</summary>
    public static SlotMachineComponent? Create(
        GameObject? go,
        int viewCountEachWheel,
        List<int>? itemCountList,
        SlotMachineWheel.ItemSetter? itemSetter,
        Func<int, SlotMachineWheel?>? wheelSetter = null
    )
    {
        if (!go)
            return null;
        // The other arguments are ignored here, because a second Init would append more reels for
        // the same nodes.
        if (go.Get<SlotMachineComponent>() is { } made)
            return made;
        var machine = go.Add<SlotMachineComponent>();
        machine.Init(viewCountEachWheel, itemCountList, itemSetter, wheelSetter);
        return machine;
    }

    public void Init(
        int viewCountEachWheel,
        List<int>? itemCountList,
        SlotMachineWheel.ItemSetter? itemSetter,
        Func<int, SlotMachineWheel?>? wheelGetter
    )
    {
        if (itemCountList is not { Count: > 0 })
            Log.Error("A slot machine needs a reel");
        wheelGetter ??= DefaultWheelGetter;
        foreach (var (index, count) in (itemCountList ?? []).Index())
        {
            if (wheelGetter(index) is not { } wheel)
                continue;
            wheels.Add(wheel);
            wheel.Init(index, viewCountEachWheel, count, itemSetter);
        }
    }

    /// <summary>
    /// Past the last child the first one is copied; without any child the result is null, and Init
    /// leaves that reel out.
    /// </summary>
    public SlotMachineWheel? DefaultWheelGetter(int index) =>
        SlotMachineWheel.ChildOrCopy(Node, index) is { } reel ? new(reel, null) : null;

    /// <summary>Turns each reel to its symbol.</summary>
    public void ShiftTo(List<int> idxList, Action? onEachEnd, Action? onFinished)
    {
        if (idxList.Count < wheels.Count)
        {
            Log.Error($"{idxList.Count} symbols are too few for {wheels.Count} reels");
            return;
        }
        // Stops only the starts still to come; a reel already turning is replaced by its own
        // ShiftTo, without its old callback.
        starting?.Stop();
        starting = StartRoutine(Shift());

        IEnumerator Shift()
        {
            foreach (var (index, wheel) in wheels.Index())
            {
                // With three reels the starts are at 0, 0.5 and 1 s and a turn takes 1.8 s, so the
                // last ends near 2.8 s and calls onEachEnd, then onFinished.
                wheel.ShiftTo(idxList[index], index < wheels.Count - 1 ? onEachEnd : onEachEnd + onFinished);
                yield return Wait.Seconds(BetweenWheels);
            }
        }
    }
}

/*
 * Keeps one set of rules for adding and spending, used by two instances that differ only in name,
 * storage access and events. Add and Cost check the number, write the new count, queue the events
 * and then report to the statistics. Plug registers both currencies by resource id; there, adding
 * and spending go through StarModel and MagicWandModel, while plain reads and writes go straight
 * to the save.
 */
using Game.Frame;
using Sdk.Storage;

namespace Game.Wallet;

/// <summary>Rules that stars and magic wands share. The save keeps the numbers.</summary>
internal sealed class HomeCurrency
{
    private readonly string name;
    /// <summary>
    /// Name of a further event that Add queues with the amount; empty for wands, which then send
    /// none.
    /// </summary>
    private readonly string gained;
    private readonly Func<int> read;
    private readonly Action<int> write;
    /// <summary>
    /// Builds the counters' event from the new count and the signed change, in that order.
    /// </summary>
    private readonly Func<int, int, BaseEvent> changed;

    private HomeCurrency(string name, Func<int> read, Action<int> write, Func<int, int, BaseEvent> changed, string gained = "")
    {
        this.name = name;
        this.read = read;
        this.write = write;
        this.changed = changed;
        this.gained = gained;
    }

    public static HomeCurrency Stars { get; } =
        new(
            "Star",
            static () => Hotel.StarData.GetValue(),
            static count => Hotel.StarData.SetValue(count),
            static (current, change) => new StarChangedEvent(current, change),
            gained: EventEnum.AddStar
        );

    public static HomeCurrency MagicWands { get; } =
        new(
            "MagicWand",
            static () => Hotel.MagicWandData.GetValue(),
            static count => Hotel.MagicWandData.SetValue(count),
            static (current, change) => new MagicWandChangedEvent(current, change)
        );

    /// <summary>The amount; never less than 0.</summary>
    public int Count
    {
        get => read();
        set => write(value);
    }

    /// <summary>
    /// Fetched at each read and write, so the static instances hold no storage object themselves.
    /// </summary>
    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>Lets the rest of the game ask for them by resource id.</summary>
    /// <param name="moreStars">Opens what the plus beside the stars leads to.</param>
    public static void Plug(Sockets game, Action moreStars)
    {
        // A write through the keeper skips Add and Cost, so this class queues no event and reports
        // nothing for it.
        game.Keep(
            ResourceId.Star,
            new ResourceKeeper(Stars.read, Stars.write)
            {
                Add = static (num, why, tells) => StarModel.Instance.AddStar(num, why, tells),
                Spend = static (num, why, _) => StarModel.Instance.CostStar(num, why),
                More = moreStars,
            }
        );
        game.Keep(
            ResourceId.MagicWand,
            new ResourceKeeper(MagicWands.read, MagicWands.write)
            {
                Add = static (num, why, tells) => MagicWandModel.Instance.AddMagicWand(num, why, tells),
                Spend = static (num, why, _) => MagicWandModel.Instance.CostMagicWand(num, why),
            }
        );
    }

    /// <summary>Adds stars or wands; a sum too large for the counter stops at its largest value.</summary>
    public bool Add(int num, HotelChangeReason? args, bool disEvent)
    {
        if (num < 1)
            return false;
        // Added as long, since int would wrap to a negative count: 2,147,483,640 + 10 is stored as
        // 2,147,483,647.
        Count = (int)Math.Min((long)Count + num, int.MaxValue);
        if (disEvent)
            TellCounters(Count, num);
        // Not bound to disEvent: a silent gain of stars still queues this one.
        if (gained.Length > 0)
            EventDispatcher.Queue(gained, num);
        Tell(num, args);
        return true;
    }

    public bool Cost(int num, HotelChangeReason? args, bool disEvent)
    {
        // All or nothing: with 3 in hand a price of 5 changes nothing, and a price of 0 is refused
        // too.
        if (num < 1 || Count < num)
            return false;
        Count -= num;
        if (disEvent)
            TellCounters(Count, -num);
        Tell(-num, args);
        return true;
    }

    /// <summary>Lets the counters on screen show a change.</summary>
    public void TellCounters(int current, int change) => EventDispatcher.Queue(changed(current, change));

    /// <summary>
    /// Call it after the write, because Count is read here: spending 2 of 5 reports -2 and 3.
    /// </summary>
    private void Tell(int change, HotelChangeReason? args) => HotelBI.Instance.SendItemChangeEvent(name, change, Count, args);
}

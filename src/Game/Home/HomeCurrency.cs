using Game.App;
using Sdk.Storage;

namespace Game.Home;

/// <summary>Stars and magic wands: won in levels, spent on the hotel.</summary>
public sealed class HomeCurrency
{
    private readonly Func<int> read;
    private readonly Action<int> write;
    private readonly Func<int, int, BaseEvent> changed;
    private readonly string gained;

    private HomeCurrency(Func<int> read, Action<int> write, Func<int, int, BaseEvent> changed, string gained = "") =>
        (this.read, this.write, this.changed, this.gained) = (read, write, changed, gained);

    public static HomeCurrency Stars { get; } = new(static () => Hotel.StarData.GetValue(), static count => Hotel.StarData.SetValue(count),
        static (current, change) => new StarChangedEvent(current, change), gained: "AddStar");

    public static HomeCurrency MagicWands { get; } = new(static () => Hotel.MagicWandData.GetValue(), static count => Hotel.MagicWandData.SetValue(count),
        static (current, change) => new MagicWandChangedEvent(current, change));

    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>Lets the rest of the game ask for them by resource id.</summary>
    public static void Init()
    {
        UserData.Instance.Keep(ResourceId.Star, Stars.Keeper());
        UserData.Instance.Keep(ResourceId.MagicWand, MagicWands.Keeper());
    }

    /// <summary>Adds what is more than nothing; what would be too much to count stays at the most.</summary>
    public bool Add(int num)
    {
        if (num < 1) return false;
        write((int)Math.Min((long)read() + num, int.MaxValue));
        EventDispatcher.Instance.DispatchEvent(changed(read(), num));
        if (gained.Length > 0) CommonEvent.DispatchEvent(gained, num);
        return true;
    }

    /// <summary>Takes all or nothing.</summary>
    public bool Cost(int num)
    {
        if (num < 1 || read() < num) return false;
        write(read() - num);
        EventDispatcher.Instance.DispatchEvent(changed(read(), -num));
        return true;
    }

    private ResourceKeeper Keeper() => new(read, write) { Add = num => Add(num), Spend = num => Cost(num) };
}

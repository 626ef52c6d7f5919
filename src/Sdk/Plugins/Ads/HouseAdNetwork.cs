using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Adverts without a network: the game shows one of its own pictures, which earns nothing.</summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    public const string Service = "adverts";

    /// <summary>In milliseconds.</summary>
    private const int LoadTime = 300;

    // By the unit's id; one that is missing has to be loaded.
    private readonly Dictionary<string, State> units = [];

    public enum Trouble
    {
        None,
        NothingLoads,
        NothingShows,
    }

    private enum State
    {
        Loading,
        Loaded,
    }

    public event Action<string, AdNotice>? Noticed;

    public event Action<AdRevenue>? RevenuePaid;

    /// <summary>Shows the advert in the game, and calls back once with whether the player saw it for its whole time.</summary>
    public Action<AD_Type, Action<bool>>? Screen { get; set; }

    /// <summary>Shows the game's banner and rectangle.</summary>
    public Action<AdPanel>? Panels { get; set; }

    /// <summary>The failure that a developer has chosen to try out.</summary>
    public Trouble Failure
    {
        get;
        set
        {
            field = value;
            if (value != Trouble.NothingLoads)
                return;
            // What is loaded already must fail too: it is dropped and loaded again.
            foreach (var unit in units.Keys.Where(IsReady).ToList())
            {
                units.Remove(unit);
                Load(unit);
            }
        }
    }

    public bool IsMuted { get; set; }

    public void Start(string key, Action started) => MainThread.Post(started);

    public void Load(string unit)
    {
        if (!units.TryAdd(unit, State.Loading))
            return;
        DelayActionManager.Instance.DebounceInMainThread($"{Service} {unit}", LoadTime, () =>
        {
            if (Failure == Trouble.NothingLoads)
                units.Remove(unit);
            else
                units[unit] = State.Loaded;
            Noticed?.Invoke(unit, IsReady(unit) ? AdNotice.Loaded : AdNotice.LoadFailed);
        });
    }

    public bool IsReady(string unit) => units.TryGetValue(unit, out var state) && state == State.Loaded;

    public void Show(string unit, AD_Type type, string placement)
    {
        var isLoaded = IsReady(unit);
        if (isLoaded)
            units.Remove(unit);
        if (!isLoaded || Failure == Trouble.NothingShows || Screen is null)
        {
            Noticed?.Invoke(unit, AdNotice.DisplayFailed);
            return;
        }
        Screen(type, toItsEnd =>
        {
            if (toItsEnd && type == AD_Type.RewardVideo)
                Noticed?.Invoke(unit, AdNotice.Rewarded);
            Noticed?.Invoke(unit, AdNotice.Hidden);
        });
        Noticed?.Invoke(unit, AdNotice.Displayed);
        RevenuePaid?.Invoke(new(0, "house", unit, placement, type.ToString()));
    }

    public void Place(string unit, AdPanel panel) => Panels?.Invoke(panel);

    public void Tell(string order, string details) => PlatformRecorder.Instance.Record(Service, order, details);
}

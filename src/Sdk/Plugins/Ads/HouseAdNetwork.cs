using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Adverts without a network: the game shows one of its own pictures, which earns nothing.</summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    public const string Service = "adverts";

    /// <summary>In milliseconds.</summary>
    private const int LoadTime = 300;

    private readonly Dictionary<string, HouseAd> units = [];

    public enum Trouble
    {
        None,
        NothingLoads,
        NothingShows,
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
            foreach (var unit in units.Values.Where(static unit => unit.IsReady()))
            {
                unit.Dispose();
                unit.Cache();
            }
        }
    }

    public bool IsMuted { get; set; }

    public void Start(string key, Action started) => MainThread.Post(started);

    public void Load(string unit) => UnitOf(unit).Cache();

    public bool IsReady(string unit) => UnitOf(unit).IsReady();

    public void Show(string unit, AD_Type type, string placement)
    {
        var isLoaded = IsReady(unit);
        UnitOf(unit).Play();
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

    private HouseAd UnitOf(string id)
    {
        if (!units.TryGetValue(id, out var unit))
        {
            unit = new(this, id);
            units[id] = unit;
        }
        return unit;
    }

    private sealed class HouseAd(HouseAdNetwork network, string id) : AdUnit
    {
        public override string GetPlacement() => id;

        public override bool IsReady() => m_Progress == AdUnitProgress.Loaded;

        public override void Cache()
        {
            if (m_Progress is AdUnitProgress.Loading or AdUnitProgress.Loaded)
                return;
            m_Progress = AdUnitProgress.Loading;
            disposed = false;
            DelayActionManager.Instance.DebounceInMainThread($"{Service} {id}", LoadTime, () =>
            {
                m_Progress = network.Failure == Trouble.NothingLoads ? AdUnitProgress.Inited : AdUnitProgress.Loaded;
                network.Noticed?.Invoke(GetPlacement(), IsReady() ? AdNotice.Loaded : AdNotice.LoadFailed);
            });
        }

        public override void Play()
        {
            if (IsReady())
                m_Progress = AdUnitProgress.Watching;
        }

        public override void Dispose()
        {
            m_Progress = AdUnitProgress.Inited;
            disposed = true;
        }
    }
}

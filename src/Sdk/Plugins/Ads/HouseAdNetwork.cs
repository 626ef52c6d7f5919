using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>Adverts without a network: the game shows a picture of its own, which earns nothing.</summary>
public sealed class HouseAdNetwork : IAdNetwork
{
    public const string Service = "adverts";

    /// <summary>Milliseconds.</summary>
    private const int LoadTime = 300;

    private readonly HashSet<string> loading = [], loaded = [];

    public enum Trouble { None, NothingLoads, NothingShows }

    public event Action<string, AdNotice>? Noticed;

    public event Action<AdRevenue>? RevenuePaid;

    /// <summary>The game's screen. It answers once: whether the picture was seen for its whole time.</summary>
    public Action<AD_Type, Action<bool>>? Screen { get; set; }

    /// <summary>For developers.</summary>
    public Trouble Failure
    {
        get;
        set
        {
            if ((field = value) != Trouble.NothingLoads) return;
            foreach (var unit in loaded.ToArray())
            {
                loaded.Remove(unit);
                Load(unit);
            }
        }
    }

    public bool IsMuted { get; set; }

    public void Start(string key, Action started) => MainThread.Post(started);

    public void Load(string unit)
    {
        if (loaded.Contains(unit) || !loading.Add(unit)) return;
        DelayActionManager.Instance.DebounceInMainThread($"{Service} {unit}", LoadTime, () =>
        {
            loading.Remove(unit);
            Noticed?.Invoke(unit, Failure != Trouble.NothingLoads && loaded.Add(unit) ? AdNotice.Loaded : AdNotice.LoadFailed);
        });
    }

    public bool IsReady(string unit) => loaded.Contains(unit);

    public void Show(string unit, AD_Type type, string placement)
    {
        if (!loaded.Remove(unit) || Failure == Trouble.NothingShows || Screen is null)
        {
            Noticed?.Invoke(unit, AdNotice.DisplayFailed);
            return;
        }
        Screen(type, toItsEnd =>
        {
            if (toItsEnd && type == AD_Type.RewardVideo) Noticed?.Invoke(unit, AdNotice.Rewarded);
            Noticed?.Invoke(unit, AdNotice.Hidden);
        });
        Noticed?.Invoke(unit, AdNotice.Displayed);
        RevenuePaid?.Invoke(new(0, "house", unit, placement, type.ToString()));
    }

    public void Tell(string order, string details) => PlatformRecorder.Instance.Record(Service, order, details);
}

using System.Collections.Concurrent;
using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Loads and shows adverts through all providers. Their reports are handled in the frame, and every play is answered exactly
/// once.
/// </summary>
public sealed partial class AdsManager : Singletion<AdsManager>
{
    private readonly ConcurrentQueue<Action> reports = new();
    private readonly Dictionary<string, IAdsProvider> providers = [];
    private readonly Shelf videos = new(AD_Type.RewardVideo);
    private readonly Shelf interstitials = new(AD_Type.Interstitial);

    public AdsManager() => TimerManager.Instance.AddDelegate(_ => Drain());

    public int RewardBufferCount => videos.Ready.Count;

    public int InterstitialBufferCount => interstitials.Ready.Count;

    public string RewardVideoStatus => videos.Status;

    public string InterstitialStatus => interstitials.Status;

    private static AdsEventDispatcher Hub => SDK.GetInstance().m_AdsDispather;

    private IAdsProvider? Main => providers.GetValueOrDefault(Constants.MAX);

    /// <param name="isLowPowerDevice">Changes nothing: a weak device gets the same adverts.</param>
    public void Initialize(bool isLowPowerDevice)
    {
        Hub.onAdsLoadFinish += OnAdsLoadFinish;
        Hub.onAdsPlayFinish += OnAdsPlayFinish;
        Hub.onAdsWatched += OnAdsWatched;
        // For providers that report clicks and views through the hub. MaxPlugin logs its own.
        Hub.onAdsClick += unit => reports.Enqueue(() => SDK.GetInstance().LogAdEvent(unit.m_Type, AD_Event_Type.Click));
        Hub.onAdsImpression += unit => reports.Enqueue(() => SDK.GetInstance().LogAdEvent(unit.m_Type, AD_Event_Type.Impression));
        // Its first use keeps the networks' weights on this computer.
        _ = AdConfig.Instance;
        Register(Constants.MAX, new MaxPlugin(SDK.GetInstance().AdNetwork));
    }

    /// <summary>A provider that fails to start stays registered, and is never ready.</summary>
    public void Register(string name, IAdsProvider provider)
    {
        providers[name] = provider;
        Calls.Run(() =>
        {
            provider.Initialize();
            provider.PreloadAds();
        });
    }

    /// <summary>Stops listening, except for clicks and views. Waiting callers are answered.</summary>
    public void Clear()
    {
        Hub.onAdsLoadFinish -= OnAdsLoadFinish;
        Hub.onAdsPlayFinish -= OnAdsPlayFinish;
        Hub.onAdsWatched -= OnAdsWatched;
        reports.Enqueue(() => videos.Answer(false));
        reports.Enqueue(() => interstitials.Answer(false));
    }

    public bool IsRewardReady() => IsReady(videos);

    public bool IsInterstitialReady() => IsReady(interstitials);

    /// <summary>Calls back with whether the reward was earned, never inside this call.</summary>
    public void PlayReward(Action<bool> callback, string? placement = null)
    {
        if (!IsRewardReady() || !TryPlay(videos, callback, placement))
            reports.Enqueue(() => callback(false));
    }

    public void PlayInterstitial(Action callback, string? placement = null)
    {
        // A phone may have an advert of its own ready, which comes first. A desktop never has.
        if (KorvelNativeBridge.IsInterstitialAdReady())
        {
            KorvelNativeBridge.TryShowInterstitialAd();
            reports.Enqueue(callback);
        }
        else if (!TryPlay(interstitials, _ => callback(), placement))
        {
            reports.Enqueue(callback);
        }
    }

    public void HandleLoad(AD_Type type) => Main?.HandleLoad(type);

    public void ShowBanner() => Main?.ShowBanner();

    public void HideBanner() => Main?.HideBanner();

    public void ShowMrec() => Main?.ShowMRec();

    public void HideMrec() => Main?.HideMRec();

    private bool IsReady(Shelf shelf) =>
        shelf.Ready.Count > 0 && Main?.IsAdsReady(shelf.Question) == true && Host.Device.IsOnline;

    private bool TryPlay(Shelf shelf, Action<bool> callback, string? placement)
    {
        if (shelf.Waiting is not null)
            return false;
        var unit = AdDispatcher.PickAdsUnitDefine(shelf.Ready, removeOriginAdsUnit: true);
        if (unit is null)
            return false;
        var plays = false;
        Calls.Run(() => plays = providers.GetValueOrDefault(unit.m_PluginName)?.PlayAds(unit, placement) == true);
        if (!plays)
            return false;
        shelf.Waiting = callback;
        // Logged here because an advert was asked for, and once more by MaxPlugin because it was displayed. Both are wanted.
        SDK.GetInstance().LogAdEvent(unit.m_Type, AD_Event_Type.Impression);
        return true;
    }

    private Shelf? ShelfOf(AdsUnitDefine? unit) =>
        unit?.m_Type switch
        {
            AD_Type.RewardVideo => videos,
            AD_Type.Interstitial => interstitials,
            _ => null,
        };

    private void OnAdsLoadFinish(AdsUnitDefine? unit, SDKError? error) =>
        reports.Enqueue(() =>
        {
            if (error is { err: not (Constants.kErrorSuccess or Constants.kErrorDelayed) })
            {
                EventManager.Instance.Trigger<AdsLoadFailEvent>().Trigger();
            }
            else if (ShelfOf(unit) is { } shelf)
            {
                shelf.Ready.Add(unit!);
                AdDispatcher.SortAdUnits(shelf.Ready);
            }
        });

    private void OnAdsPlayFinish(AdsUnitDefine unit, SDKError? error) =>
        reports.Enqueue(() =>
        {
            TakeAway(unit);
            if (unit.m_Type == AD_Type.Interstitial)
                interstitials.Answer(true);
        });

    private void OnAdsWatched(AdsUnitDefine unit) =>
        reports.Enqueue(() =>
        {
            TakeAway(unit);
            if (unit.m_Type == AD_Type.RewardVideo)
                videos.Answer(unit.m_Need_Reward);
        });

    // An advert that was played from here has left its shelf already. One that a provider showed by itself has not.
    private void TakeAway(AdsUnitDefine unit)
    {
        if (unit.m_DestorySelf)
            ShelfOf(unit)?.Ready.Remove(unit);
    }

    // Reports that a callback adds wait for the next frame: a callback that asks again after every failure must not block the
    // game.
    private void Drain()
    {
        for (var count = reports.Count; count > 0 && reports.TryDequeue(out var report); count--)
            report.Run();
    }

    /// <summary>The loaded adverts of one kind, and the callback for the one that is playing.</summary>
    private sealed class Shelf(AD_Type type)
    {
        public List<AdsUnitDefine> Ready { get; } = [];

        public AdsUnitDefine Question { get; } = new() { m_Type = type };

        public Action<bool>? Waiting { get; set; }

        public string Status =>
            string.Concat(Ready.Select(static unit => $"{unit.m_PluginName} | {unit.m_EcpmFloor} | {unit.m_Weight}\n"));

        public void Answer(bool outcome)
        {
            var waiting = Waiting;
            Waiting = null;
            waiting?.Invoke(outcome);
        }
    }
}

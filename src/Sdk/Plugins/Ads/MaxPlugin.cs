/*
 * Connects one advert network to the hub that AdsManager listens to. Initialize reads the unit ids
 * and starts the network; OnStarted then subscribes to its notices and asks for the first loads.
 * PlayAds shows a loaded advert, and OnNotice turns what follows into reports. A play ends in
 * Finish, which reports it and asks for the next load. Whether a video earned its reward is held
 * in m_VideoPlayProgress between the notices, so their order matters.
 */
using Engine;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Plugins;

/// <summary>The only provider: keeps a video and an interstitial loaded, and turns its network's notices into reports.</summary>
public sealed partial class MaxPlugin(IAdNetwork network) : IAdsProvider
{
    /// <summary>Milliseconds before each load.</summary>
    private const int Wait = 2000;

    /// <summary>
    /// Filled by Initialize. A kind without an entry has no unit, so it is never ready, and
    /// requests to load or change it do nothing.
    /// </summary>
    private readonly Dictionary<AD_Type, string> units = [];
    /// <summary>
    /// The last state asked for, so that a change to one property keeps the others.
    /// </summary>
    private readonly Dictionary<AD_Type, AdPanel> panels = [];
    private bool userIdSet;

    private static SDK Services => SDK.GetInstance();

    public override void Initialize()
    {
        if (PluginsInfoManager.Instance.GetPluginConfig<MAXConfigInfo>(Constants.MAX) is not { } config)
        {
            Log.Error("MAX config is null. please check SDKEditor");
            return;
        }
        // The settings have a list for each kind of phone. The desktop uses Android's.
        if (
            config.AndroidRewardedPlacementsWithEcpmFloor is not [var video, ..]
            || config.AndroidInterstitialPlacementsWithEcpmFloor is not [var interstitial, ..]
        )
            throw new InvalidOperationException("The settings name no unit for videos or none for interstitials.");
        // Set before the start, because the start and each later report read the key from it.
        m_PluginDefine = new(config.SDKKey ?? "", Constants.MAX, "1.0");
        units[AD_Type.RewardVideo] = video.key;
        units[AD_Type.Interstitial] = interstitial.key;
        if (config.AndroidBannerPlacementsWithEcpmFloor is [var banner, ..])
            units[AD_Type.Banner] = banner.key;
        if (config.AndroidMRECPlacementsWithEcpmFloor is [var rectangle, ..])
            units[AD_Type.Mrec] = rectangle.key;
        network.Start(m_PluginDefine.m_PluginParam, OnStarted);
    }

    /// <summary>
    /// Only the kind of the unit is looked at, which is why AdsManager can ask with a unit that
    /// holds nothing else. Null gives false.
    /// </summary>
    public override bool IsAdsReady(AdsUnitDefine? unit) =>
        unit?.m_Type is AD_Type.RewardVideo or AD_Type.Interstitial
        && units.TryGetValue(unit.m_Type, out var id)
        && network.IsReady(id);

    public override bool PlayAds(AdsUnitDefine unit, string? placement)
    {
        if (!IsAdsReady(unit))
            return false;
        // Must come before Show, which may report a failure before it returns. Set afterwards,
        // Playing would overwrite the Idle that Finish has left.
        if (unit.m_Type == AD_Type.RewardVideo)
            m_VideoPlayProgress = AD_PlayingProgress.Playing;
        network.Show(units[unit.m_Type], unit.m_Type, placement ?? "");
        return true;
    }

    // The first interstitial is loaded when the game asks for it, because a player who has paid for no adverts needs none.
    public override void HandleLoad(AD_Type type)
    {
        if (type == AD_Type.Interstitial)
            RequestLoad(type);
    }

    public override void SetMuted(bool muted) => network.IsMuted = muted;

    public override bool IsMuted() => network.IsMuted;

    public override void ShowBanner() => Change(AD_Type.Banner, static panel => panel with { IsShown = true });

    public override void HideBanner() => Change(AD_Type.Banner, static panel => panel with { IsShown = false });

    public override void ShowMRec() => Change(AD_Type.Mrec, static panel => panel with { IsShown = true });

    public override void HideMRec() => Change(AD_Type.Mrec, static panel => panel with { IsShown = false });

    /// <summary>
    /// Subscribes before it asks for loads, so that no notice of them is missed. It must run once
    /// only: a second run would double every report.
    /// </summary>
    private void OnStarted()
    {
        network.Noticed += OnNotice;
        // The network may raise this on any thread, so the tracking is moved to the main thread.
        network.RevenuePaid += static paid => MainThread.Post(() => Services.TrackAdRevenue(paid));
        RequestLoad(AD_Type.RewardVideo);
        RequestLoad(AD_Type.Banner);
        RequestLoad(AD_Type.Mrec);
        TimerManager.Instance.AddDelegate(_ => TellUserId());
    }

    private void OnNotice(string id, AdNotice notice)
    {
        // An id that is not in the table gives the enum's zero value, Unknown. AdsManager has no
        // shelf for that kind, and RequestLoad finds no unit for it.
        var type = units.FirstOrDefault(unit => unit.Value == id).Key;
        switch (notice)
        {
            case AdNotice.Loaded:
                Services.m_AdsDispather.ProcessAdsLoaded(Unit(type), null);
                break;
            case AdNotice.LoadFailed:
                var reason = type == AD_Type.RewardVideo ? "max rewarded load fail" : "max interstitial load fail";
                Services.m_AdsDispather.ProcessAdsLoaded(Unit(type), new(Constants.kErrorUnknown, 0, reason));
                // Tries again after the wait, for as long as loading fails.
                RequestLoad(type);
                break;
            case AdNotice.Displayed:
                // Beside the entry that AdsManager makes because it has asked for the advert.
                Services.LogAdEvent(type, AD_Event_Type.Impression);
                break;
            case AdNotice.Clicked:
                Services.LogAdEvent(type, AD_Event_Type.Click);
                break;
            case AdNotice.Rewarded:
                // Only remembered here. The caller gets the answer when the advert is hidden.
                m_VideoPlayProgress = AD_PlayingProgress.Rewarded;
                break;
            case AdNotice.Hidden:
                Finish(type, null);
                break;
            case AdNotice.DisplayFailed:
                Finish(type, new(Constants.kErrorUnknown, 0, "display fail"));
                break;
        }
    }

    private void Finish(AD_Type type, SDKError? error)
    {
        // Built before the progress goes back to Idle, because the reward flag is taken from it.
        // After Rewarded and Hidden the flag is true; after Hidden alone the progress is still
        // Playing, and it is false.
        var unit = Unit(type);
        Services.m_AdsDispather.ProcessAdsPlayFinished(unit, error);
        if (type == AD_Type.RewardVideo)
        {
            // Sent after a failed display too: AdsManager answers a waiting video caller on this
            // report, not on the one above.
            Services.m_AdsDispather.ProcessAdsWatched(unit);
            m_VideoPlayProgress = AD_PlayingProgress.Idle;
        }
        RequestLoad(type);
    }

    private AdsUnitDefine Unit(AD_Type type) =>
        new()
        {
            m_Type = type,
            m_PluginName = Constants.MAX,
            m_PluginParam = m_PluginDefine.m_PluginParam,
            m_Weight = m_InterstitialWeight,
            m_Need_Reward = type == AD_Type.RewardVideo && m_VideoPlayProgress == AD_PlayingProgress.Rewarded,
        };

    /// <summary>
    /// The unit's id is the key of the delay, so each unit waits on its own.
    /// </summary>
    private void RequestLoad(AD_Type type)
    {
        if (!units.TryGetValue(type, out var id))
            return;
        DelayActionManager.Instance.DebounceInMainThread(id, Wait, () =>
        {
            // Panels are not loaded, only placed as they are.
            if (type is AD_Type.Banner or AD_Type.Mrec)
                Change(type, static panel => panel);
            else
                network.Load(id);
        });
    }

    /// <summary>
    /// Starts from the stored panel, or from a hidden one with the usual place and width, then
    /// stores the result and passes it to the network.
    /// </summary>
    private void Change(AD_Type type, Func<AdPanel, AdPanel> change)
    {
        if (!units.TryGetValue(type, out var id))
            return;
        var panel = change(panels.GetValueOrDefault(type) ?? new(type));
        panels[type] = panel;
        network.Place(id, panel);
    }

    /// <summary>
    /// Called again and again by the timer, because the save may not have a player id above 0 yet.
    /// Once the id is sent, the flag ends the work at once.
    /// </summary>
    private void TellUserId()
    {
        if (userIdSet || StorageManager.Instance.TryGetStorage<StorageCommon>() is not { PlayerId: > 0 } saved)
            return;
        userIdSet = true;
        network.Tell("user id", $"{saved.PlayerId}");
    }
}

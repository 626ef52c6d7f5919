/*
 * Lets several providers act as one service. The base class keeps them in the order of adding, and
 * each subclass picks those of its own kind and forwards the call. Advert calls that return a bool
 * stop at the first provider that says yes, whereas statistics and logs go to every matching
 * provider. Login, purchase and launch are all sent through TrackEvent.
 */
using System.Text.Json;

namespace Sdk.Plugins;

/// <summary>Several providers of one kind, asked in the order in which they were added.</summary>
public class GroupServiceProvider
{
    protected List<IServiceProvider> m_AllService { get; } = [];

    public void AddService(IServiceProvider? provider)
    {
        // A provider that is already in the list keeps its place, so no call reaches it twice.
        if (provider is not null && !m_AllService.Contains(provider))
            m_AllService.Add(provider);
    }

    /// <summary>Ends all of them, the last first.</summary>
    public void DisposePlugin(string pluginId)
    {
        // Going backwards keeps the remaining indexes right: removing item 2 of 3 leaves items 0
        // and 1 where they were.
        for (var i = m_AllService.Count - 1; i >= 0; i--)
        {
            m_AllService[i].DisposePlugin(pluginId);
            // Removed only after its disposal returns, so a provider whose disposal throws stays
            // in the list.
            m_AllService.RemoveAt(i);
        }
    }

    /// <summary>
    /// Positions count from 0 in the order of asking, so position 0 has the first chance at an
    /// advert.
    /// </summary>
    public override string ToString() =>
        "{\n"
        + string.Concat(
            m_AllService
                .Select(static each => each.m_PluginDefine)
                .Select(
                    static (define, at) =>
                        $"\tpluginId:{define.m_PluginParam}, pluginType:{define.m_PluginName}, pluginPosition:{at}, version:{define.m_PluginVersion}\n"
                )
        )
        + "}\n";

    /// <summary>
    /// Makes a new list on each call, so a provider may change the group while the callers loop
    /// over the result. Providers of another kind are left out.
    /// </summary>
    protected List<T> All<T>() => [.. m_AllService.OfType<T>()];
}

public sealed class GroupAdsProvider : GroupServiceProvider
{
    /// <summary>The first provider that can plays the advert.</summary>
    public bool PlayAds(AdsUnitDefine param) => All<IAdsProvider>().Exists(provider => provider.PlayAds(param, null));

    /// <summary>
    /// Providers after the first ready one are not asked.
    /// </summary>
    public bool IsAdsReady(AdsUnitDefine adsUnit) => All<IAdsProvider>().Exists(provider => provider.IsAdsReady(adsUnit));

    public void PreloadAds(PreloadAdsParam? preParams) => All<IAdsProvider>().ForEach(static provider => provider.PreloadAds());
}

public sealed class GroupDataStatProvider : GroupServiceProvider
{
    public void TrackEvent(string eventId, long secondsInUTC, string infomation) =>
        All<IDataStatProvider>().ForEach(provider => provider.TrackEvent(eventId, secondsInUTC, infomation));

    public void TrackLogin(DataStatLogin login, long secondsInUTC) =>
        TrackEvent(Constants.kEventTypeLogin, secondsInUTC, JsonSerializer.Serialize(login));

    /// <summary>
    /// The JSON also holds what DataStatPurchase inherits from PaymentInfo, including the receipt
    /// and signature.
    /// </summary>
    public void TrackPurchase(DataStatPurchase purchase, long secondsInUTC) =>
        TrackEvent(Constants.kEventTypePurchase, secondsInUTC, JsonSerializer.Serialize(purchase));

    public void TrackLaunch(long secondsInUTC) => TrackEvent(Constants.kEventTypeLaunch, secondsInUTC, "");

    /// <summary>
    /// The order of adding decides whose id wins; null when no provider has one.
    /// </summary>
    public string? GetTrackeeID() =>
        All<IDataStatProvider>()
            .Select(static provider => provider.GetTrackeeID())
            .FirstOrDefault(static id => !string.IsNullOrEmpty(id));
}

/// <summary>
/// Hands the same log path or the same report object to each log provider in turn.
/// </summary>
public sealed class GroupLogProvider : GroupServiceProvider
{
    public void SendLog(string logFilePath) => All<ILogProvider>().ForEach(provider => provider.SendLog(logFilePath));

    public void SendErrorReport(PARAMErrorReport report) =>
        All<ILogProvider>().ForEach(provider => provider.SendErrorReport(report));
}

/// <summary>A service that takes logs.</summary>
public abstract class ILogProvider : IServiceProvider
{
    public abstract void SendLog(string logFilePath);

    public abstract void SendErrorReport(PARAMErrorReport report);
}

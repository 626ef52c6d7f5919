/*
 * Links the providers to AdsManager through events: MaxPlugin calls the Process methods, and
 * AdsManager's handlers queue the work for a later drain.
 */
namespace Sdk.Plugins;

/// <summary>Passes on the providers' reports, on the thread on which they come.</summary>
public sealed partial class AdsEventDispatcher
{
    public event Action<AdsUnitDefine?, SDKError?>? onAdsLoadFinish;
    public event Action<AdsUnitDefine, bool>? onAdsAvailabilityChanged;
    public event Action<AdsUnitDefine>? onAdsImpression;
    public event Action<AdsUnitDefine>? onAdsWatched;
    public event Action<AdsUnitDefine>? onAdsClick;
    public event Action<AdsUnitDefine, SDKError?>? onAdsPlayFinish;

    /// <summary>
    /// Handlers run before this returns, on the caller's thread. Without a subscriber the report is
    /// lost.
    /// </summary>
    public void ProcessAdsLoaded(AdsUnitDefine? unit, SDKError? error) => onAdsLoadFinish?.Invoke(unit, error);

    public void ProcessAdsWatched(AdsUnitDefine unit) => onAdsWatched?.Invoke(unit);

    public void ProcessAdsPlayFinished(AdsUnitDefine unit, SDKError? error) => onAdsPlayFinish?.Invoke(unit, error);
}

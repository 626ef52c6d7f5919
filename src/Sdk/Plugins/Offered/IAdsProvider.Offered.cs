/*
 * Gives advert providers optional operations and settings for retries and rewards. The methods do
 * nothing by default, so a provider overrides just those it supports while AdsManager can call
 * them on any provider.
 */
namespace Sdk.Plugins;

public abstract partial class IAdsProvider
{
    public int m_RewardWeight { get; set; }

    // For providers that load again by a rule of their own.
    public int m_MaxRetryTimes { get; set; }
    public float m_RetryCacheWaitSeconds { get; set; }
    public float m_StartPlayAdsTime { get; set; }

    /// <summary>
    /// False by default: nothing was disposed of.
    /// </summary>
    public virtual bool DisposeAd(AdsUnitDefine unit) => false;

    public virtual void SpendCurrency() { }

    public virtual void UpdateBannerPosition(float x, float y) { }

    public virtual void UpdateMRECPosition(float x, float y) { }

    public virtual void SetBannerWidth(float width) { }

    public virtual void SetTestDeviceAdvertisingIdentifiers(string adid) { }
}

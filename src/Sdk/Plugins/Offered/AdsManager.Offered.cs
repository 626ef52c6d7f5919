/*
 * Adds offer walls, panel layout, sound and test devices to the manager. An offer wall goes to the
 * provider named by the caller, layout and muting go to Main alone, and currency and test ids go
 * to every provider.
 */
using Engine;

namespace Sdk.Plugins;

public sealed partial class AdsManager
{
    /// <summary>
    /// Being offline or naming an unknown provider gives false, without asking any provider.
    /// </summary>
    public bool IsOfferwallReady(string name) =>
        Host.Device.IsOnline && providers.GetValueOrDefault(name)?.IsAdsReady(null) == true;

    public bool ShowOfferwall(
        string name,
        int wait_request_millisecond,
        Action<bool>? show_pre_callback,
        Action<bool>? show_post_callback
    )
    {
        if (!IsOfferwallReady(name))
        {
            // On this path only the pre-callback runs; the post-callback is not called.
            show_pre_callback?.Invoke(false);
            return false;
        }
        // The indexer cannot miss here, because the readiness check has just found this name.
        providers[name]
            .PlayAds(
                new()
                {
                    m_Type = AD_Type.OfferWall,
                    m_wait_request_millisecond = wait_request_millisecond,
                    show_pre_callback = show_pre_callback,
                    show_post_callback = show_post_callback,
                },
                null
            );
        // True means that the request was handed to the provider, not that a wall has opened.
        return true;
    }

    public void UpdateBannerPosition(float x, float y) => Main?.UpdateBannerPosition(x, y);

    public void UpdateMRECPosition(float x, float y) => Main?.UpdateMRECPosition(x, y);

    public void SetBannerWidth(float width) => Main?.SetBannerWidth(width);

    public void SpendCurrency()
    {
        foreach (var provider in providers.Values)
            provider.SpendCurrency();
    }

    public void SetTestDeviceAdvertisingIdentifiers(string? adid)
    {
        if (string.IsNullOrEmpty(adid))
            return;
        foreach (var provider in providers.Values)
            provider.SetTestDeviceAdvertisingIdentifiers(adid);
    }

    public void SetMuted(bool muted) => Main?.SetMuted(muted);

    /// <summary>
    /// Without a main provider this is false.
    /// </summary>
    public bool IsMuted() => Main?.IsMuted() == true;
}

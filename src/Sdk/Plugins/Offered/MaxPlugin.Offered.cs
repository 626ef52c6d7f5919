/*
 * Moves and resizes the advert panels of this provider and passes test devices to its network.
 * Each layout call gives Change the panel's type and a function that copies the panel with one
 * value replaced.
 */
namespace Sdk.Plugins;

public sealed partial class MaxPlugin
{
    // It runs as long as the game.
    public override bool DisposeAd(AdsUnitDefine unit) => throw new NotImplementedException();

    public override void DisposePlugin(string pluginName) => throw new NotImplementedException();

    /// <summary>
    /// Only the position is replaced; the width stays.
    /// </summary>
    public override void UpdateBannerPosition(float x, float y) => Change(AD_Type.Banner, panel => panel with { At = new(x, y) });

    public override void UpdateMRECPosition(float x, float y) => Change(AD_Type.Mrec, panel => panel with { At = new(x, y) });

    public override void SetBannerWidth(float width) => Change(AD_Type.Banner, panel => panel with { Width = width });

    public override void SetTestDeviceAdvertisingIdentifiers(string adid)
    {
        if (!string.IsNullOrEmpty(adid))
            network.Tell("test devices", adid);
    }
}

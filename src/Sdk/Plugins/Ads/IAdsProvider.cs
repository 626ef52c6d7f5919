namespace Sdk.Plugins;

/// <summary>
/// Loads and shows adverts, and reports through the <see cref="AdsEventDispatcher"/>. Methods for kinds of adverts that the
/// provider lacks do nothing.
/// </summary>
public abstract partial class IAdsProvider : IServiceProvider
{
    public int m_InterstitialWeight { get; set; }

    public AD_PlayingProgress m_VideoPlayProgress { get; protected set; }

    public abstract void Initialize();

    /// <summary>When this returns true, the end is always reported; when false, never.</summary>
    public abstract bool PlayAds(AdsUnitDefine unit, string? placement);

    public abstract bool IsAdsReady(AdsUnitDefine? unit);

    public virtual List<AdsUnitDefine>? PreloadAds() => null;

    public virtual void HandleLoad(AD_Type type) { }

    public virtual void SetMuted(bool muted) { }

    public virtual bool IsMuted() => false;

    public virtual void ShowBanner() { }

    public virtual void HideBanner() { }

    public virtual void ShowMRec() { }

    public virtual void HideMRec() { }

    public override string ToString() => $"[AdProvider.Config myDefine:{m_PluginDefine}]";
}

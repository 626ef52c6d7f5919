namespace Sdk.Plugins;

public enum AD_Type
{
    Unknown,
    Interstitial,
    RewardVideo,
    CrossPromotion,
    Banner,
    OfferWall,
    Mrec,
    Count,
}

public enum AD_Event_Type
{
    Impression,
    Click,
}

public enum AD_PlayingProgress
{
    Idle,
    Playing,
    Rewarded,
}

/// <summary>
/// One advert as a provider reports it. It is no record, because two adverts with the same values are still different.
/// </summary>
public sealed partial class AdsUnitDefine
{
    public string m_PluginParam { get; set; } = "";
    public string m_PluginName { get; init; } = "";
    public AD_Type m_Type { get; init; }

    /// <summary>Whether it leaves the list of ready adverts once it is shown.</summary>
    public bool m_DestorySelf { get; init; } = true;

    /// <summary>The highest floor is shown first, then the highest weight.</summary>
    public float m_EcpmFloor { get; init; }
    public int m_Weight { get; init; }

    /// <summary>Whether the video was watched to its end.</summary>
    public bool m_Need_Reward { get; init; }
}

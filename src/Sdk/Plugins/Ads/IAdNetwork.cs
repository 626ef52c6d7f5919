using System.Numerics;

namespace Sdk.Plugins;

/// <summary>What can become of an advert.</summary>
public enum AdNotice
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,
    Rewarded,
    Hidden,
}

/// <summary>What one view has earned, in US dollars.</summary>
public sealed record AdRevenue(double Revenue, string Network, string AdUnit, string Placement, string Format);

/// <summary>
/// An advert that stands over the game: the banner or the rectangle. Without a place or a width it has its usual ones.
/// </summary>
public sealed record AdPanel(AD_Type Type, bool IsShown = false, Vector2? At = null, float? Width = null);

/// <summary>Where adverts come from. It knows them by their unit's id.</summary>
public interface IAdNetwork
{
    event Action<string, AdNotice>? Noticed;

    /// <summary>From any thread.</summary>
    event Action<AdRevenue>? RevenuePaid;

    bool IsMuted { get; set; }

    void Start(string key, Action started);

    void Load(string unit);

    bool IsReady(string unit);

    /// <summary>Ends in <see cref="AdNotice.Hidden"/> or <see cref="AdNotice.DisplayFailed"/>.</summary>
    void Show(string unit, AD_Type type, string placement);

    /// <summary>Makes the unit's panel as described.</summary>
    void Place(string unit, AdPanel panel);

    /// <summary>An order that has no answer.</summary>
    void Tell(string order, string details);
}

using System.Numerics;

namespace Sdk.Plugins;

/// <summary>The states that a network reports of an advert.</summary>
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

/// <summary>The earnings from one view, in US dollars.</summary>
public sealed record AdRevenue(double Revenue, string Network, string AdUnit, string Placement, string Format);

/// <summary>The banner or the rectangle above the game. If no place or width is given, it has the usual one.</summary>
public sealed record AdPanel(AD_Type Type, bool IsShown = false, Vector2? At = null, float? Width = null);

/// <summary>A source of adverts. It finds them by their unit's id.</summary>
public interface IAdNetwork
{
    event Action<string, AdNotice>? Noticed;

    /// <summary>May be raised on any thread.</summary>
    event Action<AdRevenue>? RevenuePaid;

    bool IsMuted { get; set; }

    void Start(string key, Action started);

    void Load(string unit);

    bool IsReady(string unit);

    /// <summary>Shows an advert. Ends in <see cref="AdNotice.Hidden"/> or <see cref="AdNotice.DisplayFailed"/>.</summary>
    void Show(string unit, AD_Type type, string placement);

    /// <summary>Shows, moves or hides the unit's panel as described.</summary>
    void Place(string unit, AdPanel panel);

    /// <summary>Sends an order that has no answer.</summary>
    void Tell(string order, string details);
}

namespace Sdk.Core;

// Nothing in the game itself sends or hears these events: they are for partners.

/// <summary>The server has answered the request for A/B tests, or the request has failed.</summary>
public sealed record ABTestRequestFinishEvent(bool Success);

/// <summary>The attribution service has given this installation its id.</summary>
public sealed record AdjustIdUpdatedEvent;

/// <summary>A video was closed.</summary>
public sealed record AdsCloseEvent;

/// <summary>A currency of the video service was spent; the amount is never negative.</summary>
public sealed record AdsOnCurrencySpend(string Name, int Cut)
{
    public int Cut { get; } = Math.Max(Cut, 0);
}

/// <summary>The server of resources answers.</summary>
public sealed record ConnectResServerSuccessEvent;

/// <summary>The server of resources cannot be reached.</summary>
public sealed record ConnectResServerFailEvent(string Error);

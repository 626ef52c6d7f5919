namespace Sdk.Core;

// Nothing in the game itself sends or hears these events: they are for partners.

/// <summary>The server has answered the request for A/B tests, or the request has failed.</summary>
public sealed class ABTestRequestFinishEvent : Subject<ABTestRequestFinishEvent>
{
    public bool success;

    public ABTestRequestFinishEvent Data(bool success)
    {
        this.success = success;
        return this;
    }
}

/// <summary>The attribution service has given this installation its id.</summary>
public sealed class AdjustIdUpdatedEvent : Subject<AdjustIdUpdatedEvent>;

/// <summary>A video was closed.</summary>
public sealed class AdsCloseEvent : Subject<AdsCloseEvent>
{
    public AdsCloseEvent Data() => this;
}

/// <summary>A currency of the video service was spent; the amount is never negative.</summary>
public sealed class AdsOnCurrencySpend : Subject<AdsOnCurrencySpend>
{
    public string? name;
    public int cut;

    public AdsOnCurrencySpend Data(string? _name, int _cut)
    {
        name = _name;
        cut = Math.Max(_cut, 0);
        DebugUtil.Log("AdsOnCurrencySpend : {0} {1}", name, cut);
        return this;
    }
}

/// <summary>The server of resources answers.</summary>
public sealed class ConnectResServerSuccessEvent : Subject<ConnectResServerSuccessEvent>;

/// <summary>The server of resources cannot be reached.</summary>
public sealed class ConnectResServerFailEvent : Subject<ConnectResServerFailEvent>
{
    public string? Error;

    public ConnectResServerFailEvent Data(string? error)
    {
        Error = error;
        return this;
    }
}

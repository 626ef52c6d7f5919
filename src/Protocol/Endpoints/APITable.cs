namespace Protocol;

/// <summary>The endpoints and tracked events that the <c>Load</c> of each service adds.</summary>
public sealed class APITable
{
    private readonly Dictionary<string, APIEntry> entries = [];
    private readonly List<ThirdPartyTrackingConfig> tracking = [];
    private readonly HashSet<string> tracked = [];

    public IReadOnlyDictionary<string, APIEntry> Entries => entries;
    public IReadOnlyList<ThirdPartyTrackingConfig> Tracking => tracking;

    public void Add(string request, APIEntry entry) => entries.Add(request, entry);

    /// <summary>Tracks events that attribution counts too, under the tokens "card01", "card02" and so on.</summary>
    public void Attribute(string[] events, string token)
    {
        foreach (var (index, name) in events.Index())
            Track(new(name, enableAdjust: true, adjustEventToken: $"{token}{index + 1:00}"));
    }

    /// <summary>Both games may name the same event: the first row is kept.</summary>
    public void Track(ThirdPartyTrackingConfig row)
    {
        if (tracked.Add(ThirdPartyTrackingConfig.Key(row.eventName)))
            tracking.Add(row);
    }
}

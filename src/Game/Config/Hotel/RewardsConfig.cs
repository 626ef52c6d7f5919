namespace Game.Config.Hotel;

/// <summary>The rewards of the hotel game, whose tables list ids and amounts apart.</summary>
public sealed partial class RewardsConfig
{
    /// <summary>Amounts by id; when an id is there twice, the later one is taken. None without rewards.</summary>
    internal static Dictionary<int, int>? Pair(List<int> ids, List<int> amounts)
    {
        var rewards = new Dictionary<int, int>();
        foreach (var (id, amount) in ids.Zip(amounts))
            rewards[id] = amount;
        return rewards.Count > 0 ? rewards : null;
    }
}

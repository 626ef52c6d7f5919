namespace Game.Events.Race;

/// <summary>
/// A window's own copy of the standings: it first shows the player's last place, and then moves her to the new one.
/// </summary>
public sealed class DataProxy(Model target)
{
    public List<AIRuntimeProperty> Properties { get; } = [];

    public AIRuntimeProperty PlayerProoerty { get; private set; } = new();

    public Model.GetRankStorage Storage => target.Storage;

    public static DataProxy Create(Model target)
    {
        var copy = new DataProxy(target);
        copy.ReloadData();
        return copy;
    }

    /// <summary>Only what a window shows.</summary>
    public static AIRuntimeProperty CopyData(AIRuntimeProperty origin) =>
        new()
        {
            GlobalID = origin.GlobalID,
            MyRank = origin.MyRank,
            MyScore = origin.MyScore,
            MyName = origin.MyName,
            MyPortrait = origin.MyPortrait,
        };

    public void ReloadData()
    {
        Properties.Clear();
        Properties.AddRange(target.Properties.Select(CopyData));
        UpdatePlayerData();
    }

    /// <summary>Takes over the player's score and sorts; the rivals' scores stay as they were copied.</summary>
    public void UpdatePlayerData()
    {
        PlayerProoerty = Properties.Find(static entry => entry.GlobalID == 0) ?? CopyData(target.PlayerProoerty);
        PlayerProoerty.MyScore = target.PlayerProoerty.MyScore;
        PlayerProoerty.MyRank = target.PlayerProoerty.MyRank;
        ReSortRank();
    }

    public List<AIRuntimeProperty> ReSortRank()
    {
        Model.Sort(Properties, Model.IsAhead);
        return Renumber();
    }

    /// <summary>Sorts by score, but puts the player on the place that she last saw.</summary>
    public List<AIRuntimeProperty> SortAsLastRank()
    {
        ReSortRank();
        var last = Storage().PlayerLastRank;
        // A player without an earlier place begins behind all others.
        return PutPlayer(last > 0 ? last : Properties.Count);
    }

    /// <summary>Moves the player to a place, whatever her score.</summary>
    public List<AIRuntimeProperty> PutPlayer(int place)
    {
        if (Properties.Remove(PlayerProoerty))
            Properties.Insert(Math.Min(place - 1, Properties.Count), PlayerProoerty);
        return Renumber();
    }

    private List<AIRuntimeProperty> Renumber()
    {
        foreach (var (index, entry) in Properties.Index())
            entry.MyRank = index + 1;
        return Properties;
    }
}

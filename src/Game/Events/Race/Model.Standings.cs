using Game.Profile;
using Sdk.Storage;

namespace Game.Events.Race;

// The standings, and how they are kept in the save.
public sealed partial class Model
{
    /// <summary>True when the first ranks before the second.</summary>
    public delegate bool SortHandle<in T>(T t1, T t2);

    /// <summary>The standings, the best first.</summary>
    public List<AIRuntimeProperty> Properties { get; } = [];

    /// <summary>The player's line in them. Her score itself is kept in the save, where the rivals read it too.</summary>
    public AIRuntimeProperty PlayerProoerty { get; } = new();

    private IEnumerable<StorageRankAIRuntime> SavedRivals =>
        Storage().RunTimeAIList.Values.OrderBy(static rival => rival.GlobalID);

    /// <summary>The order of all standings: the higher score, and with equal scores the one who was ahead.</summary>
    internal static bool IsAhead(AIRuntimeProperty a, AIRuntimeProperty b) =>
        a.MyScore > b.MyScore || a.MyScore == b.MyScore && a.MyRank < b.MyRank;

    /// <summary>
    /// Sorts the list itself. No library's sort may replace it: when a race starts, many rivals have the same score and no place
    /// yet, and these swaps decide who stands before whom.
    /// </summary>
    public static List<T> Sort<T>(List<T> list, SortHandle<T> handle)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var best = i;
            for (var j = i + 1; j < list.Count; j++)
                if (handle(list[j], list[best]))
                    best = j;
            (list[i], list[best]) = (list[best], list[i]);
        }
        return list;
    }

    /// <summary>Call <see cref="ReSortRank()"/> afterwards.</summary>
    public void AddScore(int score) => SetPlayerScore(Storage().PlayerScore + score);

    public void SetPlayerScore(int score)
    {
        Storage().PlayerScore = score;
        PlayerProoerty.MyScore = score;
    }

    /// <summary>Sorts the standings by the present scores, saves them, and tells the event.</summary>
    public List<AIRuntimeProperty> ReSortRank()
    {
        SortWith(Storage().PlayerScore);
        SaveStandings();
        onRankUpdate?.Invoke();
        return Properties;
    }

    /// <summary>Called by each rival after its turn.</summary>
    public void OnAIPropertyChanged(AIRuntimeProperty entry) => ReSortRank();

    /// <summary>Sets the rivals to what is saved, and the player to what she last saw; new rivals are saved instead.</summary>
    public void RecoverStorageAIData()
    {
        var saved = Storage();
        var rivals = AISystem.AIProperties;
        if (saved.RunTimeAIList.Count > 0)
        {
            ReadRivals();
            PlayerProoerty.MyRank = saved.PlayerLastRank;
            PlayerProoerty.MyScore = saved.PlayerLastScore;
        }
        else
        {
            foreach (var rival in rivals)
            {
                var record = new StorageRankAIRuntime();
                saved.RunTimeAIList[rival.GlobalID] = record;
                rival.Write(record);
            }
            if (saved.PlayerLastRank == 0)
                saved.PlayerLastRank = rivals.Count + 1;
        }
    }

    private void SortWith(int playerScore)
    {
        var player = PlayerProoerty;
        var rivals = AISystem.AIProperties;
        player.MyScore = playerScore;
        player.MyName = UserProfileModel.Instance.GetNickName();
        player.MyPortrait = UserProfileModel.Instance.GetCurPortraitId();
        Properties.Clear();
        // Where nobody has been ahead yet, this order counts too.
        Properties.AddRange(playerScore == 0 ? [player, .. rivals] : [.. rivals, player]);
        Sort(Properties, IsAhead);
        foreach (var (index, entry) in Properties.Index())
            entry.MyRank = index + 1;
    }

    private void SaveStandings()
    {
        var saved = Storage();
        var rivals = AISystem.AIProperties;
        saved.PlayerRank = PlayerProoerty.MyRank;
        // A new race has put her behind all rivals (RecoverStorageAIData). Only a tester who has cleared her place leaves 0, and then
        // begins one place higher.
        if (saved.PlayerLastRank == 0)
            saved.PlayerLastRank = rivals.Count;
        if (tempTime is not null)
            return;
        foreach (var rival in rivals)
            if (saved.RunTimeAIList.TryGetValue(rival.GlobalID, out var kept))
                rival.Write(kept);
    }

    private void ReadRivals()
    {
        foreach (var (rival, kept) in AISystem.AIProperties.Zip(SavedRivals))
            rival.Read(kept);
    }
}

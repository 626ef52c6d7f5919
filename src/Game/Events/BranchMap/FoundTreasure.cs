using Game.UI;
using Game.Wallet;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Events.BranchMap;

/// <summary>
/// The treasure that a win has found, until it is granted: on the map, or at home if the game was closed before. The note
/// contains the rewards themselves, so it works after the end of the event.
/// </summary>
public static class FoundTreasure
{
    private const string Key = StorageCommon.ProgressNote + "FoundTreasure";

    private static StorageDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    public static bool IsWaiting => Notes.TryGetValue(Key, out var note) && note is { Length: > 0 };

    /// <summary>Call it in the same write as the win.</summary>
    public static void Note(int passId, List<string> rewards)
    {
        if (rewards.Count == 0)
            return;
        // An older treasure that still waits is granted first, because the note has room for one.
        Grant();
        Notes[Key] = $"{passId};{string.Join(';', rewards)}";
    }

    /// <summary>Grants the noted treasure, once, and returns it.</summary>
    public static List<string> Grant()
    {
        if (!IsWaiting)
            return [];
        var parts = Notes[Key].Split(';');
        StorageManager.Instance.InOneWrite(() =>
        {
            Notes[Key] = "";
            Gifts.Grant(parts[1..], new ItemChangeReasonArgs(ItemChangeReason.BranchLevelReward, parts[0]));
        });
        return [.. parts[1..]];
    }

    public static void Show(List<string> rewards, Action? confirmed = null) =>
        CommonRewardCtrl.Instance.OpenReward(rewards, Gifts.Title, confirmed);
}

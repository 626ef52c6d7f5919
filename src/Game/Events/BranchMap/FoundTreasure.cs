using Game.Cards.Rules;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Events.BranchMap;

/// <summary>
/// A treasure between the win that found it and the moment it is handed over: on the map, or at home if the game was closed in
/// between.
/// The note names the goods themselves, so it outlasts its event.
/// </summary>
public static class FoundTreasure
{
    private const string Key = StorageCommon.ProgressNote + "FoundTreasure";

    private static StorageDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    public static bool IsWaiting => Notes.TryGetValue(Key, out var note) && note is { Length: > 0 };

    /// <summary>Belongs into one write with the win.</summary>
    public static void Note(int passId, List<string> rewards)
    {
        if (rewards.Count == 0)
            return;
        // One that still waits is not written over.
        Grant();
        Notes[Key] = $"{passId};{string.Join(';', rewards)}";
    }

    /// <summary>Grants what is noted, once, and answers it.</summary>
    public static List<string> Grant()
    {
        if (!IsWaiting)
            return [];
        var parts = Notes[Key].Split(';');
        StorageManager.Instance.InOneWrite(() =>
        {
            Notes[Key] = "";
            CardUtil.AddRewardItemToPlayer(parts[1..], new ItemChangeReasonArgs(ItemChangeReason.BranchLevelReward, parts[0]));
        });
        return [.. parts[1..]];
    }

    public static void Show(List<string> rewards, Action confirmed) =>
        CommonRewardCtrl.Instance.OpenReward(rewards, Gifts.Title, confirmed);
}

using System.Globalization;
using Engine;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Frame;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Cards.Level;

/// <summary>
/// A won level of the main map, and what leaving it still grants. The win is noted when the level pays, and redeemed when the
/// player leaves it, or at the next start if the game was closed before. The note is part of the save, so the two always agree.
/// </summary>
public static class WonLevel
{
    private const string Key = StorageCommon.ProgressNote + "WonLevel";

    private static StorageDictionary<string, string> Notes => StorageManager.Instance.GetStorage<StorageCommon>().Extensions;

    /// <summary>Notes the win down; it belongs into one write with what the level pays.</summary>
    public static void Note(int index, int dollars) =>
        Notes[Key] = string.Create(CultureInfo.InvariantCulture, $"{index}|{dollars}");

    /// <summary>Grants what is noted, once.</summary>
    public static void Redeem()
    {
        if (Notes.TryGetValue(Key, out var note) && note is { Length: > 0 })
            StorageManager.Instance.InOneWrite(() => Grant(note.Split('|')));
    }

    private static void Grant(string[] parts)
    {
        Notes[Key] = "";
        if (parts.Length < 2 || !int.TryParse(parts[0], out var index) || !int.TryParse(parts[1], out var dollars))
            return;
        if (dollars > 0)
        {
            var why = CardPassModle.Instance.GetCardPassDataByMapType(index) is { } pass
                ? CardPassCtrl.Why(ItemChangeReason.PassLevel, pass)
                : new(ItemChangeReason.PassLevel);
            Gifts.Grant(ResourceId.Dollar, dollars, why);
            CardPassCtrl.Instance.SlotReward.Run(dollars);
        }
        var progress = StorageManager.Instance.GetStorage<StorageSolitaire>();
        // The level was played again, or its win was counted already.
        if (index != progress.CurrentSolitaireLevel)
            return;
        progress.CurrentSolitaireLevel++;
        CardPassMapModle.Instance.Reach(CardPassModle.Instance.CurrentId);
    }
}

using System.Globalization;
using Engine.Data;
using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Frame;
using Sdk.Storage;
using static Game.Cards.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

/// <summary>
/// A won level of the main map and what leaving it still grants. It is noted down when the level pays and redeemed when it
/// is left, or at the next start if the program ended in between.
/// </summary>
public static class WonLevel
{
    private const string Key = "CardPass_WonLevel";

    /// <summary>Notes the win down at once.</summary>
    public static void Note(int index, int dollars, int food)
    {
        Preferences.SetString(Key, string.Create(CultureInfo.InvariantCulture, $"{index}|{dollars}|{food}"));
        Preferences.Flush();
    }

    /// <summary>Grants what is noted, once. True when the player moved on to the next level.</summary>
    public static bool Redeem()
    {
        var parts = Preferences.GetString(Key).Split('|');
        Preferences.DeleteKey(Key);
        if (parts.Length != 3 || !int.TryParse(parts[0], out var index) || !int.TryParse(parts[1], out var dollars) || !int.TryParse(parts[2], out var food))
            return false;
        if (dollars > 0)
        {
            CardPlayerModle.Instance.AddItemCount(CardItemType.Dollar, dollars, new ItemChangeReasonArgs(ItemChangeReason.PassLevel));
            CardPassCtrl.Instance.SlotReward(dollars);
        }
        if (food > 0) EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.ADD_FOODBAG_COUNT, food));
        var progress = StorageManager.Instance.GetStorage<StorageSolitaire>();
        // Played again, or already counted.
        if (index != progress.CurrentSolitaireLevel) return false;
        progress.CurrentSolitaireLevel++;
        return true;
    }
}

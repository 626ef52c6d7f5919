/*
 * Reads what the player owns from the storages and boils it down in three ways: a few progress
 * figures, one line of text for everything, and a check that no count is negative. Balances is the
 * common source of counts for State and CheckBalances, while Digest covers the larger records of
 * which only a change matters. Outing calls CheckBalances when the storage version has moved, and
 * Kills compares State lines from before and after a restart. Nothing is kept between calls except
 * the buffer that Digest reuses.
 */
using System.Buffers;
using System.Security.Cryptography;
using Engine.Platform;
using Sdk.Storage;

namespace Play;

/// <summary>
/// The player's belongings, read only from the save's records, so that they are available before the first frame.
/// </summary>
internal static class Belongings
{
    /// <summary>
    /// Shared by all Digest calls, each of which starts by resetting it, so two digests must not
    /// overlap.
    /// </summary>
    private static readonly ArrayBufferWriter<byte> Buffer = new();

    /// <summary>
    /// This storage and the three below are looked up anew at each use, so that no reference is
    /// carried over a restart of the game.
    /// </summary>
    private static StorageGame Cards => StorageManager.Instance.GetStorage<StorageGame>();

    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    private static StorageHome Home => StorageManager.Instance.GetStorage<StorageHome>();

    private static StorageSolitaire Road => StorageManager.Instance.GetStorage<StorageSolitaire>();

    /// <summary>
    /// Gives words such as "level=12 coins=300". State starts with them, and Kills splits its lines
    /// at spaces to name differences, so a name or value must not contain a space.
    /// </summary>
    public static string Summary => string.Join(' ', Progress().Select(static count => $"{count.Name}={count.Value}"));

    /// <summary>The values that neither a start nor a sign-in may reduce.</summary>
    public static (string Name, long Value)[] Progress() =>
        [
            ("level", Road.CurrentSolitaireLevel),
            ("coins", Cards.CoinData.Values.Sum(static coins => (long)coins.GetValue())),
            ("stars", Hotel.StarData.GetValue()),
            (
                "furniture",
                Home.Rooms.Values.Sum(static room =>
                    room.Nodes.Values.Count(static node => node.SelectedItemId is not (null or ""))
                )
            ),
        ];

    /// <summary>The player's belongings in one line; two moments are equal when the lines are.</summary>
    public static string State() =>
        $"{Summary} {string.Join(' ', Balances().Where(static each => each.Count != 0).Select(static each => $"{each.Name}{each.Key}={each.Count}"))}"
        + $" road={Digest(Cards.CardPassMapDatas)} rooms={Digest(Home.Rooms)} events={Digest(Hotel.HotelActivityData)} seasons={Digest(Hotel.SeasonDatas)}"
        + $" branches={Digest(Hotel.MapEctypeDatas, Cards.MapEctypeDatas)} tasks={Digest(Cards.CurDailyTaskList)} skins={Digest(Hotel.CardSkinData)} hotels={Digest(Hotel.Maps, Cards.Maps)}";

    /// <summary>
    /// Throws at the first count below zero; zero itself is allowed.
    /// </summary>
    public static void CheckBalances()
    {
        foreach (var (name, key, count) in Balances())
            if (count < 0)
                throw new ScriptException($"a balance is below zero: {name}{key} = {count}");
    }

    /// <summary>
    /// Rows are read lazily from the live records. State joins them in this order, so the same
    /// counts in another order would make a different line.
    /// </summary>
    private static IEnumerable<(string Name, object Key, int Count)> Balances()
    {
        foreach (var (id, coins) in Cards.CoinData)
            yield return ("coins", id, coins.GetValue());
        foreach (var (id, coins) in Hotel.CoinData)
            yield return ("hotelCoins", id, coins.GetValue());
        // These three are single wallets, so they need no id to tell them apart.
        yield return ("diamonds", "", Hotel.DiamondData.GetValue());
        yield return ("energy", "", Hotel.EnergyData.GetValue());
        yield return ("wands", "", Hotel.MagicWandData.GetValue());
        foreach (var (id, count) in Cards.ItemData)
            yield return ("item", id, count);
        foreach (var (id, count) in Hotel.ItemData)
            yield return ("hotelItem", id, count);
        foreach (var (id, count) in Hotel.BoostsData)
            yield return ("boost", id, count);
        foreach (var (id, season) in Hotel.SeasonDatas)
            yield return ("tickets", id, season.GoldenTicketNum);
        foreach (var (id, slot) in Hotel.HotelActivityData.ActivitySlot)
            yield return ("slotScore", id, slot.PlayerScores);
        foreach (var (id, kitchen) in Hotel.HotelActivityData.ActivityMarchCooking2022)
        {
            yield return ("bags", id, kitchen.FoodBag);
            // These rows carry the food's key alone, without the id of the activity.
            foreach (var (food, count) in kitchen.FoodList)
                yield return ("food", food, count);
        }
    }

    /// <summary>
    /// Writes the parts one after another as a save would hold them and hashes the result. A change
    /// shows up as another word in State, but not what it was.
    /// </summary>
    private static string Digest(params ReadOnlySpan<ISaved> parts)
    {
        // Without this, the bytes of the previous digest would be hashed as well, and equal
        // records would give different words.
        Buffer.ResetWrittenCount();
        var save = new SaveWriter(Buffer, nulls: false);
        foreach (var part in parts)
            part.Write(save);
        // The writer may still hold back its last bytes; the hash has to cover them.
        save.Json.Flush();
        // Four bytes make eight hex digits: enough to notice a change and still short in a
        // message.
        return Convert.ToHexStringLower(SHA256.HashData(Buffer.WrittenSpan), 0, 4);
    }
}

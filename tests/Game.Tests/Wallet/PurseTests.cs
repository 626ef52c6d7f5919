/*
 * Gives each item of the hotel's item table by three different routes and compares the save before
 * and after, so an item that lands in a wrong place, in two places or in none is caught. Save
 * flattens the stored JSON into pairs of place and value, and PurseOf names the place expected for
 * an item. The other two tests listen to the reported item changes: one change must not be told
 * twice, and UserData and HotelItemModel must report a currency alike.
 */
using System.Text.Json;
using Engine;
using Game.Config.General;
using Game.Frame;
using Game.Hotel;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Tests.Wallet;

/// <summary>Every item of the table lands in one place of the save, whoever gives it.</summary>
public sealed class PurseTests : Scene
{
    [Theory]
    [InlineData(nameof(UserData))]
    [InlineData(nameof(HotelItemModel))]
    [InlineData(nameof(Gifts))]
    public void EveryItemLandsInItsOwnPurse(string giver)
    {
        Host.Step(0.1f);
        foreach (var item in QZ7CfgGameConfigManager.Instance.HotelItemConfigList)
        {
            // Taken again for each item, because the gifts of earlier rounds stay in the save.
            var before = Save();
            Give(giver, item.Id);
            // Except leaves the pairs that are new or have a new value. Several changed entries of
            // one field share a place, and Distinct makes them one.
            var changed = Save().Except(before).Select(static each => each.Place).Distinct();
            // Card skins and portraits are counted, and unlocked as well. Stars go home, and are counted as well.
            var purses = changed.Where(static place =>
                place is not ("StorageHotel.cardSkinData" or "StorageHotel.gameProfileData" or "StorageGame.itemData.7")
            );
            // Exactly one place may remain. The item's id stands on both sides so that a failure
            // shows which item went astray.
            Assert.Equal([(item.Id, PurseOf(item.Id))], purses.Select(place => (item.Id, place)));
        }
    }

    [Fact]
    public void NoChangeIsToldTwice()
    {
        Host.Step(0.1f);
        var told = Told.Of<Protocol.BiEventQuillane>();
        foreach (var item in QZ7CfgGameConfigManager.Instance.HotelItemConfigList)
        {
            told.Clear();
            // Two are added and one is taken, so the honest reports differ in amount. An amount
            // that comes up twice for an item is then one change told twice.
            HotelItemModel.Instance.AddItem(item.Id, 2, new());
            HotelItemModel.Instance.CostItem(item.Id, 1, new());
            Assert.Distinct(told.Select(each => (item.Id, each.ItemChange.Amount)));
        }
    }

    [Fact]
    public void TheStatisticsHearTheSameWhoeverGivesACurrency()
    {
        Host.Step(0.1f);
        var told = Told.Of<Protocol.BiEventQuillane>();
        foreach (
            var id in (int[])[ResourceId.Diamond, ResourceId.Coin, ResourceId.Energy, ResourceId.Star, ResourceId.infinity_energy]
        )
        {
            UserData.Instance.AddRes(id, 5, new HotelBI.ItemChangeReasonArgs());
            UserData.Instance.CosumeRes(id, 2, new HotelBI.ItemChangeReasonArgs());
            // Take also empties the record, so the second call below sees just what HotelItemModel
            // reported.
            var first = Take();
            HotelItemModel.Instance.AddItem(id, 5, new());
            // Free time is never a price.
            if (id != ResourceId.infinity_energy)
                HotelItemModel.Instance.CostItem(id, 2, new());
            // Without this, two empty lists would count as equal. For infinity_energy the lists
            // must match although one side skips the cost, so CosumeRes may report nothing for it.
            Assert.NotEmpty(first);
            Assert.Equal(first, Take());
        }

        List<(string, long)> Take()
        {
            // The list is filled before the record is cleared; a query left unread would come out
            // empty.
            List<(string, long)> changes = [.. told.Select(static each => (each.ItemChange.Item, (long)each.ItemChange.Amount))];
            told.Clear();
            return changes;
        }
    }

    /// <summary>
    /// The arms are tried from the top, so the items named first are exempt from the ranges below
    /// them. Item 50003 gives StorageGame.itemData.3, and 611 gives infinityBoosts.21. What no arm
    /// names is expected among the hotel's items under its own id.
    /// </summary>
    private static string PurseOf(int item) =>
        item switch
        {
            ResourceId.Gold => "StorageGame.coinData.1",
            ResourceId.Star => "StorageHotel.starData",
            > 50000 => $"StorageGame.itemData.{item - 50000}",
            ResourceId.Diamond => "StorageHotel.diamondData",
            // There is only one world, so it is also the furthest.
            ResourceId.Coin or 200 => "StorageHotel.coinData.1",
            ResourceId.Energy or HotelEnergyModel.RefillItemId => "StorageHotel.energyData",
            ResourceId.infinity_energy => "StorageHotel.unlimitEnergyEndUTCTimeInSeconds",
            ResourceId.MagicWand => "StorageHotel.magicWandData",
            // The timed boosters, by their kinds from 21 on.
            >= 611 and <= 613 => $"StorageHotel.infinityBoosts.{item - 590}",
            >= 700 and <= 799 => "StorageHotel.fashionData",
            _ => $"StorageHotel.itemData.{item}",
        };

    /// <summary>
    /// Any name other than the first two goes to Gifts, so a new giver needs its own branch here.
    /// </summary>
    private static void Give(string giver, int item)
    {
        if (giver == nameof(UserData))
            UserData.Instance.AddRes(item, 5);
        else if (giver == nameof(HotelItemModel))
            HotelItemModel.Instance.AddItem(item, 5, null);
        else
            Gifts.Grant(item, 5);
    }

    // The save's fields, and each entry of those that are counts by number.
    private static HashSet<(string Place, string Value)> Save()
    {
        using var save = JsonDocument.Parse(StorageManager.Instance.ToJson());
        // An entry whose name starts with a digit gets a place of its own, as in
        // StorageGame.coinData.1. Others keep the place of their field, and their name goes into
        // the value so that a change still shows. The set is filled with copied strings before the
        // document is disposed.
        return
        [
            .. from record in save.RootElement.EnumerateObject()
            from field in record.Value.EnumerateObject()
            from entry in field.Value.ValueKind == JsonValueKind.Object ? field.Value.EnumerateObject().ToArray() : [field]
            let number = char.IsDigit(entry.Name[0]) ? $".{entry.Name}" : ""
            select ($"{record.Name}.{field.Name}{number}", entry.Name + entry.Value.GetRawText()),
        ];
    }
}

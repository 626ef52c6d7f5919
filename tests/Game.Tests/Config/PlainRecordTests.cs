/*
 * Reads a table row through the table manager and a letter through the JSON serializer, to see
 * that arrays and nested records are filled.
 */
using System.Text.Json;
using Game.Config;
using Sdk.Core;
using Sdk.Network;

namespace Game.Tests.Config;

public sealed class PlainRecordTests
{
    /// <summary>
    /// System.Text.Json passes over public fields unless told otherwise, and records may hold their
    /// data in them.
    /// </summary>
    private static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    [Fact]
    public void RowsWithArraysAndInnerRecordsAreRead()
    {
        using var folder = new ResourceFolder();
        folder.Write("Cards/shopbundle.json", """[{"id": 4, "bundleItemList": [50006, 101], "item10Count": "2"}]""");
        // The class TableShopBundle leads to shopbundle.json in the named folder.
        var bundle = Assert.Single(TableManager.Instance.GetTable<TableShopBundle>("Cards"));
        Assert.Equal((4, 101, "2"), (bundle.GetID(), bundle.bundleItemList[1], bundle.item10Count));

        var letter = JsonSerializer.Deserialize<LetterRewards>(
            """{"_id": "a", "content": {"coin": 5}, "info": {"title": "Hello"}}""",
            Fields
        )!;
        Assert.Equal(("a", 5, "Hello"), (letter._id, letter.content.coin, letter.info.title));
    }
}

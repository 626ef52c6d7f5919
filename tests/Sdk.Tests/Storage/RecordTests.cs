/*
 * Holds the record classes of the save to two text lists, and pins down their JSON form, their
 * tolerance when reading and the way they count changes. ReadTable parses the list of records, and
 * the tests build the classes by reflection and compare them with it. Json writes a record through
 * a SaveWriter and parses the result, while Read fills a record from a text. AssertChange runs one
 * action and looks at the version and the two force flags of the save manager, which all records
 * share.
 */
using System.Buffers;
using System.Collections;
using System.Text;
using System.Text.Json;
using Engine;
using Sdk.Storage;

namespace Sdk.Tests.Storage;

public class RecordTests : SaveFixture
{
    /// <summary>A field in the table of records; <c>Force</c> counts the exclamation marks behind it.</summary>
    private sealed record Field(string Type, string Name, int Force)
    {
        /// <summary>
        /// The saved name with its first letter raised, so maxLevel is looked up as the property
        /// MaxLevel.
        /// </summary>
        public string Property => char.ToUpperInvariant(Name[0]) + Name[1..];
    }

    /// <summary>
    /// Reads the lists in the source tree, reached by a path relative to the resources folder.
    /// </summary>
    private static IEnumerable<string> ReadLines(string name) =>
        File.ReadLines(Path.Combine(Resources.Folder, "../src/Sdk/Storage", name));

    /// <summary>The table of records, read by itself and not by what makes the classes.</summary>
    private static Dictionary<string, List<Field>> ReadTable()
    {
        var table = new Dictionary<string, List<Field>>();
        foreach (var line in ReadLines("records.txt"))
        {
            // Blank lines and lines whose first word begins with # are skipped.
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var first, .. var more] || first[0] == '#')
                continue;
            // A leading space makes the line a field of the record above it: " int level !!"
            // becomes type int, name level, force 2. Last finds that record because entries are
            // only added here, so the dictionary lists them in the order of the table. A type must
            // not hold a space, or the split would tear it apart.
            if (line[0] == ' ')
                table.Last().Value.Add(new(first, more[0], more.Length > 1 ? more[1].Length : 0));
            else
                // After a colon stands an amount, which is saved in two parts.
                table[first] = more is [":", ..] ? [new("amount", "_vc0", 1), new("amount", "_vc1", 1)] : [];
        }
        return table;
    }

    [Fact]
    public void NoFieldThatWasEverSavedIsRenamedRetypedOrRemoved()
    {
        var saved = ReadLines("saved-fields.txt").Where(static line => line.Length > 0 && line[0] != '#').ToHashSet();
        // The question mark is cut off, so a field may change between string and string? without
        // counting as retyped.
        var now = (
            from record in ReadTable()
            from field in record.Value
            select $"{record.Key}.{field.Name} {field.Type.TrimEnd('?')}"
        ).ToHashSet();

        Assert.True(
            saved.IsSubsetOf(now),
            $"records.txt has no longer: {string.Join(", ", saved.Except(now))}. A field that is renamed, retyped or removed is a lost "
                + "value for every player. Put the line back as it was, and give a new name to what is new."
        );
        Assert.True(
            now.IsSubsetOf(saved),
            "New fields need a line at the end of src/Sdk/Storage/saved-fields.txt, which guards their names from now on:\n"
                + string.Join('\n', now.Except(saved))
        );
    }

    [Fact]
    public void EveryRecordKeepsItsTable()
    {
        var table = ReadTable();
        // Guards against a table that was read wrongly: with no records the loop below would pass
        // without checking anything.
        Assert.True(table.Count > 100);
        foreach (var (name, fields) in table)
        {
            var type = typeof(StorageBase).Assembly.GetType("Sdk.Storage." + name, true)!;
            var record = (StorageBase)Activator.CreateInstance(type)!;
            // Compares names and order, so a field that is written in another place fails too.
            Assert.Equal(fields.Select(field => field.Name), Json(record).EnumerateObject().Select(member => member.Name));
            // The two parts of an amount are not looked up as properties;
            // AmountsReadBackWhateverTheirSplit checks amounts as a whole.
            foreach (var field in fields.Where(field => field.Type != "amount"))
            {
                var where = $"{name}.{field.Name}";
                var property = type.GetProperty(field.Property) ?? throw new MissingMemberException(where);
                // Only containers have an angle bracket in their type. A map is written as an
                // object, anything else as an array, and both start empty.
                if (field.Type.Contains('<', StringComparison.Ordinal))
                {
                    Assert.Equal(field.Type.StartsWith("map", StringComparison.Ordinal) ? "{}" : "[]", Json(record, field));
                    AssertChange(where, 1, field.Force, () => AddEntry(property.GetValue(record)!));
                }
                else if (field.Type.StartsWith("Storage", StringComparison.Ordinal))
                {
                    Assert.Equal(field.Type, property.PropertyType.Name);
                    // An inner record cannot be exchanged from outside, only changed in place.
                    Assert.False(property.CanWrite, where);
                }
                else
                {
                    Assert.Equal(FirstValue(field.Type), Json(record, field));
                    // The sample differs from the first value of its type; otherwise setting it
                    // would be no change and the next check would fail.
                    var value = Sample(property.PropertyType);
                    AssertChange(where, 1, field.Force, () => property.SetValue(record, value));
                    // Setting an equal value must neither raise the version nor ask for a write.
                    AssertChange(where, 0, 0, () => property.SetValue(record, value));
                    Assert.Equal(value, property.GetValue(record));
                }
            }

            // A written record reads back the same; reading is no change; a reset leaves the plain record.
            var text = Json(record).GetRawText();
            // By now the record holds samples in its plain fields and one entry in each container,
            // so the copy has something to read.
            var copy = (StorageBase)Activator.CreateInstance(type)!;
            AssertChange(name, 0, 0, () => Read(copy, text));
            Assert.Equal(text, Json(copy).GetRawText());
            record.Clear();
            // Clear leaves an empty text where a new record has null, so the nulls of the new
            // record are replaced before comparing.
            var plain = Json((StorageBase)Activator.CreateInstance(type)!)
                .GetRawText()
                .Replace("null", "\"\"", StringComparison.Ordinal);
            Assert.Equal(plain, Json(record).GetRawText());
        }
    }

    [Fact]
    public void TheTextHasItsExactForm()
    {
        var record = new StorageDynamicDifficulty();
        record.LastLevelExpression[7] = 2;
        record.LastLevelExpression[-3] = 0.1f;
        record.LastLevelExpression[8] = 1e20f;
        // Entries stay in the order they were added. A whole float gets ".0", 0.1f is written
        // short, and a very large one takes an exponent.
        Assert.Equal(
            """{"lastLevelExpression":{"7":2.0,"-3":0.1,"8":1E+20},"changeLevel":0,"lastDifficulty":0,"currentDifficulty":0}""",
            Json(record).GetRawText()
        );

        var ads = new StorageAdData();
        ads.AdPlayTimeDic[1] = null!;
        Assert.Equal("""{"lastResetTime":null,"adPlayTimeDic":{"1":null},"adPlayCountDic":{}}""", Json(ads).GetRawText());
        // Leaving out nulls drops the field lastResetTime but not the null inside the map, whose
        // key would otherwise be lost.
        Assert.Equal("""{"adPlayTimeDic":{"1":null},"adPlayCountDic":{}}""", Json(ads, nulls: false).GetRawText());
        var copy = new StorageAdData();
        Read(copy, Json(ads).GetRawText());
        Assert.Null(copy.AdPlayTimeDic[1]);
    }

    [Fact]
    public void AnOddTextFillsWhatItCan()
    {
        // The values set here show what survives: null leaves Status at 4, and an object in the
        // place of a number leaves PurchasedOrder at 2.
        var node = new StorageNode { Status = 4, PurchasedOrder = 2 };
        Read(
            node,
            """
            {"unknown":[1],"ID":"12345678901","status":null,"selectedItemId":"chair","purchasedOrder":{"a":1},
             "items":[{"id":"a","status":2},null,{"id":"b","locked":true}]}
            """
        );
        // The quoted id is read as a number although it is too large for 32 bits. The unknown
        // field is skipped, and so is the null among the items.
        Assert.Equal((12345678901, 4, "chair", 2), (node.Id, node.Status, node.SelectedItemId, node.PurchasedOrder));
        Assert.Equal(["a", "b"], node.Items.Select(item => item.Id));
        Assert.True(node.Items[^1].Locked);
    }

    [Theory]
    [InlineData("12.0", 12)]
    [InlineData("1.2e1", 12)]
    [InlineData("true", 1)]
    [InlineData("\"12.0\"", 12)]
    [InlineData("1e12", 5)]
    [InlineData("\"many\"", 5)]
    public void AWholeNumberIsReadHoweverItIsWritten(string written, int expected)
    {
        // Starts at 5, so a value that cannot be read, such as 1e12, which is beyond an int, shows
        // as 5 still in place.
        var game = new StorageGame { MaxLevel = 5 };
        var profile = new StorageHotel { RemoveAd = true };
        Read(game, $$"""{"maxLevel":{{written}}}""");
        Read(profile, $$"""{"guiderStepArray":[1,{{written}},3],"removeAd":0.0,"musicClose":1}""");
        Assert.Equal((expected, false, true), (game.MaxLevel, profile.RemoveAd, profile.MusicClose));
        // In a list there is no old value to keep, so an unreadable entry is dropped and its
        // neighbours close up: [1, 3].
        Assert.Equal(expected == 5 ? [1, 3] : [1, expected, 3], profile.GuiderStepArray);
    }

    [Fact]
    public void ContainersCountTheirChanges()
    {
        var list = new StorageList<int>(true);
        // Three items added together are one step. The contents then run [4,1,2], [1,2], [2,1],
        // [2,7,1], and the two calls through the interface add a 5 and take it away again.
        AssertChange("add range", 1, 1, () => list.AddRange([3, 1, 2]));
        AssertChange("same value", 0, 0, () => list[0] = 3);
        AssertChange("new value", 1, 1, () => list[0] = 4);
        // Removing something absent still counts as a change, in lists and in maps alike.
        AssertChange("remove absent", 1, 1, () => Assert.False(list.Remove(9)));
        AssertChange("remove all", 1, 1, () => Assert.Equal(1, list.RemoveAll(item => item == 4)));
        AssertChange("sort", 1, 1, () => list.Sort((a, b) => b - a));
        AssertChange("insert", 1, 1, () => list.Insert(1, 7));
        // Calls through the interface must count as well, so two calls give two steps.
        AssertChange("as any list", 2, 1, () =>
        {
            IList<int> any = list;
            any.Add(5);
            any.RemoveAt(3);
        });
        // A call that throws must leave version and flags untouched.
        AssertChange("out of range", 0, 0, () => Assert.Throws<ArgumentOutOfRangeException>(() => list.RemoveAt(5)));
        Assert.Equal([2, 7, 1], list);
        AssertChange("clear", 1, 1, list.Clear);

        var map = new StorageDictionary<string, int>(true, true);
        // Zero is also what an int starts with, yet a new key is a change, while setting zero
        // again is none.
        AssertChange("new key", 1, 2, () => map["a"] = 0);
        AssertChange("same value", 0, 0, () => map["a"] = 0);
        AssertChange("present key", 0, 0, () => Assert.Throws<ArgumentException>(() => map.Add("a", 1)));
        AssertChange("remove absent", 1, 2, () => Assert.False(map.Remove("b")));
        AssertChange("as any map", 1, 2, () => ((IDictionary<string, int>)map)["c"] = 3);
        AssertChange("clear", 1, 2, map.Clear);
        AssertChange("clear empty", 1, 2, map.Clear);

        // The version wraps round from its largest value to 0 and does not throw.
        Manager.LocalVersion = ulong.MaxValue;
        map["a"] = 1;
        Assert.Equal(0ul, Manager.LocalVersion);
    }

    [Fact]
    public void EveryWayToRearrangeAListCountsAsAChange()
    {
        Restart();
        // The changes below build on each other: every expected content is the starting point of
        // the next, so their order matters.
        StorageList<int> list = [3, 1];
        (Action Change, int[] Then)[] changes =
        [
            (() => list.InsertRange(1, [5, 4]), [3, 5, 4, 1]),
            (list.Reverse, [1, 4, 5, 3]),
            (list.Sort, [1, 3, 4, 5]),
            (() => list.RemoveRange(1, 2), [1, 5]),
        ];
        foreach (var (change, then) in changes)
        {
            var version = Manager.LocalVersion;
            change();
            Assert.Equal(then, list);
            // Only growth is asked for here, not the number of steps.
            Assert.True(Manager.LocalVersion > version);
        }
    }

    [Fact]
    public void AmountsReadBackWhateverTheirSplit()
    {
        // A fixed seed makes the random splits the same in every run.
        Host.Random = new(5);
        var coin = new StorageCoin();
        AssertChange("nothing to nothing", 0, 0, () => coin.SetValue(0));
        AssertChange("below nothing", 1, 1, () => coin.SetValue(-5));
        // 16,777,217 is the first whole number that a float cannot hold, and the last two lie at
        // the edge of int. Many rounds give many splits, and all must add up exactly.
        foreach (var amount in new[] { 1, 2, 100, 16_777_217, int.MaxValue - 1, int.MaxValue })
            for (var time = 0; time < 200; time++)
            {
                // Back to zero first, or setting the same amount again would be no change.
                coin.SetValue(0);
                AssertChange($"{amount}", 1, 1, () => coin.SetValue(amount));
                Assert.Equal(amount, coin.GetValue());
            }
        AssertChange("same amount", 0, 0, () => coin.SetValue(int.MaxValue));

        var owner = new StorageHotel();
        owner.DiamondData.SetValue(100);
        owner.Clear();
        // Clearing the owner does not touch the amount inside it.
        Assert.Equal(100, owner.DiamondData.GetValue());
        Read(owner.DiamondData, """{"_vc0":12.5,"_vc1":3}""");
        // The 3 is read and added to the 100 held before; the fraction 12.5 does not enter the
        // amount.
        Assert.Equal(103, owner.DiamondData.GetValue());
    }

    /// <summary>
    /// The save's version must grow by so many steps. With force 1 the save is then written at once, with 2 also uploaded.
    /// </summary>
    private static void AssertChange(string what, ulong steps, int force, Action change)
    {
        var before = Manager.LocalVersion;
        // The flags stay raised once a change has set them, so they are lowered before the action
        // to show this change alone.
        Manager.SyncForce = false;
        Manager.SyncForceRemote = false;
        change();
        var seen = (Manager.LocalVersion - before, Manager.SyncForce, Manager.SyncForceRemote);
        Assert.True((steps, force > 0, force > 1) == seen, $"{what}: {seen}");
    }

    private static void AddEntry(object container)
    {
        // A list has one type argument and a map two, which are just the parameters of the Add
        // that is looked up.
        var types = container.GetType().GetGenericArguments();
        container.GetType().GetMethod("Add", types)!.Invoke(container, [.. types.Select(Sample)]);
        Assert.Single((IEnumerable)container);
    }

    /// <summary>
    /// The text holds quotes and a line break so that escaping is tried as well. Bool comes before
    /// the other primitives because it has no MaxValue.
    /// </summary>
    private static object Sample(Type type) =>
        type == typeof(string) ? "Pelican \"3\"\n"
        : type == typeof(bool) ? true
        : type.IsPrimitive ? type.GetField("MaxValue")!.GetValue(null)!
        : Activator.CreateInstance(type)!;

    private static string FirstValue(string type) =>
        type switch
        {
            "string" => "\"\"",
            "string?" => "null",
            "bool" => "false",
            _ => "0",
        };

    private static string Json(StorageBase record, Field field) => Json(record).GetProperty(field.Name).GetRawText();

    private static JsonElement Json(StorageBase record, bool nulls = true)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var save = new SaveWriter(buffer, nulls);
        ((ISaved)record).Write(save);
        // The JSON writer holds back what it has written until it is flushed; without this the
        // buffer would be incomplete.
        save.Json.Flush();
        return JsonDocument.Parse(Encoding.UTF8.GetString(buffer.WrittenSpan)).RootElement;
    }

    private static void Read(StorageBase record, string json) => ((ISaved)record).Read(JsonDocument.Parse(json).RootElement);
}

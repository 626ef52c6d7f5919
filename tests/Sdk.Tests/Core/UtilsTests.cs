/*
 * Exercises the general helpers: time and number formats, text clean-up and hashes, weighted
 * picks, encryption, device facts, arrays and logging. Most tests call static methods and compare
 * exact results, which relies on the clock standing at Noon. Several change process-wide state
 * such as the zone, the culture, the device facts or the open player folder, and some put it back
 * themselves. The encryption tests go from plain cipher calls up to keys that must survive damaged
 * or late files on disk.
 */
using System.Globalization;
using System.Text;
using Engine;
using Engine.Data;
using Sdk.Assets;
using Sdk.Collections;
using Sdk.Core;
using Sdk.Storage;
using Sdk.Tests.Storage;

namespace Sdk.Tests.Core;

public class UtilsTests : SaveFixture
{
    /// <summary>The present time of these tests, in seconds since 1970.</summary>
    private const int Noon = 1_715_947_200;

    /// <summary>
    /// The largest unit in the format takes up what would belong to missing larger ones: 3725
    /// seconds are 1 hour, 2 minutes and 5 seconds, or 62 minutes and 5 seconds without %hh.
    /// Doubled letters pad to two digits, single ones do not, and a begun day is not rounded up:
    /// 863999 seconds still give 09.
    /// </summary>
    [Theory]
    [InlineData("%hh:%mm:%ss", 3725, "01:02:05")]
    [InlineData("%mm:%ss", 3725, "62:05")]
    [InlineData("%dd %hh:%mm", 90061, "01 01:01")]
    [InlineData("%d:%h", 864000, "10:0")]
    [InlineData("%dd", 863999, "09")]
    [InlineData("%dd", 864000, "10")]
    public void DurationsAreWrittenAsTheirFormatSays(string format, int seconds, string text) =>
        Assert.Equal(text, Utils.GetTimeString(format, seconds));

    [Fact]
    public void TimesCountFromTheEpochInUtc()
    {
        // The zone is shared by the whole process, so it is restored in the finally block even
        // when an assertion fails.
        var zone = Host.Zone;
        try
        {
            Host.Zone = TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(2), "test", "test");
            Assert.Equal(Noon, Utils.TotalSeconds());
            Assert.Equal(Noon * 1000L, Utils.GetTimeStamp());
            // Tomorrow begins at UTC midnight, twelve hours after Noon. By the zone set above,
            // where it is 14:00, it would be ten hours.
            Assert.Equal(Noon + 12 * 3600, Utils.GetTomorrowTimestamp());
            Assert.Equal(0, Utils.GetTimeStamp(new DateTime(1970, 1, 1, 2, 0, 0, DateTimeKind.Local)));
            // Unlike the day limits, the printed date follows the zone: 12:00 UTC is shown as
            // 14:00.
            Assert.Equal("14:00", Utils.GetTimeStampDateString(Utils.TotalMilliseconds(), "HH:mm"));
            // These two seconds lie on either side of UTC midnight, though both fall on the same
            // day two hours further east.
            Assert.False(Utils.IsSameDay(86399, 86400));
            Assert.Equal(-10, Utils.Countdown(Noon - 10));

            // Here summer time begins at midnight: the clock shows 1 when the day begins.
            var spring = TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue, 3, 10);
            var autumn = TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue, 11, 3);
            var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                DateTime.MinValue.Date,
                DateTime.MaxValue.Date,
                TimeSpan.FromHours(1),
                spring,
                autumn
            );
            Host.Zone = TimeZoneInfo.CreateCustomTimeZone("south", TimeSpan.FromHours(-5), "south", "south", "summer", [summer]);
            // Midnight of 10 March is skipped by the clock in this zone. It must still convert,
            // and with the base offset of minus five hours it gives 05:00 UTC.
            Assert.Equal(
                new DateTime(2024, 3, 10, 5, 0, 0),
                Utils.ParseTimeMilliSecond(Utils.GetTimeStamp(new DateTime(2024, 3, 10)))
            );
        }
        finally
        {
            Host.Zone = zone;
        }
    }

    [Fact]
    public void SizesAndMoneyAreWrittenForPlayers()
    {
        // Units step by 1024, so 1536 gives 1.5K. Zero and negative sizes give 0K, and 100 bytes,
        // about 0.098K, round to 0.1K.
        Assert.Equal(
            ["0K", "0K", "0.1K", "0.1K", "1.5K", "1.0M"],
            new[] { 0, -5, 100, 102.4f, 1536, 1048576 }.Select(Utils.FormatSize)
        );
        Assert.Equal("$1,234.50", Utils.FormatMoney(1234.5f));
        var culture = CultureInfo.CurrentCulture;
        // The amount follows the current culture; pattern 3 puts the symbol behind the number with
        // a space between.
        CultureInfo.CurrentCulture = new("") { NumberFormat = { CurrencySymbol = "€", CurrencyPositivePattern = 3 } };
        Assert.Equal("1,234.50 €", Utils.FormatMoney(1234.5f));
        CultureInfo.CurrentCulture = culture;
    }

    [Fact]
    public void TextsAreCleanedLaidOutAndHashed()
    {
        // The control character, the zero-width space and the bird are dropped, and the letters
        // around them close up.
        Assert.Equal("Tern", Utils.Validate("T\u0007er\u200Bn🐦"));
        Assert.Equal("{\n    \"a\": 1\n}", Utils.ConvertJsonString("{\"a\":1}"));
        // MD5 comes out as upper-case hexadecimal, while the SHA-1 in the next line comes out as
        // Base64.
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", Utils.GetMD5Hash("abc"));
        Assert.Equal("qZk+NkcGgWq6PiVxeFDCbJzQ2J0=", Sha1.Hash("abc"));
        Assert.Equal("x/b/a", FilePathTools.ReplaceFirst("a/b/a", "a", "x"));
        Assert.Equal("a/b/a", FilePathTools.ReplaceFirst("a/b/a", "c", "x"));
    }

    [Fact]
    public void AnAddressIsTakenApart()
    {
        // Covers the odd shapes of a query: "c=2=3" has too many parts and gets an empty value,
        // "&&" leaves a nameless key that shows as the double space, "d" has no value, and "A=4"
        // joins "a" because keys ignore case.
        var query = Utils.ParseQueryString("x?a=1&b=&c=2=3&&d&A=4");
        Assert.Equal("a b c  d", string.Join(" ", query.AllKeys));
        Assert.Equal(("1,4", "", ""), (query["a"], query["c"], query["d"]));
    }

    [Fact]
    public void APlayersIdComesBackFromItsText()
    {
        foreach (var id in new ulong[] { 0, 77, ulong.MaxValue })
            Assert.Equal(id, Utils.StringToPlayerId(Utils.PlayerIdToString(id)));
        Assert.Throws<FormatException>(() => Utils.StringToPlayerId("my id"));
        // The text is hexadecimal: sixteen digits fill the 64 bits of an id, so seventeen
        // overflow, whereas letters outside that range are a format error.
        Assert.Throws<OverflowException>(() => Utils.StringToPlayerId(new('f', 17)));
    }

    [Fact]
    public void PicksFollowTheirWeights()
    {
        // A fixed seed makes the picks repeatable. Weights 1, 0 and 3 give index 2 a share of
        // three quarters, about 750 in 1000, and index 1 none.
        Host.Random = new(3);
        var picks = Enumerable.Range(0, 1000).Select(_ => Utils.RandomByWeight(new[] { 1, 0, 3 })).ToList();
        Assert.DoesNotContain(1, picks);
        Assert.InRange(picks.Count(pick => pick == 2), 700, 800);
        // A dictionary yields its key rather than a position. When no weight is above zero, the
        // key added last comes back, and an empty list gives 0.
        Assert.Equal(9, Utils.RandomByWeight(new Dictionary<int, int> { [4] = 0, [9] = 0 }));
        Assert.Equal(0, Utils.RandomByWeight(new List<int>()));
        // Both ends belong to the range. The result is sorted here because its order is random,
        // and a range whose end lies before its start is empty.
        Assert.Equal([1, 2, 3, 4, 5], Utils.GetRandomList(1, 5).Order());
        Assert.Equal([3], Utils.GetRandomList(3, 3));
        Assert.Empty(Utils.GetRandomList(5, 4));
    }

    [Fact]
    public void KeptTextsAreEncryptedAndSurviveDamage()
    {
        Utils.SaveToLocal("group", "geheim 🐦");
        Assert.DoesNotContain("geheim", Preferences.GetString("group"), StringComparison.Ordinal);
        Assert.Equal("geheim 🐦", Utils.ReadFromLocal("group", ""));

        // Text that cannot be decrypted yields the default, but is kept under the key with
        // ".damaged" added, so it is not lost when the next save overwrites the entry.
        Preferences.SetString("group", "damaged");
        Assert.Equal("default", Utils.ReadFromLocal("group", "default"));
        Assert.Equal("damaged", Preferences.GetString("group.damaged"));
        Utils.SaveToLocal("group", "new");
        // Empty text is refused before anything is stored, so the earlier value is still there
        // afterwards.
        Assert.ThrowsAny<ArgumentException>(() => Utils.SaveToLocal("group", ""));
        Assert.Equal("new", Utils.ReadFromLocal("group", "default"));
    }

    [Fact]
    public void CiphersKeepTheirForm()
    {
        var cipher = RijndaelManager.Instance;
        // Padding adds at least one byte, so a text that fills a 16-byte block exactly needs a
        // second one.
        Assert.Equal((16, 32), (cipher.EncryptStringToBytes("a").Length, cipher.EncryptStringToBytes(new('a', 16)).Length));
        // This cipher gives the same bytes for the same text, unlike AESUtils below, whose random
        // start makes every message differ.
        Assert.Equal(cipher.EncryptStringToBytes("same"), cipher.EncryptStringToBytes("same"));
        Assert.Equal("plainText", Assert.ThrowsAny<ArgumentException>(() => cipher.EncryptStringToBytes("")).ParamName);
        Assert.Equal("cipherText", Assert.ThrowsAny<ArgumentException>(() => cipher.DecryptStringFromBytes([])).ParamName);

        foreach (var text in new[] { "", "a", new('b', 16), "Möwe 🐦" })
        {
            var message = AESUtils.AESEncrypt(text)!;
            Assert.Equal(text, AESUtils.AESDecrypt(message));
            Assert.NotEqual(message, AESUtils.AESEncrypt(text));
            // 16 random bytes, then whole blocks.
            Assert.Equal(16 + 16 * (Encoding.UTF8.GetByteCount(text) / 16 + 1), message.Length);
        }
        Assert.Empty(AESUtils.AESDecryptBytes(AESUtils.AESEncrypt([])!)!);
        // 17 bytes are a full random start and a broken block, which gives null; 3 bytes are too
        // short even for the start and throw.
        Assert.Null(AESUtils.AESDecrypt(new byte[17]));
        Assert.ThrowsAny<ArgumentException>(() => AESUtils.AESDecrypt([1, 2, 3]));
    }

    [Fact]
    public void TheKeysOfAFolderStayTheSame()
    {
        PlayerFolder.Open(Folder);
        var key = CipherKeys.Current.PreferencesKey;
        // The damaged file must not lead to new keys, since texts encrypted with the old ones
        // would become unreadable. Opening null, in contrast, brings other keys.
        File.WriteAllText(Path.Combine(Folder, "keys.json"), "damaged");
        PlayerFolder.Open(Folder);
        Assert.Equal(key, CipherKeys.Current.PreferencesKey);
        PlayerFolder.Open(null);
        Assert.NotEqual(key, CipherKeys.Current.PreferencesKey);

        // Keys that the disk did not take at first are written before something needs them.
        var late = Path.Combine(Folder, "late");
        // A directory occupies the name under which the new key file is written, so the first
        // attempt fails until it is deleted.
        var blocker = Directory.CreateDirectory(Path.Combine(late, "keys.json.new"));
        PlayerFolder.Open(late);
        blocker.Delete();
        Singletons.Reset();
        Utils.SaveToLocal("a", "kept");
        // Opening again drops what was in memory; "kept" can only be decrypted if SaveToLocal had
        // written the keys to disk first.
        PlayerFolder.Open(late);
        Singletons.Reset();
        Assert.Equal("kept", Utils.ReadFromLocal("a", ""));
    }

    [Fact]
    public void TheDeviceIdOfASaveStays()
    {
        var facts = DeviceHelper.Facts;
        try
        {
            Restart();
            DeviceHelper.Facts = new Machine("first", "iOS 14.5.1");
            Assert.Equal("first", DeviceHelper.GetDeviceId());
            // The id is taken from the device once and then read from the save, so a change of
            // machine does not alter it.
            DeviceHelper.Facts = new Machine("second", "Android OS 10 / API-29 (QKQ1.190910.002)");
            Assert.Equal("first", DeviceHelper.GetDeviceId());
            Assert.Equal("first", Manager.GetStorage<StorageCommon>().DeviceId);
            // The system version does follow the current facts: on Android it is the API level
            // with 0 behind it, on iOS the first two numbers, 14 and 5.
            Assert.Equal((29, 0), (DeviceHelper.s_mainOSVersion, DeviceHelper.s_secondaryOSVersion));
            DeviceHelper.Facts = new Machine("", "iOS 14.5.1");
            Assert.Equal((14, 5), (DeviceHelper.s_mainOSVersion, DeviceHelper.s_secondaryOSVersion));
        }
        finally
        {
            DeviceHelper.Facts = facts;
        }
    }

    /// <summary>
    /// Lets the log test hand over an argument whose conversion to text fails.
    /// </summary>
    private sealed class Unreadable
    {
        public override string ToString() => throw new InvalidOperationException("broken");
    }

    private sealed class Machine(string id, string system) : DeviceFacts
    {
        public override string UniqueIdentifier => id;

        public override string OSName => system;
    }

    [Fact]
    public void ATextIsReadByItsPathOrItsAddress()
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, "Grüße");
        Assert.Equal(("Grüße", "Grüße"), (Utils.WWWLoadText(file), Utils.WWWLoadText(new Uri(file).AbsoluteUri)));
        File.Delete(file);
    }

    /// <summary>
    /// Angles are first brought into one full turn: -100 becomes 260 and goes to 270, 460 becomes
    /// 100 and goes to 90. An exact half such as 45 or 225 goes down, and 316 passes 360 and ends
    /// at 0.
    /// </summary>
    [Theory]
    [InlineData(45, 0)]
    [InlineData(46, 90)]
    [InlineData(225, 180)]
    [InlineData(-100, 270)]
    [InlineData(316, 0)]
    [InlineData(460, 90)]
    public void ABuildingTurnsToTheNearestQuarter(float turned, float amended)
    {
        var building = new GameObject("Building") { Rotation = turned };
        Utils.AmendBuildingRotation(building);
        Assert.Equal(amended, building.Rotation);
    }

    /// <summary>
    /// With null, searching gives index -1 and the default value 0, and appending 7 gives an array
    /// of one.
    /// </summary>
    [Theory]
    [InlineData(null, "7", -1, 0)]
    [InlineData(new[] { 1, 2 }, "1,2,7", 1, 2)]
    public void AMissingArrayCountsAsEmpty(int[]? array, string withSeven, int placeOfEven, int even)
    {
        Assert.Equal(withSeven, Utils.ArrayToString(Utils.ArrayAdd(array, 7)));
        Assert.Equal(withSeven, Utils.ArrayToString(ArrayExtensions.Append(array, 7)));
        Assert.Equal(placeOfEven, Utils.ArrayFindIndex(array, static each => each % 2 == 0));
        Assert.Equal(even, Utils.ArrayFind(array, static each => each % 2 == 0));

        // Places before the start and behind the end give the default instead of throwing.
        Assert.Equal(-9, array.GetWithDefault(-1, -9));
        Assert.Equal(array is null ? -9 : 2, array.GetWithDefault(1, -9));
        Assert.Equal(-9, array.GetWithDefault(2, -9));
    }

    [Fact]
    public void SpansCountFromNow()
    {
        // A moment 90 seconds ahead counts as 90 to go, or as -90 seconds past.
        Assert.Equal((90, -90), (Utils.Countdown(Utils.ParseTimeFromNow(90)), Utils.PastTime(Utils.ParseTime(Noon + 90))));
    }

    [Fact]
    public void ALineOfTheLogBeginsWithTheTime() =>
        Assert.Matches(@"^\d\d:\d\d:00\.000 a 1$", DebugUtil.GetLogString("a {0}", 1));

    [Fact]
    public void ALogNeverThrowsAndKeepsItsErrorsWhenItIsOff()
    {
        Lines.Clear();
        // Until the switch is set back, LogG and Log must leave no line.
        DebugUtil.LogEnable = false;
        DebugUtil.LogG("quiet");
        DebugUtil.Log(new object());
        DebugUtil.LogEnable = true;
        DebugUtil.Assert(true, "holds");
        DebugUtil.Assert(false, "fails");
        DebugUtil.ThrowException("{0} {1}", "one too few");
        DebugUtil.LogWarning((object?)null);
        DebugUtil.LogError(7);
        DebugUtil.LogError((string)null!, 1);
        DebugUtil.LogError("{0}", new Unreadable());
        DebugUtil.LogError(new Unreadable());
        // Each faulty call still leaves one line: a format that cannot be filled is written as it
        // stands, while a null or an object without readable text gives an empty line. The
        // assertion that holds writes nothing.
        Assert.Equal(["fails", "{0} {1}", "", "7", "", "{0}", ""], Lines);
    }
}

/*
 * Pins down the formats that clients and stored data rely on: protobuf bytes, packing and
 * encryption of bodies, the login checksum, the service tables and the JSON form. Many expected
 * values are written out instead of computed, so a change on both the writing and the reading side
 * is still noticed. WorkedByHand serves two tests: one compares its bytes, the other lets the
 * system's protoc read the same messages. Decode runs that program, and ProtocFact skips the test
 * where it is not installed.
 */
using System.Diagnostics;
using System.Text;
using Google.Protobuf;
using Protocol.Uploads;

namespace Server.Tests;

public class ProtocolTests
{
    /// <summary>
    /// Each text is a key, then a length or a value; the spaces are only for reading. A key is the
    /// field number times 8 plus the wire type, in groups of seven bits with the lowest first: 8A01
    /// is 10 + 128 = 138 = 17 * 8 + 2, so field 17 with a length before its content. In the same
    /// way AC02 is 44 + 2 * 128 = 300. A negative int32 such as -1 takes ten bytes, as it is
    /// widened to 64 bits.
    /// </summary>
    private static readonly (IMessage Message, string Bytes)[] WorkedByHand =
    [
        (new SBindApple { AppleAccountId = "a" }, "8A01 01 61"),
        (new SGetConfig { Config = new() }, "42 00"),
        (new CGetProfile { OldVersion = 7 }, "10 07"),
        (new SUpdateProfile { Profile = new() { Version = 300 } }, "12 03 10 AC02"),
        (
            new SGetPlayerProperties
            {
                PlayerProperties = new() { PlayerId = "1", MaxLevelId = 2 },
            },
            "12 06 0A 01 31 D802 02"
        ),
        (
            new CLogin
            {
                AdjustId = "a",
                Platform = Platform.Google,
                AppleAuthorizationCode = "b",
            },
            "42 01 61 8001 03 D201 01 62"
        ),
        (
            new CUploadFile
            {
                File = new() { FileType = "jpg", FileData = ByteString.CopyFrom(0xFF) },
            },
            "0A 08 0A 03 6A7067 1A 01 FF"
        ),
        (new SUploadFile { FileRul = "u" }, "0A 01 75"),
        (new Gift { SenderFacebookId = "s", IsToday = true }, "1A 01 73 40 01"),
        (new Mail { ExtraInfo = new(), ValidTime = 1 }, "8201 00 8801 01"),
        (new Payment { IsoCurrencyCode = "E", LocalizedPrice = "1" }, "8A01 01 45 9A01 01 31"),
        (new ResActivity { ResourcePath = { "r" }, ActivitySubType = "s" }, "42 01 72 4A 01 73"),
        (new Protocol.Activity { ActivitySubType = "s" }, "42 01 73"),
        (new BundleResActivity { Config = "c", ImgUrl = "i" }, "32 01 63 4A 01 69"),
        (new Request { CHeartBeat = new() }, "8204 00"),
        (new Response { Errno = ErrorCode.ProfileNotExistsError }, "08 31"),
        (
            new BiEvent.Types.Common
            {
                AdjustId = "a",
                CampaignTypeCode = -1,
                Sequence = 1,
            },
            "8202 01 61 D003 FFFFFFFFFFFFFFFFFF01 E003 01"
        ),
        (new BiEventCommon { CommonMonetizationIAPEvent = new() { TransctionId = "t" } }, "8201 03 2A 01 74"),
        (new BiEventPennmark { LevelInfo = new() { Coin = 5 } }, "52 02 48 05"),
        (new BiEventPennmark.Types.ItemChange { Reason = BiEventPennmark.Types.ItemChangeReason.LevelPlay }, "28 0B"),
        (new BiEventQuillane { LevelInfo = new() { ActivityData = "a" } }, "52 04 8A02 01 61"),
        (new Personas { LastLoginDate = 1, RevenueAdsTotal = 1.5f }, "B002 01 E502 0000C03F"),
    ];

    [Fact]
    public void GapsAndOddNumbersAreOnTheWire() =>
        Assert.All(WorkedByHand, each =>
            Assert.Equal(each.Bytes.Replace(" ", ""), Convert.ToHexString(each.Message.ToByteArray()))
        );

    [Fact]
    public void NoLogShowsWhatAMessageHolds()
    {
        // A message with a token must print just as an empty one does. The formatter called
        // directly does show the token, which proves that the field was set and only ToString
        // hides it.
        Assert.Equal($"{new CLogin()}", $"{new CLogin { RefreshToken = "secret" }}");
        Assert.Contains("secret", JsonFormatter.Default.Format(new CLogin { RefreshToken = "secret" }));
    }

    [ProtocFact]
    public void TheSystemsProtocReadsWhatWeWrite()
    {
        var login = new CLogin { DeviceId = "d", Platform = Platform.Google };
        var hotel = new BiEventQuillane
        {
            ItemChange = new() { Amount = -5, Reason = BiEventQuillane.Types.ItemChangeReason.MapPorduce },
        };

        // The names come from the .proto definitions that protoc reads, so odd spellings such as
        // file_rul have to match there too.
        Assert.Equal("""c_login { device_id: "d" platform: PLATFORM_GOOGLE }""", Decode(new Request { CLogin = login }));
        Assert.Equal("item_change { amount: -5 reason: ITEM_CHANGE_REASON__MAP_PORDUCE }", Decode(hotel));
        Assert.Equal("file_rul: \"u\"", Decode(new SUploadFile { FileRul = "u" }));
        // Where protoc finds no definition for a field, it prints the number in place of a name,
        // as in 17: "a". The pattern looks for such a number before a colon or a brace.
        Assert.All(WorkedByHand, each => Assert.DoesNotMatch(@"(^| )\d+(:| \{)", Decode(each.Message)));
    }

    // A test vector of RFC 6229, and the three examples that are quoted wherever the cipher is described.
    [Theory]
    [InlineData("\u0001\u0002\u0003\u0004\u0005", "\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0\0", "B2396305F03DC027CCC3524A0A1118A8")]
    [InlineData("Key", "Plaintext", "BBF316E8D940AF0AD3")]
    [InlineData("Wiki", "pedia", "1021BF0420")]
    [InlineData("Secret", "Attack at dawn", "459448701A190F4FA514250A38D4")]
    public void TheCipherIsRC4(string key, string plain, string cipher)
    {
        Assert.Equal(cipher, Convert.ToHexString(RC4.Encrypt(Encoding.ASCII.GetBytes(key), Encoding.ASCII.GetBytes(plain))));
        // The text overload returns Base64 of two bytes for each character here: the five letters
        // of pedia give ten bytes, not the five of the byte overload above.
        Assert.Equal(2 * plain.Length, Convert.FromBase64String(RC4.Encrypt(key, plain)).Length);
        Assert.Equal(plain, RC4.Decrypt(key, RC4.Encrypt(key, plain)));
    }

    /// <summary>
    /// Device and secret are joined in this order, so the value is the well-known SHA-1 of abc, in
    /// lower-case hex.
    /// </summary>
    [Fact]
    public void TheLoginChecksumIsSha1OfDeviceAndSecret() =>
        Assert.Equal("a9993e364706816aba3e25717850c26c9cd0d89d", new BodyCodec("c").LoginChecksum("ab"));

    /// <summary>
    /// Packing starts above 1024 bytes of encoded message: exactly 1024 stays plain, 1025 is
    /// packed, and nothing is packed where the endpoint does not allow it.
    /// </summary>
    [Theory]
    [InlineData(1024, true, false)]
    [InlineData(1025, true, true)]
    [InlineData(1025, false, false)]
    public void LongBodiesArePackedWhereAllowed(int size, bool allowed, bool expected)
    {
        // A text has three bytes before it: its field's number, and two for its length.
        var message = new ClientConfig { Json = new('x', size - 3) };
        var body = Device.Codec.Encode(message, allowed, out var packed);
        Assert.Equal(expected, packed);
        Assert.Equal(message, Device.Codec.Decode(new ClientConfig(), body, packed));
    }

    [Fact]
    public void ABombOrACutBodyDoesNotUnpack()
    {
        // The zeros pack to a small body, so the limit has to apply to what comes out, not to what
        // goes in.
        Assert.Throws<InvalidDataException>(() => BodyCodec.Gunzip(BodyCodec.Gzip(new byte[BodyCodec.MaxBytes + 1])));
        var whole = BodyCodec.Gzip(Encoding.ASCII.GetBytes(string.Join(' ', Enumerable.Range(0, 200))));
        // Each proper prefix must be refused, even one that lacks only the last byte of the gzip
        // trailer, where the content itself is already complete.
        for (var length = 1; length < whole.Length; length++)
            Assert.Throws<InvalidDataException>(() => BodyCodec.Gunzip(whole[..length]));
    }

    // Of five requests and events, those that the table of this class knows.
    [Theory]
    [InlineData("", "CHeartBeat CListLeaderboard CGetPersonas GAME_EVENT_PASS_LV30 GAME_EVENT_FTE_PASS_1_15")]
    [InlineData("LeaderboardAPIConfig", "CHeartBeat CListLeaderboard")]
    [InlineData("QuillaneAPIConfig", "CHeartBeat GAME_EVENT_FTE_PASS_1_15")]
    [InlineData("Unknown", "CHeartBeat")]
    public void TheNamedServiceAloneAddsItsRows(string className, string expected)
    {
        // An empty name takes the rows of all services, and an unknown one leaves just the common
        // rows, to which CHeartBeat belongs.
        var table = APIConfig.Build(className);
        string[] names = ["CHeartBeat", "CListLeaderboard", "CGetPersonas", "GAME_EVENT_PASS_LV30", "GAME_EVENT_FTE_PASS_1_15"];
        // A name counts as known when it is either an endpoint or a tracking event, since a
        // service adds rows of both kinds. The result keeps the order of names, which the expected
        // texts must follow.
        var known = names.Where(name => table.Entries.ContainsKey(name) || table.Tracking.Any(row => row.eventName == name));
        Assert.Equal(expected, string.Join(' ', known));
    }

    /// <summary>
    /// Single fails when both rows are kept, and enableAdjust must have the value of the row that
    /// stays.
    /// </summary>
    [Fact]
    public void OfTwoTrackingRowsWithOneNameTheFirstStays() =>
        Assert.True(
            APIConfig.TrackingRows.Single(row => row.eventName == "marketing_purchase_probability_most_likely").enableAdjust
        );

    [Fact]
    public void AReplyIsKeptAsJsonByItsPropertyNames()
    {
        var reply = new SGetResActivities
        {
            Activities =
            {
                new ResActivity
                {
                    ActivityId = "a",
                    StartTime = 5,
                    ResourcePath = { "r" },
                    ActivityMode = ActivityMode.CustomMode,
                },
            },
        };
        // Fields left at their defaults are written too, and an enum appears as its number, so
        // CustomMode is 1.
        const string Json =
            """{"Activities":[{"ActivityId":"a","ActivityType":"","StartTime":5,"EndTime":0,"RewardEndTime":0,"Config":"","""
            + "\"ManualEnd\":false,\"ResourcePath\":[\"r\"],\"ActivitySubType\":\"\",\"ActivityMode\":1,\"UserData\":\"\",\"IsTest\":false}]}";

        Assert.Equal(Json, MessageJson.Write(reply));
        // An unknown property is skipped and a missing one keeps its default: without IsTest the
        // activity reads as false, which equals the reply.
        Assert.Equal(reply, MessageJson.Read<SGetResActivities>(Json.Replace("\"IsTest\"", "\"Other\"")));
        // A null in a field, in a list or for a list, a cut text and an empty one all give null
        // instead of an exception or a half-filled message.
        Assert.All(
            ["""{"Activities":[{"UserData":null}]}""", """{"Activities":[null]}""", """{"Activities":null}""", "{", ""],
            text => Assert.Null(MessageJson.Read<SGetResActivities>(text))
        );
    }

    private static string Decode(IMessage message)
    {
        // With --decode, protoc reads binary from its input and needs the full message name and
        // the .proto file that defines it, looked up in the folder given by -I.
        string[] arguments =
        [
            "-I",
            Path.Combine(AppContext.BaseDirectory, "Messages"),
            "--decode",
            message.Descriptor.FullName,
            message.Descriptor.File.Name,
        ];
        using var protoc = Process.Start(
            new ProcessStartInfo(ProtocFactAttribute.Protoc, arguments)
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            }
        )!;
        protoc.StandardInput.BaseStream.Write(message.ToByteArray());
        // Closing the input marks the end of the message; without it protoc would go on waiting
        // and the read below would not return.
        protoc.StandardInput.Close();
        // Reading comes before waiting for the exit, because protoc would block on a full output
        // pipe while the test waited for it.
        var text = protoc.StandardOutput.ReadToEnd();
        protoc.WaitForExit();
        Assert.Equal(0, protoc.ExitCode);
        // Lines are trimmed and joined by single spaces, so a nested message can be compared as
        // one line.
        return string.Join(' ', text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));
    }

    private sealed class ProtocFactAttribute : FactAttribute
    {
        public const string Protoc = "/usr/bin/protoc";

        /// <summary>
        /// A null Skip lets the test run; a text skips it and is shown as the reason.
        /// </summary>
        public ProtocFactAttribute() => Skip = System.IO.File.Exists(Protoc) ? null : "Needs the package protobuf-compiler.";
    }
}

/*
 * Checks a loose set of helpers for angles, times, text files, number parsing, copied nodes and
 * random choice. The tests share no state of their own, and most pin down a limit: the axis, the
 * sign or the range at which a result changes. The file test works in a temporary folder that it
 * removes at its end.
 */
using Engine;
using Game.Common;

namespace Game.Tests.Common;

public sealed class OddsAndEndsTests
{
    [Theory]
    [InlineData(0, 5, 0, 360)]
    [InlineData(0, -5, 180, 180)]
    [InlineData(1, 1, 45, 45)]
    [InlineData(-1, 1, 135, 315)]
    [InlineData(1, 0, 0, 90)]
    public void BearingsCountFromEitherAxis(float x, float z, float fromX, float fromZ)
    {
        // The second number becomes Z. GetAngle turns from X towards Z and GetAngleY from Z
        // towards X, so (-1, 1) lies at 135 and 315. Points with x at 0 give 0 and 360, or 180 for
        // both.
        var place = myHelp.Vec2ToVec3(new(x, z));
        Assert.Equal(fromX, myHelp.GetAngle(default, place), 0.01f);
        Assert.Equal(fromZ, myHelp.GetAngleY(default, place), 0.01f);
    }

    /// <summary>
    /// Seconds are cut off towards zero, so -59 still shows as "00:00", while a full minute below
    /// zero gives an empty text. Hours run on past 24.
    /// </summary>
    [Theory]
    [InlineData(59, "00:00")]
    [InlineData(-59, "00:00")]
    [InlineData(7500, "02:05")]
    [InlineData(360_000, "100:00")]
    [InlineData(-60, "")]
    public void ATimeIsToldInHoursAndMinutes(int seconds, string text) =>
        Assert.Equal(text, myHelp.TimeSpanToString(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void ANoteIsWrittenReadIntoAnObjectAndSweptAway()
    {
        var folder = Directory.CreateTempSubdirectory("notes");
        myHelp.CreateFile(folder + "/deep", "Note", "{\"Port\": 7,\n\"Host\": null}");
        var address = new Address { Host = "kept" };
        // The note is found under a lower-case name. Its null leaves Host as it was, while Port is
        // overwritten.
        myHelp.SetJsonStrToObj(myHelp.ReadTxt(folder + "/deep/note"), address);
        Assert.Equal(("kept", 7), (address.Host, address.Port));
        myHelp.DelectDir(folder.FullName);
        Assert.Empty(folder.GetFileSystemInfos());
        // Delete only removes an empty folder, so DelectDir must have cleared "deep" and left the
        // folder itself.
        folder.Delete();
    }

    /// <summary>
    /// 1000 is too large for an sbyte, -5 has no unsigned form, and 5000000000 is above the uint
    /// limit of 4294967295; each becomes 0 there and survives in the wider types.
    /// </summary>
    [Theory]
    [InlineData("1,000", 0, 1000, 1000, 1000)]
    [InlineData("-5", -5, 0, 0, -5)]
    [InlineData("5000000000", 0, 0, 0, 5_000_000_000)]
    [InlineData(null, 0, 0, 0, 0)]
    public void ANumberThatDoesNotFitIsZero(string? text, int tiny, int small, uint large, long huge) =>
        Assert.Equal(
            (tiny, small, large, huge, (ulong)Math.Max(huge, 0)),
            (text.ToSbyte(), text.ToUShort(), text.ToUInt(), text.ToLong(), text.ToULong())
        );

    [Fact]
    public void ACopyLiesAsItsOriginalAndAnAngleGoesRoundClockwise()
    {
        var parent = new GameObject("parent") { Rotation = 90 };
        var node = new GameObject("node");
        node.Position = new(-3, 0);
        node.Rotation = 30;
        node.Scale = new(2, 2);
        var copy = myHelp.CloneAndSetParent(node, parent)!;
        // The local values are carried over unchanged, so in the world the copy is turned by the
        // parent's 90 degrees as well.
        Assert.Equal((node.Position, 30, node.Scale), (copy.Position, copy.Rotation, copy.Scale));
        Assert.Null(myHelp.CloneAndSetParent(node, null));
        // The node lies to the left of the origin, three quarters of a turn clockwise from
        // straight up.
        Assert.Equal(MathF.Tau * 0.75f, myHelp.angleAB(new GameObject("origin"), node), 0.001f);
    }

    [Fact]
    public void ChanceReachesEveryItemAndLosesNone()
    {
        List<int> cards = [.. Enumerable.Range(0, 20)];
        // The chance that 1000 draws miss a given one of the 20 cards is 0.95 to the power of
        // 1000, practically nothing.
        Assert.Equal(cards, Enumerable.Range(0, 1000).Select(_ => cards.Random()).Distinct().Order());
        Assert.Throws<InvalidOperationException>(static () => new List<int>().Random());
        var shuffled = Game.Hotel.HotelUtils.RandomSortList(cards);
        Assert.NotEqual(cards, shuffled);
        Assert.Equal(cards, shuffled.Order());
    }

    private sealed class Address
    {
        public string? Host { get; set; }

        /// <summary>
        /// A field, unlike Host, so the JSON has to reach both fields and properties.
        /// </summary>
        public int Port = 0;
    }
}

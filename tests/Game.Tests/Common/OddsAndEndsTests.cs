using Game.Common;

namespace Game.Tests.Common;

public sealed class OddsAndEndsTests
{
    [Theory, InlineData(0, 5, 0, 360), InlineData(0, -5, 180, 180), InlineData(1, 1, 45, 45), InlineData(-1, 1, 135, 315), InlineData(1, 0, 0, 90)]
    public void BearingsCountFromEitherAxis(float x, float z, float fromX, float fromZ)
    {
        var place = myHelp.Vec2ToVec3(new(x, z));
        Assert.Equal(fromX, myHelp.GetAngle(default, place), 0.01f);
        Assert.Equal(fromZ, myHelp.GetAngleY(default, place), 0.01f);
    }

    [Theory, InlineData(59, "00:00"), InlineData(-59, "00:00"), InlineData(7500, "02:05"), InlineData(360_000, "100:00"), InlineData(-60, "")]
    public void ATimeIsToldInHoursAndMinutes(int seconds, string text) => Assert.Equal(text, myHelp.TimeSpanToString(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void ANoteIsWrittenReadIntoAnObjectAndSweptAway()
    {
        var folder = Directory.CreateTempSubdirectory("notes");
        myHelp.CreateFile(folder + "/deep", "Note", "{\"Port\": 7,\n\"Host\": null}");
        var address = new UriBuilder { Host = "kept" };
        myHelp.SetJsonStrToObj(myHelp.ReadTxt(folder + "/deep/note"), address);
        Assert.Equal(("kept", 7), (address.Host, address.Port));
        myHelp.DelectDir(folder.FullName);
        Assert.Empty(folder.GetFileSystemInfos());
        folder.Delete();
    }
}

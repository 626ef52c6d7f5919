/*
 * Checks how room downloads report their progress and their end, with a source that holds room 2
 * back for a second. Each test starts a download, moves time on with Host.Step and looks at which
 * callbacks were heard. The last test goes through ActivityRoomModel, which depends on the same
 * downloads for its readiness.
 */
using Engine;
using Game.Rooms;

namespace Game.Tests.Rooms;

public sealed class RoomDownloadTests : Scene
{
    // Room 2 is not there yet and takes a second.
    private readonly WithheldRoom line = new(2, seconds: 1);

    public RoomDownloadTests()
    {
        Host.Frame(1 / 60f);
        // Must be set before a test starts a download, so that room 2 comes from this slow source.
        LevelResVisiter.Instance.Source = line;
    }

    private static RoomResDownloadUtil Downloads => RoomResDownloadUtil.I;

    [Theory]
    [InlineData(1, true, false, true, false)] // It is there already.
    [InlineData(77, true, false, true, false)] // There is no such room.
    [InlineData(2, true, false, true, true)]
    [InlineData(2, true, true, false, true)]
    [InlineData(2, false, false, false, false)]
    public void ADownloadEndsOnceAndIsForgotten(int roomId, bool isReachable, bool breaks, bool succeeds, bool reports)
    {
        line.IsReachable = isReachable;
        line.Breaks = breaks;
        var ends = new List<bool>();
        var reported = 0;
        Downloads.StartDownload(
            roomId,
            _ =>
            {
                reported++;
                // Thrown at each report, to show that a failing listener stops neither the
                // download nor its end.
                throw new InvalidOperationException("The bar is gone");
            },
            ends.Add
        );
        Host.Step(2);
        // Exactly one end, also when the download breaks after it has reported some progress.
        Assert.Equal([succeeds], ends);
        // A bar that fails at one share hears the next.
        Assert.Equal((reports, false), (reported > 1, Downloads.IsRoomDownloading(roomId, null, null)));
    }

    [Fact]
    public void WhoeverAskedLastHearsTheEnd()
    {
        var heard = new List<string>();
        Downloads.StartDownload(2, null, _ => heard.Add("first"));
        Host.Step(0.5f);
        Downloads.StartDownload(2, null, _ => heard.Add("second"));
        // This question also takes over the callback: the third listener replaces the second, as
        // the second replaced the first.
        Assert.True(Downloads.IsRoomDownloading(2, null, _ => heard.Add("third")));
        Host.Step(2);
        Assert.Equal(["third"], heard);
    }

    [Fact]
    public void AnEventsNewRoomIsNotReadyBecauseTheOldOneWas()
    {
        var model = new GameObject("Event").Add<ActivityRoomModel>();
        model.Init(0);
        model.TryDownloadRoomRes();
        Assert.True(model.IsRoomResReady);

        model.Init(2);
        model.TryDownloadRoomRes();
        // Readiness from the room before must be cleared. Room 2 needs a second, so it cannot be
        // ready yet.
        Assert.False(model.IsRoomResReady);
        Host.Step(2);
        Assert.True(model.IsRoomResReady);
    }
}

/*
 * Checks that the hotel on map 12 is fetched only when the player taps it, and that a broken or
 * stopped download can be repeated. The constructor publishes one file for the map and starts the
 * game before each test, so every test begins at home with that file still missing.
 */
using Game.Hotel;
using Game.Rooms;
using Sdk.Assets;

namespace Game.Tests.Downloads;

public sealed class WorldMapTests : Site
{
    public WorldMapTests()
    {
        Put("sprites/hotel/map-12/note.txt", "new");
        Publish();
        StartAndGoHome();
    }

    [Fact]
    public void AHotelIsFetchedByATapAlsoAfterABrokenLine()
    {
        HotelMapModel.Instance.UnlockMap(12);
        WorldTrips.Go(12);
        Until(static () => WorldMapController.Instance is not null);
        var lodge = WorldMapController.Instance!.Map!.ItemRoots[1];
        Assert.Equal(DisplayState.Download, lodge.CurState);
        Assert.Null(RoomSelectController.Instance);

        Line.Break(at: "map-12");
        lodge.MainClicked();
        Until(static () => Notice);
        Assert.Equal(DisplayState.Download, lodge.CurState);

        Line.Mend();
        Line.TakeRequests("");
        Answer("UI_download_resources_error", yes: true);
        lodge.MainClicked();
        Until(() => lodge.CurState == DisplayState.Decorating);
        // Both the answer to the notice and the second tap could begin a download. A single GET
        // shows that they share one.
        Assert.Single(Line.TakeRequests("map-12"), static request => request.StartsWith("GET", StringComparison.Ordinal));
        Assert.NotNull(RoomSelectController.Instance);
    }

    [Fact]
    public void ADownloadThatWasCalledOffCanBeBegunAgain()
    {
        HotelMapModel.Instance.UnlockMap(12);
        WorldTrips.Go(12);
        Until(static () => WorldMapController.Instance is not null);
        var lodge = WorldMapController.Instance!.Map!.ItemRoots[1];
        var begun = new List<int>();
        lodge.DownloadAction = begun.Add;
        lodge.MainClicked();
        // This tap falls into the running download and begins nothing. Only the tap after the
        // abort does, so three taps make two entries.
        lodge.MainClicked();
        lodge.Node.GetBelow<RestaurantDownloadButtonController>()[0].AbortDownload();
        lodge.MainClicked();
        Until(() => lodge.CurState == DisplayState.Decorating);
        Assert.Equal([12, 12], begun);
    }

    [Fact]
    public void ThePileShowsADownloadOnceAndUntilItIsOver()
    {
        var pile = MapDownloadMgr.Instance;
        var file = LevelResVisiter.Instance.GetMapNeedDownloadRes(12)!.Single();
        var heard = new List<float>();
        pile.AddTask("12", [DownloadManager.Instance.DownloadInSeconds(file.key, file.md5, null)], heard.Add);
        // The same name again, with no files, must not add a second item to the pile.
        pile.AddTask("12", [], null);
        var item = Assert.Single(pile.DownloadTask).Value;

        Until(() => pile.DownloadTask.Count == 0);
        // The last progress heard is 1. The item converts to false because it has been destroyed
        // with its task.
        Assert.Equal((1f, false), (heard[^1], (bool)item));
    }
}

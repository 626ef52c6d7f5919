/*
 * Plays the flights between two worlds, with a line that may break on the way. The constructor
 * derives the second world from the first: it ships changed copies of the layout, publishes one
 * sprite that only the host has, goes home, and then extends the world table in memory. The tests
 * travel with WorldTrips.Go or a click on a plane, and wait for IsFree before they judge what the
 * map shows. World, IsFree and PlaneBack look everything up anew at each call, as a flight changes
 * what is on the map.
 */
using System.Text.Json.Nodes;
using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Game.UI;

namespace Game.Tests.Downloads;

/// <summary>The game has one world; here a copy of it, with one hotel, lies behind the last and has to be fetched.</summary>
public sealed class SecondWorldTests : Site
{
    private const int Last = 14;
    private const int New = 21;

    public SecondWorldTests()
    {
        var folder = Directory.CreateDirectory(Path.Combine(At("more"), "UI/Osk3Maps/World2")).FullName;
        (string Name, string From)[] trees =
        [
            ("WorldMap2", "WorldMap1"),
            ("NextWorld", "NextWorld"),
            ("PreWorld", "NextWorld"),
            ("RestaurantCell1", "RestaurantCell1"),
        ];
        // Only a layout that contains NextWorldPos is changed by the replacement, which puts a
        // place for the plane back in front of it; the others are copied as they are.
        foreach (var (name, from) in trees)
            File.WriteAllText(
                Path.Combine(folder, name + ".xml"),
                File.ReadAllText(Path.Combine(Resources.Folder, $"UI/Osk3Maps/World1/{from}.xml"))
                    .Replace(
                        "<Node name=\"NextWorldPos\"",
                        "<Node name=\"PreWorldPos\" at=\"-690 0\" size=\"0 0\" /><Node name=\"NextWorldPos\"",
                        StringComparison.Ordinal
                    )
            );
        Resources.Use(Resources.Folder, Build, At("more"));
        // Packed for the host but not part of what the program ships, so this is what a flight has
        // to fetch.
        Put("sprites/hotel/world-2/note.txt", "far");
        Publish();
        StartAndGoHome();

        var table = JsonNode.Parse(File.ReadAllText(Path.Combine(Resources.Folder, "Configs/WorldConfig/world.json")))!;
        var worlds = table["worlds"]!.AsArray();
        var maps = table["maps"]!.AsArray();
        // A JSON node can have only one parent, so the copies are needed to add them to the same
        // arrays. They are taken before Post_Id and OpenMap are set on the originals, or the new
        // world and hotel would lead on to themselves.
        var world = worlds[0]!.DeepClone();
        var map = maps[^1]!.DeepClone();
        world["WorldId"] = 2;
        world["Pre_Id"] = 1;
        world["PrePagePos"] = 308;
        world["ScrollPagePos"] = new JsonArray(200);
        map["MapId"] = New;
        map["WorldId"] = 2;
        worlds[0]!["Post_Id"] = 2;
        maps[^1]!["OpenMap"] = New;
        worlds.Add(world);
        maps.Add(map);
        HotelConfigManager.Instance.World.InitConfig(table.ToJsonString());
        HotelConfigManager.Instance.HotelReputationMap[New] = HotelConfigManager.Instance.HotelReputationMap[Last];
        HotelMapModel.Instance.UnlockMap(Last);
        ClientMgr.Instance.CurLevelId = Last * 1000 + 11;
    }

    private static WorldMapChapter? World => WorldMapController.Instance?.Map;

    /// <summary>
    /// False as well while there is no map or no mask, since the pattern does not match null.
    /// </summary>
    private static bool IsFree =>
        WorldMapController.Instance?.Node.Find<Engine.UI.Image>("Mask") is { Touch: false }
        && !UIManager.Instance.IsWindowOpen(UINameConst.WorldLoadingUI);

    /// <summary>
    /// Null without a map or the place for the plane; Single throws unless exactly one plane stands
    /// there.
    /// </summary>
    private static PreWorldController? PlaneBack =>
        World?.Node.Find("Root/Scroll View/Viewport/Content/PreWorldPos")?.Children.Single().Get<PreWorldController>();

    /// <summary>
    /// A failed flight must not use up the show: after the notice the last hotel is still
    /// Decorating. On the second try the new hotel is Locked on arrival and turns to Decorating
    /// only when the show is over. After the flight back, the plane onwards has no padlock.
    /// </summary>
    [Fact]
    public void TheNewHotelKeepsItsShowThroughABrokenLineAndThePlaneFliesBack()
    {
        Finish();
        // Has to come before the click, because it is the requests of this flight that shall get
        // no answer.
        Line.Break(at: "world-2");
        World!.NextWorldController.PlaneClicked();
        Until(static () => Notice);
        Line.Mend();
        Answer("UI_download_resources_error", yes: true);
        Until(static () => World is not null && IsFree && !Notice);
        Assert.Equal(DisplayState.Decorating, World.ItemRoots[^1].CurState);

        World.NextWorldController.PlaneClicked();
        // Matches only a list with exactly one hotel, the new one, and so not the four of the
        // first world.
        Until(static () => World is { ItemRoots: [{ MapId: New }] });
        Assert.Equal(
            (DisplayState.Locked, "far"),
            (World.ItemRoots[0].CurState, Resources.Load<string>("sprites/hotel/world-2/note"))
        );
        Until(static () => IsFree);
        Assert.Equal(DisplayState.Decorating, World.ItemRoots[0].CurState);

        PlaneBack!.PlaneClicked();
        Until(static () => World is { ItemRoots.Count: 4 } && IsFree);
        Assert.True(World.NextWorldController.Node.Active && RoomSelectController.Instance is not null);
        Assert.False(World.NextWorldController.btn_Plane.Node.Find("Lock")!.Active);
    }

    /// <summary>
    /// Finish is not called here, so the second world is still closed when the player lands in the
    /// first.
    /// </summary>
    [Fact]
    public void APlaneThatLandsKeepsThePadlockOfAWorldThatIsClosed()
    {
        WorldTrips.Go(Last);
        Until(static () => IsFree);
        World!.ChangeWorld(1, toLast: true);
        Until(static () => !UIManager.Instance.IsWindowOpen(UINameConst.WorldLoadingUI) && IsFree);
        Assert.True(World.NextWorldController.btn_Plane.Node.Find("Lock")!.Active);
    }

    [Fact]
    public void AShowThatIsSkippedBeforeTheLandingLeavesThePlaneBack()
    {
        Finish();
        World!.NextWorldController.PlaneClicked();
        Until(static () => World is { ItemRoots: [{ MapId: New }] });
        // Pressed as soon as the new hotel is listed, while its show is still to run.
        WorldMapController.Instance!.OnBackKey();
        Until(static () => IsFree);
        Assert.True(PlaneBack!.Node.Active);
    }

    [Fact]
    public void AWorldThatCannotBeFetchedOnTheWayFromHomeLeadsBackThere()
    {
        Line.Break(at: "world-2");
        WorldTrips.Go(New);
        // The trip first reaches the map scene; only there does the notice appear, and the back
        // key then has to lead home.
        Until(static () => SceneFsm.mInstance.GetCurrSceneType() == SceneType.Chapter);
        Until(static () => Notice);
        Assert.Equal("UI_download_resources_error", NoticeKey);
        Host.Step(1);
        UIManager.Instance.OnBackKey();
        Until(static () => IsHome && !CommonCutSceneCtrl.Instance.IsInCutScene());
    }

    /// <summary>
    /// Although Go names the new hotel, the player ends up on the map of the first world, with the
    /// plane still to be clicked.
    /// </summary>
    private static void Finish()
    {
        WorldTrips.Finish(HotelConfigManager.Instance.MapConfigDic[Last]);
        WorldTrips.Go(New, isNew: true);
        Until(static () => IsFree);
        Host.Step(3);
    }
}

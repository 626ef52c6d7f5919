/*
 * Checks how the map model carries progress along a road of three maps. The constructor empties
 * the stored map data, puts in rows for levels 20001 to 20010, 20011 to 20030 and 20031 to 20050,
 * and calls Init last, so that the model starts from these. The tests then move the progress and
 * read it back from the model or from storage.
 */
using Engine;
using Game.Cards.Map;
using Game.Config.General;
using Sdk.Storage;

namespace Game.Tests.Map;

public sealed class MapModelTests : Scene
{
    private static CardPassMapModle Model => CardPassMapModle.Instance;

    public MapModelTests()
    {
        Host.Step(0.1f);
        StorageManager.Instance.GetStorage<StorageGame>().CardPassMapDatas.Clear();
        var maps = QZ7CfgGameConfigManager.Instance.MapConfigList;
        maps.Clear();
        maps.Add(
            new MapConfig
            {
                Id = 10001,
                PassInitId = 20001,
                PassEndId = 20010,
            }
        );
        maps.Add(
            new MapConfig
            {
                Id = 10002,
                PassInitId = 20011,
                PassEndId = 20030,
            }
        );
        maps.Add(
            new MapConfig
            {
                Id = 10003,
                PassInitId = 20031,
                PassEndId = 20050,
            }
        );
        Model.Init();
    }

    [Fact]
    public void TheRoadLeadsFromMapToMap()
    {
        Assert.Equal(10001, Model.GetRunningCardMapId);
        Assert.Equal(20001, Model.GetRunningCardPassId);
        Assert.Equal(CardPassMapState.Running, Model.GetCurPassMapState);
        Model.GetCurStorageCardPassDataByPassId(20003).StarNum = 2;
        Model.Reach(20003);
        // An earlier level does not take the progress back: it stays at 20003.
        Model.Reach(20002);
        Assert.Equal((20003, 2), (Model.GetRunningCardPassId, Model.GetCurPassCompleteCount(20003)));
        Model.OpenNextMapId(10002);
        // Opening the same map twice, or one that has no row such as 99, changes nothing more.
        Model.OpenNextMapId(10002);
        Model.OpenNextMapId(99);
        Assert.Equal((10002, 20011), (Model.GetRunningCardMapId, Model.GetRunningCardPassId));
        Model.ChangeCurPassMapByMapId(10002);
        // Levels are looked up in the current map. 20003 belongs to the first, so its 2 stars are
        // not seen from the second.
        Assert.Equal(0, Model.GetCurStorageCardPassDataByPassId(20003).StarNum);
    }

    [Fact]
    public void TheLastWinOfAMapLeadsOnToTheNextAndLaterStarsLieThere()
    {
        Model.Reach(20011);
        Model.GetCurStorageCardPassDataByPassId(20011).StarNum = 2;
        Model.Reach(20012);
        // Init runs again to show that map, level and stars all come back from storage.
        Model.Init();
        Assert.Equal(10002, Model.GetRunningCardMapId);
        Assert.Equal(20012, Model.GetRunningCardPassId);
        Assert.Equal(2, Model.GetCurStorageCardPassDataByPassId(20011).StarNum);
    }

    [Fact]
    public void AJumpFinishesTheMapsOnTheWay()
    {
        // 20099 lies beyond the last map, so the progress stops at its end, 20050. The two maps
        // before it are closed at their own last levels.
        Model.SetCardPassMapOpenByMapIdAndPassId(10003, 20099);
        var maps = StorageManager.Instance.GetStorage<StorageGame>().CardPassMapDatas;
        Assert.Equal(
            [(20010, CardPassMapState.Complete), (20030, CardPassMapState.Complete), (20050, CardPassMapState.Running)],
            maps.Values.Select(static map => (map.CardPassId, (CardPassMapState)map.MapState))
        );
        // Opening an earlier level does not take the later ones back.
        Model.SetCardPassMapOpenByMapIdAndPassId(10001, 20005);
        Assert.Equal(20050, Model.GetRunningCardPassId);
    }
}

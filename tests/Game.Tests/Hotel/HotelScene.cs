using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Sdk.Storage;

namespace Game.Tests.Hotel;

/// <summary>A new player's game, with a clock that moves only when the test says so.</summary>
public abstract class HotelScene : Scene, IDisposable
{
    protected HotelScene()
    {
        Clock.StopAt(Host.Clock().Date.AddDays(1));
        Host.Step(0.1f);
    }

    protected static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    protected static HotelConfigManager Tables => HotelConfigManager.Instance;

    public void Dispose()
    {
        HotelFile.Remote = null;
        // The rows that a test has changed would outlive its game.
        Tables.ClearMapConfigs();
        GC.SuppressFinalize(this);
    }

    /// <summary>A list that fills with the events of this name from now on.</summary>
    protected static List<BaseEvent> Listen(string name)
    {
        var heard = new List<BaseEvent>();
        EventDispatcher.Instance.AddEventListener(name, heard.Add);
        return heard;
    }

    /// <summary>Starts a level in the running game, and answers the seconds until it can be played.</summary>
    protected static double StartLevel(int levelId, params List<int> boosters)
    {
        var starts = Listen(EventEnum.HotelLevelStart);
        Assert.True(HotelLevelStarter.Start(levelId, boosters));
        var begun = Time.Now;
        while (starts.Count == 0 || ClientMgr.Instance.LevelCollection is not { IsStart: true })
        {
            Assert.True(Time.Now < begun + 30, $"Level {levelId} does not begin.");
            Host.Step(0.1f);
        }
        return Time.Now - begun;
    }

    /// <summary>Adds world 2 with map 21, and the event's world 9 with map 91.</summary>
    protected static void AddWorlds() =>
        Tables.World.InitConfig(
            """
            {"worlds": [{"WorldId": 1, "CoinId": 102}, {"WorldId": 2}, {"WorldId": 9, "IsActivityWorld": true}],
             "maps": [{"MapId": 11, "WorldId": 1}, {"MapId": 21, "WorldId": 2}, {"MapId": 91, "WorldId": 9, "IsActivityMap": true}]}
            """
        );
}

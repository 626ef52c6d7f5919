using Engine;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Config.Rooms;

/// <summary>
/// The rows of the player's home. Her save keeps to the file that knows its places, home.json or homev2.json. As shipped, both
/// hold the same rows.
/// </summary>
public sealed class HomeConfigModel : Singletion<HomeConfigModel>
{
    private const int Newest = 2;

    private readonly List<QZ7CfgHomeConfigManager> visited = [];

    /// <summary>1 is home.json, 2 is homev2.json; 0 is not chosen yet and reads the second.</summary>
    public int CurrentHomeConfigVersion { get; private set; }

    /// <summary>The player's own tables, then those of rooms that she only visits.</summary>
    public IEnumerable<QZ7CfgHomeConfigManager> Files => visited.Prepend(Tables);

    private QZ7CfgHomeConfigManager Tables => TablesOf(CurrentHomeConfigVersion);

    private static StorageHome Home => StorageManager.Instance.GetStorage<StorageHome>();

    public void Init()
    {
        if (Home.HomeConfigVersion == 0)
            UpdateHomeConfigVersion(Home);
        SwitchHomeConfigVersion(Home.HomeConfigVersion);
        DataVisiter.Instance.ClearHomeConfigCache();
    }

    /// <summary>
    /// Forgets the locked rooms, then chooses the newest file in which every place of the save exists in the same room.
    /// </summary>
    public static void UpdateHomeConfigVersion(StorageHome home)
    {
        // She has furnished nothing in a locked room, so nothing is lost, and what its record names must not decide.
        foreach (var (id, room) in home.Rooms.ToArray())
            if (!room.Unlocked || room.Id <= 0)
                home.Rooms.Remove(id);
        for (var version = Newest; version > 0; version--)
        {
            var rows = TablesOf(version).TableRoomNodeList;
            var fits = home.Rooms.Values.All(room => room.Nodes.Values.All(node => node.Id <= 0 || Has(node.Id, room.Id)));
            if (!fits)
                continue;
            home.HomeConfigVersion = version;
            return;

            bool Has(long place, int roomId) => rows.Exists(row => row.Id == place && row.Nod_Room_ID == roomId);
        }
        Log.Error("Not matched home config version! ");
    }

    public void SwitchHomeConfigVersion(int version) => CurrentHomeConfigVersion = Math.Clamp(version, 0, Newest);

    /// <summary>Switches the file and saves the choice.</summary>
    public void DebugSwitchHomeConfigVersion(int version)
    {
        SwitchHomeConfigVersion(version);
        Home.HomeConfigVersion = CurrentHomeConfigVersion;
    }

    /// <summary>Makes the rooms of another file available by their ids. They are in none of the lists.</summary>
    public void Visit(string path)
    {
        if (visited.Exists(file => file.ResourcePath == path))
            return;
        visited.Add(new QZ7CfgHomeConfigManager(path));
        visited[^1].InitConfig();
    }

    public List<TableRoom> GetRoomList() => Tables.TableRoomList;

    public List<TableRoom_Node> GetRoomNodeList() => Tables.TableRoomNodeList;

    public List<TableRoom_Item> GetRoomItemList() => Tables.TableRoomItemList;

    public List<TableRoom_ItemType> GetRoomItemTypeList() => Tables.TableRoomItemTypeList;

    private static QZ7CfgHomeConfigManager TablesOf(int version) =>
        version == 1 ? QZ7CfgHomeConfigManager.Instance : QZ7CfgHomeConfigManager.V2;
}

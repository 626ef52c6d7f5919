using Engine;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Config.Rooms;

/// <summary>
/// The rows of the player's home. Her save keeps to the file that knows its places, home.json or homev2.json. As shipped, both
/// hold the same rows.
/// </summary>
public sealed partial class HomeConfigModel : Singletion<HomeConfigModel>
{
    private readonly List<QZ7CfgHomeConfigManager> visited = [];

    /// <summary>1 is home.json, 2 is homev2.json; 0 is not chosen yet and reads the second.</summary>
    public int CurrentHomeConfigVersion { get; private set; }

    /// <summary>The player's own tables, then those of rooms that she only visits.</summary>
    public IEnumerable<QZ7CfgHomeConfigManager> Files => visited.Prepend(Tables);

    /// <summary>The file of each version.</summary>
    public IReadOnlyList<QZ7CfgHomeConfigManager> VersionConfigManagers { get; } =
    [QZ7CfgHomeConfigManager.V2, QZ7CfgHomeConfigManager.Instance, QZ7CfgHomeConfigManager.V2];

    private int Newest => VersionConfigManagers.Count - 1;

    private QZ7CfgHomeConfigManager Tables => VersionConfigManagers[CurrentHomeConfigVersion];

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
    public void UpdateHomeConfigVersion(StorageHome home)
    {
        if (home.Rooms.Count == 0)
        {
            SwitchHomeConfigVersion(Newest);
            home.HomeConfigVersion = Newest;
            return;
        }
        // She has furnished nothing in a locked room, so nothing is lost, and what its record names must not decide.
        foreach (var (id, room) in home.Rooms.ToArray())
            if (!room.Unlocked || room.Id <= 0)
                home.Rooms.Remove(id);
        for (var version = Newest; version >= 0; version--)
        {
            SwitchHomeConfigVersion(version);
            if (!Fits(home))
                continue;
            home.HomeConfigVersion = version;
            Log.Info($"Match home config version[{version}]!");
            return;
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

    private bool Fits(StorageHome home)
    {
        var version = CurrentHomeConfigVersion;
        Log.Info($"Start Check home config version[{version}]");
        foreach (var room in home.Rooms.Values)
        foreach (var place in room.Nodes.Values)
        {
            if (place.Id <= 0 || Tables.TableRoomNodeList.Exists(row => row.Id == place.Id && row.Nod_Room_ID == room.Id))
                continue;
            Log.Warning(
                $"In home config version[{version}]  Check Node failed with storageNode[room:[{room.Id}], node:[{place.Id}]]  "
            );
            return false;
        }
        return true;
    }
}

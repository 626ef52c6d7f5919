using Sdk.Storage;

namespace Game.Rooms.Model;

public sealed partial class RoomData
{
    public int SoundID => RoomConfig.Sound_Id;

    /// <summary>The same as <see cref="HasOfferedFirstScene"/>, which is the opposite of what the name says.</summary>
    public bool ShouldShowUnlockDialogue
    {
        get => HasOfferedFirstScene;
        set => HasOfferedFirstScene = value;
    }

    /// <summary>The records of the places where something is chosen, in the order of the table.</summary>
    public List<StorageNode> GetAllFinishedNodeItems() =>
        [.. nodes.Where(node => IsNodeInstalled(node.Id)).Select(node => GetNodeStorage(node.Id))];

    /// <summary>True for the record of a place where something is chosen.</summary>
    public static bool hasNodeInstalled(StorageNode? node) => !string.IsNullOrEmpty(node?.SelectedItemId);

    /// <summary>True when as many places were paid for as the room has, the uncounted ones included.</summary>
    public bool IsRoomComplete => record.PurchasedNodeCount == nodes.Count;
}

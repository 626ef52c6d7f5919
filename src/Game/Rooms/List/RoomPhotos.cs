using Engine;
using Engine.Data;
using Engine.Drawing;
using Engine.Platform;
using Game.Frame;
using Game.Rooms.Model;

namespace Game.Rooms;

/// <summary>
/// Photos of the rooms with the player's own designs, for all who show a room's picture. The name of a photo tells the designs on
/// it, so it is taken anew only when one has changed, and never shown for another saved game.
/// </summary>
internal static class RoomPhotos
{
    private const string Folder = "Rooms";
    private const int Quality = 90;

    // As large as a card in a window of full HD.
    private static readonly Vector2 Size = new(560, 396);

    /// <summary>
    /// The room as the player knows it; furnished by us, if it was not on the screen since it changed. The caller releases it.
    /// </summary>
    public static Sprite Of(Room room) => Photo(room) ?? RoomCell.PictureOf(room.ResId);

    private static Sprite? Photo(Room room)
    {
        var folder = GameOptions.Current.Folder?.PathOf(Folder);
        var name = NameOf(room);
        Sprite? photo = null;
        try
        {
            if (folder is not null && File.Exists(Path.Combine(folder, name)))
                photo = Sprite.From(File.ReadAllBytes(Path.Combine(folder, name)));
            if (photo is not null || room != RoomManager.Instance.CurrentInRoom)
                return photo;
            photo = RoomManager.Instance.ScreenShotCamera(Size);
            if (folder is not null && photo is not null)
                Keep(photo, folder, name, room.Id);
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"The photo of room {room.Id}: {error.Message}");
        }
        return photo;
    }

    // The room's number, whether it still has its dust, and of each place the number of its design.
    private static string NameOf(Room room)
    {
        var designs = room
            .Data.GetAllNode()
            .Keys.Order()
            .Select(place => room.Data.GetNodeSelectedItemId(place)?.Split('_')[^1] ?? "0");
        return $"{room.Id}-{(room.NeedClean ? "dust." : "")}{string.Join('.', designs)}.jpg";
    }

    private static void Keep(Sprite photo, string folder, string name, int roomId)
    {
        Directory.CreateDirectory(folder);
        foreach (var old in Directory.GetFiles(folder, $"{roomId}-*.jpg"))
            File.Delete(old);
        File.WriteAllBytes(Path.Combine(folder, name), Picture.ToJpeg(photo, Quality));
    }
}

using Engine;
using Engine.Drawing;

namespace Game.Rooms;

public static partial class ShareUtils
{
    /// <summary>Saves the picture with the game's mark on it, and copies the text that goes with it to the clipboard.</summary>
    public static void ShareImg(
        Sprite picture,
        string shareTitle,
        string shareContent,
        string shareSubject = "",
        string waterMarkPath = ""
    )
    {
        if (SaveMarked(picture, waterMarkPath))
            Host.Device.Clipboard = string.Join(
                '\n',
                new[] { shareTitle, shareSubject, shareContent }.Where(static line => line.Length > 0)
            );
    }

    /// <summary>Saves the picture as it is.</summary>
    public static void SaveImg(Sprite picture) => Save(picture, "UI_picture_saved");
}

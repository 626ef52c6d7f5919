using System.Diagnostics;
using Engine;
using Engine.Drawing;
using Engine.Platform;
using Engine.UI;
using Game.Homecoming;
using Game.UI;

namespace Desktop;

/// <summary>
/// Shows the hotel by the sea before the game has begun to load. The title screen then replaces it with the same picture.
/// </summary>
static class FirstPicture
{
    /// <summary>Decodes it while the window opens.</summary>
    public static void Prepare() =>
        Task.Run(static () =>
        {
            var picture = Sprites.Get(SeaView.Picture);
            picture.Preload(Backdrop.ToFill(picture.Size));
        });

    public static void Show(Window window)
    {
        var picture = Sprites.Get(SeaView.Picture);
        var node = new GameObject("FirstPicture") { Size = picture.Size };
        node.Add<Backdrop>().Least = 0;
        node.Add<Image>().Sprite = picture;
        window.Shown += static () =>
            Log.Info($"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
        window.Show();
        // A second later the title screen covers it.
        Engine.Animation.Tweens.Delay(1, node.Destroy, node);
    }
}

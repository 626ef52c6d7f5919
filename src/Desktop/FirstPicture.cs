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
    public static void Prepare() => Task.Run(static () => Sprites.Get(SeaView.Picture).Preload());

    public static void Show(Window window)
    {
        var image = new GameObject("FirstPicture").Add<Image>();
        image.Show(SeaView.Picture);
        image.SetNativeSize();
        image.Add<Backdrop>().Least = 0;
        window.Shown += static () =>
            Log.Info($"First picture after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00} s");
        window.Show();
        // A second later the title screen covers it.
        Engine.Animation.Tweens.Delay(1, image.Node.Destroy, image.Node);
    }
}

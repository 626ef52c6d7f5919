using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>The two cameras, and the node that carries what is done to the rooms' picture.</summary>
public static partial class CameraManager
{
    private static GameObject? main;

    public static Camera MainCamera => Camera.Room;

    /// <summary>A node as large as the screen, over the room and under the whole interface.</summary>
    public static GameObject MainCameraNode
    {
        get
        {
            if (main)
                return main;
            main = new GameObject("Main Camera");
            main.Stretch();
            main.Add<Canvas>().Order = short.MinValue;
            return main;
        }
    }

    /// <summary>Has everything drawn anew in the next picture, changed or not.</summary>
    public static void ReRenderAll() => Root.Node.GetBelow<Graphic>().ForEach(static graphic => graphic.Redraw());
}

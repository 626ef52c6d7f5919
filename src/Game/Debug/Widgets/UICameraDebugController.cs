/*
 * Turns held buttons into steady camera movement. PrivateAwake binds an action to each button;
 * pressing stores it in the field held, Tick runs it on each frame, and releasing clears it. The
 * camera's state and the rooms' scales are recorded on opening, and OnCloseWindow restores them.
 */
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Debug;

/// <summary>
/// Moves the rooms' camera while a button is held, and puts it back at the end. Rooms are flat, so "forward" zooms in, and
/// turning makes them narrower.
/// </summary>
[ForDevelopers]
public sealed class UICameraDebugController : UIWindow
{
    private const float Nearest = 8;
    private const float Farthest = 0.25f;
    private const float DegreesASecond = 100;
    private const float WidestTurn = 80;

    private static readonly (string Button, Vector3 Way)[] Moves =
    [
        ("ButtonLeft", -Vector3.UnitX),
        ("ButtonRight", Vector3.UnitX),
        ("ButtonForward", Vector3.UnitZ),
        ("ButtonBack", -Vector3.UnitZ),
        ("ButtonDown", -Vector3.UnitY),
        ("ButtonUp", Vector3.UnitY),
    ];

    private (Vector2 Position, float Zoom) before;
    private List<(GameObject Node, Vector2 Scale)> rooms = [];
    private Action<float>? held;
    private float turned;

    private static Camera Camera => CameraManager.MainCamera;

    /// <summary>The action runs every frame while the button is held, with the frame's length.</summary>
    public GameObject BindLongPress(string target, GameObject par, Action<float> action)
    {
        var button = GetItem(target, par);
        // There is one slot for all buttons: a second press replaces the first action, and
        // releasing either button stops the movement.
        button.Listen().On(PointerKind.Down, _ => held = action).On(PointerKind.Up, _ => held = null);
        return button;
    }

    public override bool OnBackKey()
    {
        CloseWindowWithinUIMgr();
        return true;
    }

    protected override void PrivateAwake()
    {
        before = (Camera.Position, Camera.Zoom);
        PopsIn = false;
        foreach (var (button, way) in Moves)
            BindLongPress(button, Node, dt =>
            {
                Camera.Position += new Vector2(way.X, way.Y) * dt;
                // The power makes zooming independent of the frame rate: one second forward
                // doubles the zoom, one second back halves it. Sideways moves have a Z of 0 and so
                // a factor of 1.
                Camera.Zoom = Math.Clamp(Camera.Zoom * MathF.Pow(2, way.Z * dt), Farthest, Nearest);
            });
        // Must be recorded before the first turn, because Turn computes each width from these
        // scales and not from the current ones.
        rooms =
        [
            .. Root
                .Node.GetBelow<Canvas>()
                .Where(static canvas => canvas.Camera == CanvasCamera.Room)
                .Select(static canvas => (canvas.Node, canvas.Node.Scale)),
        ];
        BindLongPress("ButtonRotateLeft", Node, dt => Turn(turned - DegreesASecond * dt));
        BindLongPress("ButtonRotateRight", Node, dt => Turn(turned + DegreesASecond * dt));
        BindClick("ButtonExit", () => CloseWindowWithinUIMgr());
    }

    protected override void Tick(float dt) => held?.Invoke(dt);

    protected override void OnCloseWindow(bool destroy)
    {
        (Camera.Position, Camera.Zoom) = before;
        Turn(0);
    }

    private void Turn(float degrees)
    {
        // At 60 degrees a room has half its width. At 90 it would have none, and beyond that it
        // would be mirrored.
        turned = Math.Clamp(degrees, -WidestTurn, WidestTurn);
        // A room may have been destroyed since the window opened.
        foreach (var (node, scale) in rooms)
            if (node)
                node.Scale = scale with { X = scale.X * MathF.Cos(float.DegreesToRadians(turned)) };
    }
}

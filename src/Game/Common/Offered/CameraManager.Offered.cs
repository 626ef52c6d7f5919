/*
 * Exposes the engine's interface camera, read anew at each access.
 */
using Engine;

namespace Game.Common;

public static partial class CameraManager
{
    public static Camera UICamera => Camera.Interface;
}

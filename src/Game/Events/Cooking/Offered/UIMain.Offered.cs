/*
 * Hands out the window's middle group, looked up again on each call.
 */
using Engine;

namespace Game.Events.Cooking;

public sealed partial class UIMain
{
    public GameObject GetMiddleGroup() => GetItem("Root/MiddleGroup");
}

using Engine;
using Engine.Input;
using Engine.UI;
using Game.Guide;

namespace Game.Debug;

/// <summary>Does what the pelican says, going only by what the screen shows.</summary>
public static class Pupil
{
    /// <summary>What he says; null while no lesson speaks.</summary>
    public static string? Words => GameGuideWindow.I?.Node.TryFind("GuideNpc/TextGroup/Text") is { ActiveInTree: true } text ? text.Get<Label>()!.Text : null;

    /// <summary>Taps where the finger points, or anywhere without one; false while no lesson waits for that.</summary>
    public static bool TryFollow()
    {
        if (GameGuideWindow.I is not { TakesTouches: true } window) return false;
        Tap(window.Node.TryFind("GuideArrow") is { Active: true } finger ? finger.CanvasPosition : Vector2.Zero);
        return true;
    }

    /// <summary>Taps a place on the canvas.</summary>
    public static void Tap(Vector2 place)
    {
        var pixel = Camera.Interface.CanvasToScreen(place);
        Pointer.Move(pixel);
        Pointer.Down(pixel);
        Pointer.Up(pixel);
    }
}

namespace Engine.Input;

/// <summary>What the window saw of a finger, the mouse or the keyboard, until the next frame takes it.</summary>
/// <param name="Age">Seconds that it waited for that frame.</param>
internal readonly record struct PointerReport(
    PointerReport.What Kind,
    Vector2 Pixel,
    Vector2 Steps = default,
    int Finger = 0,
    string Text = "",
    float Age = 0
)
{
    internal enum What
    {
        Down,
        Move,
        Up,
        Cancel,
        Wheel,
        Key,
        Text,
    }
}

namespace Engine.Input;

/// <summary>An event of a finger, the mouse or the keyboard, kept until the next frame.</summary>
/// <param name="Age">Seconds that it has waited for the frame.</param>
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

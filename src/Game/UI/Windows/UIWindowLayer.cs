namespace Game.UI;

/// <summary>A fixed drawing order for a window, in place of the next free one of its type.</summary>
public enum UIWindowLayer
{
    None = 0,
    Normal0 = 800,
    Normal1 = 1000,
    Normal2 = 1200,
    Tips = 1500,
    Notice = 3000,
    Effect = 8000,
    Waiting = 9000,
    Max = 10000,
}

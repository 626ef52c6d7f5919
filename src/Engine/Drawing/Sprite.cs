namespace Engine.Drawing;

/// <summary>A baked picture: its size in canvas units, where its drawing origin lies, and its nine-slice insets.</summary>
public sealed class Sprite
{
    /// <summary>Folder and name, as "icons/coin".</summary>
    public string Name { get; init; } = "";

    /// <summary>Size in canvas units.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Upper left corner of the picture in the coordinates it was drawn in (room and figure pieces).</summary>
    public Vector2 Origin { get; init; }

    /// <summary>Nine-slice insets: left, top, right, bottom; zero for a plain picture.</summary>
    public Vector4 Slice { get; init; }
}

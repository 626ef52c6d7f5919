namespace Engine;

/// <summary>Arranges what asked for it, once a frame before the picture.</summary>
public static class Layouts
{
    internal static bool Any { get; set; }

    /// <summary>Arranges the node and all below it at once.</summary>
    public static void Rebuild(GameObject node) { }

    internal static void Mark(GameObject node) { }

    internal static void MarkAll() { }

    internal static void Run() { }

    internal static void Reset() { }
}

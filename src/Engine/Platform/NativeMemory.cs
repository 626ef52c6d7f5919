using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Platform;

/// <summary>Hands memory back to the system that pictures needed only while they were decoded: 50 MB after a start.</summary>
public static partial class NativeMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8, Large = 256 << 10;

    // What every frame takes and gives back stays: returning it costs a third of a millisecond.
    private const int Spare = 4 << 20;

    // What a tidied game may have gained before its drawing context is worth making anew.
    private const long Grown = 40 << 20;

    private static bool isWatched, canTrim;
    private static long settled;

    /// <summary>Tidying has left much that only the end of the drawing context frees: software OpenGL keeps every shader, and textures of jobs long done.</summary>
    internal static bool NeedsNewContext { get; private set; }

    /// <summary>Hands back all that loading left behind. It takes a frame or two: for a moment in which the player rests. Without a window it does nothing.</summary>
    public static void Tidy()
    {
        if (!isWatched) return;
        Renderer.Tidy();
        GlSurface.ReleaseCompiler();
        Decoded.DropOld();
        Decoded.DropOld();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (canTrim) _ = Trim(0);
        if (settled == 0) settled = Environment.WorkingSet;
        NeedsNewContext = Screen.IsDrawnInSoftware && Environment.WorkingSet > settled + Grown && !RenderTexture.AnyInUse;
    }

    /// <summary>The next tidying tells what the game needs from now on.</summary>
    internal static void BeginAnew() => (settled, NeedsNewContext) = (0, false);

    internal static void ReturnLargeBlocks()
    {
        isWatched = true;
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MapThreshold, Large);
            _ = SetOption(TrimThreshold, Spare);
            // Else each thread that decodes keeps a reserve of its own.
            _ = SetOption(MostArenas, 2);
            canTrim = true;
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

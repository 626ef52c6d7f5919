using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Platform;

/// <summary>Hands memory back to the system that pictures needed only while they were decoded: 50 MB after a start.</summary>
public static partial class NativeMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8, Large = 256 << 10;

    // What every frame takes and gives back stays: returning it costs a third of a millisecond.
    private const int Spare = 4 << 20;

    private static bool isWatched, canTrim;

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
    }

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

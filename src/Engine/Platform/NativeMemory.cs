using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Platform;

/// <summary>Hands memory back to the system that pictures needed only while they were decoded: 50 MB after a start.</summary>
public static partial class NativeMemory
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;
    private const int Large = 256 << 10;

    // What every frame takes and gives back stays: returning it costs a third of a millisecond.
    private const int Spare = 4 << 20;

    // What the libraries hold beside the atlas after a start, and what they may gain before the drawing context is worth making
    // anew.
    private const long AtFirst = 30 << 20;
    private const long Grown = 30 << 20;

    // Home and a level need fewer: more are the trees of windows that were seen once.
    private const int MostTrees = 250;

    private static bool isWatched;
    private static bool canTrim;
    private static bool canCount;
    private static bool hasGrown;
    private static bool wishesNewContext;
    private static long? settled = AtFirst;

    /// <summary>
    /// Hands back all that loading left behind. It takes a frame or two: for a moment in which the player rests. Without a window
    /// it does nothing.
    /// </summary>
    public static void Tidy()
    {
        if (!isWatched)
            return;
        Renderer.Tidy();
        GlSurface.ReleaseCompiler();
        Decoded.DropOld();
        Decoded.DropOld();
        Resources.ReleaseAbove<GameObject>(MostTrees);
        Collect();
        if (!canCount || !Screen.IsDrawnInSoftware)
            return;
        var held = Held() - Renderer.AtlasBytes;
        hasGrown = held > (settled ??= held) + Grown;
    }

    /// <summary>
    /// Ends the drawing context where tidying has left much: software OpenGL keeps every shader, and textures of jobs long done.
    /// The picture stands for some tenths of a second: for a player who seems to be away.
    /// </summary>
    public static void TidyThoroughly() => wishesNewContext = hasGrown;

    /// <summary>
    /// Hands back the loaded trees, and what else piled up, once they are many: for a change of scenes, since some players never
    /// rest. Most changes cost nothing.
    /// </summary>
    public static void TidyBetweenScenes()
    {
        if (isWatched && Resources.ReleaseAbove<GameObject>(MostTrees))
            Collect();
    }

    internal static bool TakeWishForNewContext() => Interlocked.Exchange(ref wishesNewContext, false);

    /// <summary>The next tidying tells what the game needs from now on.</summary>
    internal static void BeginAnew()
    {
        settled = null;
        hasGrown = false;
    }

    internal static void ReturnLargeBlocks()
    {
        isWatched = true;
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetOption(MapThreshold, Large);
            _ = SetOption(TrimThreshold, Spare);
            // Else each thread that decodes keeps a reserve of its own.
            _ = SetOption(MostArenas, 2);
            canTrim = true;
            canCount = Environment.Is64BitProcess && Held() > 0;
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries do so by themselves.
        }
    }

    private static void Collect()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (canTrim)
            _ = Trim(0);
    }

    private static unsafe long Held()
    {
        const int Mapped = 4;
        const int InUse = 7;
        var counts = Count();
        return counts.Values[Mapped] + counts.Values[InUse];
    }

    private unsafe struct Counts
    {
        public fixed long Values[10];
    }

    [LibraryImport("libc", EntryPoint = "mallinfo2")]
    private static partial Counts Count();

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint keep);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

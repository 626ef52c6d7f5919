using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Platform;

/// <summary>Returns memory to the system that was needed only while pictures were decoded: 50 MB after a start.</summary>
public static partial class NativeMemory
{
    // The C library's own numbers for its options.
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    // Blocks from this size on go back to the system as soon as they are freed.
    private const int Large = 256 << 10;

    // Memory that every frame takes and frees is kept: returning it costs a third of a millisecond.
    private const int Spare = 4 << 20;

    // Memory of the libraries beside the atlas after a start, and the growth after which a new drawing context is worth making.
    private const long AtFirst = 30 << 20;
    private const long Grown = 30 << 20;

    // Home and a level need fewer trees; the others belong to windows that were opened once.
    private const int MostTrees = 250;

    private static bool isWatched;
    private static bool canTrim;
    private static bool canCount;
    private static bool hasGrown;
    private static bool wishesNewContext;

    // What the game needs, as far as is known; null when the next tidying is to measure it.
    private static long? settled = AtFirst;

    /// <summary>
    /// Returns all memory that loading has left. It takes a frame or two, so it is called while the player rests. Without a
    /// window it does nothing.
    /// </summary>
    public static void Tidy()
    {
        if (!isWatched)
            return;
        Renderer.Tidy();
        GlSurface.ReleaseCompiler();
        Decoded.DropAll();
        Resources.ReleaseAbove<GameObject>(MostTrees);
        Collect();
        if (!canCount || !Screen.IsDrawnInSoftware)
            return;
        var held = Held() - Renderer.AtlasBytes;
        settled ??= held;
        hasGrown = held > settled + Grown;
    }

    /// <summary>
    /// Asks the window for a new drawing context when tidying has left much memory: software OpenGL keeps every shader, and
    /// textures that are no longer needed. The picture stands still for some tenths of a second, so it is called when the player
    /// seems to be away.
    /// </summary>
    public static void TidyThoroughly() => wishesNewContext = hasGrown;

    /// <summary>
    /// Frees the loaded trees and other memory when there are many trees. Called between scenes, because some players never rest.
    /// It mostly costs nothing.
    /// </summary>
    public static void TidyBetweenScenes()
    {
        if (!isWatched)
            return;
        var hasReleased = Resources.ReleaseAbove<GameObject>(MostTrees);
        if (hasReleased)
            Collect();
    }

    internal static bool TakeWishForNewContext() => Interlocked.Exchange(ref wishesNewContext, false);

    /// <summary>After this, the next tidying measures again how much memory the game needs.</summary>
    internal static void BeginAnew()
    {
        settled = null;
        hasGrown = false;
    }

    /// <summary>Called when a window opens: from now on freed memory soon returns to the system, and tidying works.</summary>
    internal static void ReturnLargeBlocks()
    {
        isWatched = true;
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetOption(MapThreshold, Large);
            _ = SetOption(TrimThreshold, Spare);
            // Otherwise each decoding thread keeps its own memory reserve.
            _ = SetOption(MostArenas, 2);
            canTrim = true;
            canCount = Environment.Is64BitProcess && Held() > 0;
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries return memory by themselves.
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
        // Places in the C library's answer.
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

using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Hands memory back to the system that pictures needed only while they were decoded: 50 MB after a start.</summary>
internal static partial class NativeMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3, Large = 256 << 10;

    // What every frame takes and gives back stays: returning it costs a third of a millisecond.
    private const int Spare = 4 << 20;

    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MapThreshold, Large);
            _ = SetOption(TrimThreshold, Spare);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

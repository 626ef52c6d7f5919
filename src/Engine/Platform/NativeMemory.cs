using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Hands memory back to the system that pictures needed only while they were decoded: 50 MB after a start.</summary>
internal static partial class NativeMemory
{
    private const int TrimThreshold = -1, MapThreshold = -3, Large = 256 << 10;

    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MapThreshold, Large);
            _ = SetOption(TrimThreshold, Large);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

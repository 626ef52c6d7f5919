using System.Globalization;
using Engine.Data;

namespace Engine.Platform;

/// <summary>
/// Tells before any driver is loaded whether OpenGL is worth it. Without a graphics card it runs on the processor, and takes twice
/// the time and 100 MB more than drawing in the window's memory.
/// </summary>
internal static class GraphicsCard
{
    // What the drivers of Linux leave there: Mesa's, NVIDIA's own, and that of Windows for the Linux inside it.
    private static readonly string[] Devices = ["dri/renderD*", "nvidia0", "dxg"];

    // Another screen may be drawn elsewhere, and a driver may have come: both are asked anew.
    private static string Here =>
        Environment.GetEnvironmentVariable("DISPLAY") + DateTime.UtcNow.ToString(" yyyy-MM", CultureInfo.InvariantCulture);

    /// <summary>False without a card on Linux, and where the last start has noted that OpenGL ran on the processor.</summary>
    public static bool IsLikely(string? noteFile)
    {
        try
        {
            if (OperatingSystem.IsLinux() && !Array.Exists(Devices, IsThere))
                return false;
            return !File.Exists(noteFile) || File.ReadAllText(noteFile) != Here;
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            return true;
        }
    }

    /// <summary>Notes for the next start what the driver turned out to be.</summary>
    public static void Note(string? noteFile, bool isSoftware)
    {
        try
        {
            if (noteFile is null)
                return;
            if (isSoftware)
                File.WriteAllText(noteFile, Here);
            else
                File.Delete(noteFile);
        }
        catch (Exception error) when (DiskErrors.IsOfDisk(error))
        {
            Log.Warning($"The next start asks again for a graphics card: {error.Message}");
        }
    }

    private static bool IsThere(string device)
    {
        var path = Path.Combine("/dev", device);
        var folder = Path.GetDirectoryName(path)!;
        return Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder, Path.GetFileName(path)).Any();
    }
}

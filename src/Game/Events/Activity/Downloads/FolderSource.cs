using Sdk.Assets;

namespace Game.Events.Activity;

/// <summary>Files of events that lie in a folder, on this machine or on a shared drive.</summary>
public sealed class FolderSource(string folder) : IEventSource
{
    public bool IsReachable => Directory.Exists(folder);

    public IEnumerable<float> Fetch(string name, string toPath)
    {
        yield return 0;
        try
        {
            FilePathTools.CopyFile(Path.Combine(folder, name), toPath + ".part");
            File.Move(toPath + ".part", toPath, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Utils.E($"{name} did not arrive: {error.Message}"); }
    }
}

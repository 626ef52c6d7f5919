using Engine;
using Game.Frame;

namespace Game.Downloads;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Times downloads, in whole seconds.</summary>
public sealed class DownloadRecorder : GlobalSystem<DownloadRecorder>
{
    private readonly Dictionary<string, int> startDownloadTime = [];

    public void Start(string key) => startDownloadTime[key] = (int)Time.RealNow;

    public int GetDownloadTime(string key) => startDownloadTime.TryGetValue(key, out var start) ? (int)Time.RealNow - start : 0;

    public int End(string key)
    {
        var seconds = GetDownloadTime(key);
        startDownloadTime.Remove(key);
        return seconds;
    }
}

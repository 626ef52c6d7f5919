using Engine;
using Sdk.Core;
using Sdk.Plugins;

namespace Sdk.Assets;

/// <summary>Loads patches for the modules of the program.</summary>
public interface IHotFixRuntime
{
    void Load(string name, Stream patch);

    void Unload(string module);
}

/// <summary>Loads the patches that "Patches/patchlist" names, in its order and each once.</summary>
public sealed class HotFixManager : Singletion<HotFixManager>
{
    public const string ASSET_PATH = "Patches";
    public const string PATCH_LIST = "patchlist";

    private readonly OrderedDictionary<string, Stream> streams = [];
    private bool isLoaded;

    /// <summary>
    /// The game's own runtime only notes the patches and runs none: a checksum from the same server does not make a download
    /// safe.
    /// </summary>
    public IHotFixRuntime Runtime { get; set; } = new Recorder();

    /// <summary>The tables may be read again in a run; the patches are not.</summary>
    public void InitOnce()
    {
        if (!isLoaded)
            Init();
    }

    public void Init()
    {
        Clear();
        isLoaded = true;
        if (Resources.FindFile($"{ASSET_PATH}/{PATCH_LIST}", "", ".txt") is not { } list)
            return;
        var names = File.ReadAllText(list).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        foreach (var name in names.Distinct())
        {
            if (LoadAsset(name) is not { } patch)
            {
                Log.Warning($"The patch '{name}' is listed, but missing.");
                continue;
            }
            var stream = new MemoryStream(patch);
            streams[name] = stream;
            Runtime.Load(name, stream);
        }
    }

    public void Clear()
    {
        foreach (var (name, stream) in streams)
        {
            Runtime.Unload(name.Replace(".patch", "", StringComparison.Ordinal));
            stream.Dispose();
        }
        streams.Clear();
    }

    /// <summary>A patch, or the list of them.</summary>
    public static byte[]? LoadAsset(string name) =>
        Resources.FindFile($"{ASSET_PATH}/{name}", "", ".bytes", ".txt") is { } file ? File.ReadAllBytes(file) : null;

    private sealed class Recorder : IHotFixRuntime
    {
        private const string Service = "patches";

        public void Load(string name, Stream patch) =>
            PlatformRecorder.Instance.Record(Service, "not run", $"{name}, {patch.Length} bytes");

        public void Unload(string module) => PlatformRecorder.Instance.Record(Service, "unload", module);
    }
}

using System.Collections;
using Engine;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>Replaces shipped resources by those of the downloaded bundles, for everything that is loaded by path.</summary>
public sealed class MountedBundles : Singletion<MountedBundles>
{
    private readonly Dictionary<string, AssetBundle> mounted = [];

    // Sprites and music that are in use may still read from a bundle that was replaced in this run.
    private readonly HashSet<string> used = [];

    private readonly HashSet<string> setAside = [];

    /// <summary>Raised when other files have taken the place of those in use.</summary>
    public event Action? Changed;

    public IReadOnlyCollection<string> Names => mounted.Keys;

    /// <summary>
    /// Mounts all bundles that the local version file lists and the disk has. Other resources come from the shipped files.
    /// </summary>
    public IEnumerator Mount() =>
        MountFiles(
            from listed in VersionManager.Instance.localVersionFile.Bundles()
            let md5 = listed.Value.Md5?.Trim()
            where md5 != mounted.GetValueOrDefault(listed.Key)?.Md5
            select (listed.Key, md5)
        );

    /// <summary>Mounts bundles that no version file lists: those of events.</summary>
    public IEnumerator Mount(IEnumerable<string> keys) => MountFiles(keys.Select(static key => (key, default(string))));

    private IEnumerator MountFiles(IEnumerable<(string Key, string? Md5)> bundles)
    {
        var opening = bundles.Select(Open).ToList();
        yield return Task.WhenAll(opening);
        // One that fails is left out, and the others are used all the same.
        var opened = opening
            .Where(static each => each.IsCompletedSuccessfully)
            .Select(static each => each.Result)
            .OfType<AssetBundle>()
            .ToList();
        // Those of events have no checksum before they are opened. One that is in use already is not laid again.
        opened.RemoveAll(bundle => mounted.GetValueOrDefault(bundle.Name)?.Md5 == bundle.Md5);
        Lay(opened);

        static Task<AssetBundle?> Open((string Key, string? Md5) bundle) =>
            ResourceServer.Instance.Aside(() => AssetBundle.LoadFromFileAsync(bundle.Key, bundle.Md5));
    }

    /// <summary>Forgets the bundles of these groups that the server has dropped, before anything is loaded from them.</summary>
    public void DropUnlisted(IEnumerable<string> groups)
    {
        var versions = VersionManager.Instance;
        foreach (var group in groups)
        {
            if (versions.remoteVersionFile?.GetVersionItemInfo(group) is not { } offered)
                continue;
            var dropped = versions.GetFilesInGroup(group).FindAll(key => !offered.AssetBundles.ContainsKey(key));
            if (dropped.Count == 0)
                continue;
            // The other records stay: the server may have packed the same content into a file with another checksum.
            dropped.ForEach(key => versions.GetGroupVersion(group)!.AssetBundles.Remove(key));
            versions.SaveVersionFile();
            var wasMounted = false;
            foreach (var key in dropped)
            {
                FilePathTools.DeleteFile(FilePathTools.GetBundleLoadPath(key));
                if (!mounted.Remove(key, out var bundle))
                    continue;
                used.Remove(bundle.Md5);
                wasMounted = true;
            }
            if (wasMounted)
                LayAgain();
        }
    }

    /// <summary>
    /// Deletes folders that were unpacked for earlier versions or only in part. Called only while nothing is downloading.
    /// </summary>
    public Task Sweep()
    {
        var kept = used.ToHashSet();
        var folder = AssetBundle.UnpackedPath;
        return ResourceServer.Instance.Aside(() => DeleteAllBut(kept, folder));
    }

    /// <summary>Uses the shipped files in place of all mounted bundles for the rest of this run.</summary>
    public void SetAside()
    {
        setAside.UnionWith(mounted.Keys);
        mounted.Clear();
        LayAgain();
    }

    /// <summary>Called after the resource folders were read anew.</summary>
    public void LayAgain()
    {
        Resources.Cover([.. mounted.Values.SelectMany(static bundle => bundle.Files)]);
        Changed?.Invoke();
    }

    private static void DeleteAllBut(HashSet<string> kept, string folder)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var unpacked in Directory.GetDirectories(folder))
            if (!kept.Contains(Path.GetFileName(unpacked)))
                FilePathTools.DeleteDirectory(unpacked);
    }

    private void Lay(List<AssetBundle> opened)
    {
        opened.RemoveAll(bundle => setAside.Contains(bundle.Name));
        if (opened.Count == 0)
            return;
        foreach (var bundle in opened)
        {
            mounted[bundle.Name] = bundle;
            used.Add(bundle.Md5);
        }
        LayAgain();
    }
}

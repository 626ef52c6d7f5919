namespace Sdk.Assets;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class ResourceKind<T, TInfo>
{
    public TInfo? GetRoomResInfoByABPath(string path) => FakeVersionInfos?.FirstOrDefault(info => Same(info.LocalABPath, path));

    /// <summary>Takes the checksums from the kind's version file.</summary>
    public void RefreshMd5<TItem>(IReadOnlyDictionary<string, TItem> items, bool isIos)
        where TItem : BaseVersionFileItem
    {
        foreach (var info in FakeVersionInfos ?? [])
        {
            var found = items.Values.FirstOrDefault(item =>
                item.versionCode == info.VersionCode && Same(item.targetPath, info.TargetPath)
            );
            if (found is null)
                continue;
            if (isIos)
                info.Md5Ios = found.md5;
            else
                info.Md5 = found.md5;
        }
    }

    private static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}

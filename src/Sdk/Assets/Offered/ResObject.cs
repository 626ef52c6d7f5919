using Engine;

namespace Sdk.Assets;

/// <summary>
/// One user's handle of an asset. A sprite is shared; of a tree each user gets her own copy, which is destroyed with the handle.
/// </summary>
public sealed class ResObject(Action<object?>? onReady) : IDisposable
{
    private AssetData? data;
    private GameObject? instance;

    public bool Disposed { get; private set; }

    public void Load(AssetData? assetData)
    {
        if (assetData is null || Disposed)
            return;
        if (data is not null)
        {
            Log.Info($"A {nameof(ResObject)} load asset twice.");
            return;
        }
        instance = assetData.asset is GameObject tree ? GameObject.Instantiate(tree) : null;
        data = assetData;
        assetData.refCount++;
        onReady?.Invoke(GetInstance());
    }

    public object? GetInstance() => instance ?? data?.asset;

    public void Dispose()
    {
        instance?.Destroy();
        if (data is not null)
        {
            data.refCount--;
            if (data.refCount < 1)
                data.lastUsingTime = Time.Now;
        }
        instance = null;
        data = null;
        Disposed = true;
    }
}

using Engine;

namespace Sdk.Assets;

/// <summary>
/// One user's handle of an asset. A sprite is shared; of a tree each user gets her own copy, which is destroyed with the handle.
/// </summary>
public sealed class ResObject(Action<object?>? onReady) : IDisposable
{
    private AssetData? _assetData;
    private GameObject? instance;

    public bool Disposed { get; private set; }

    public void Load(AssetData? assetData)
    {
        if (assetData is null || Disposed)
            return;
        if (_assetData is not null)
        {
            Log.Info($"A {nameof(ResObject)} load asset twice.");
            return;
        }
        instance = assetData.asset is GameObject tree ? GameObject.Instantiate(tree) : null;
        _assetData = assetData;
        assetData.refCount++;
        onReady?.Invoke(GetInstance());
    }

    public object? GetInstance() => instance ?? _assetData?.asset;

    public void Dispose()
    {
        instance?.Destroy();
        if (_assetData is not null)
        {
            _assetData.refCount--;
            if (_assetData.refCount < 1)
                _assetData.lastUsingTime = Time.Now;
        }
        instance = null;
        _assetData = null;
        Disposed = true;
    }
}

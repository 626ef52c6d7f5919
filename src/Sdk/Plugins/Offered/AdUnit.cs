/*
 * Gives providers a base for one advert with its progress; until a subclass overrides them, its
 * operations do nothing and it is not ready.
 */
namespace Sdk.Plugins;

public enum AdUnitProgress
{
    /// <summary>
    /// As value 0, this is where a new unit starts.
    /// </summary>
    Inited,
    Loading,
    Loaded,
    Watching,
    Watched,
}

/// <summary>For providers that track the progress of each advert.</summary>
public class AdUnit
{
    public AdUnitProgress m_Progress { get; set; }

    public AdsUnitDefine m_AdsUnitDefine { get; } = new();

    public bool disposed { get; protected set; }

    public virtual void Cache() { }

    public virtual void Play() { }

    public virtual bool IsReady() => false;

    public virtual void Dispose() { }

    public virtual string GetPlacement() => "";
}

namespace Sdk.Collections;

/// <summary>Keeps plain objects to use them again.</summary>
public interface IObjectPool
{
    object Alloc();

    void Free(object? obj);

    /// <summary>Drops the newer half of the kept objects.</summary>
    void Shrink();
}

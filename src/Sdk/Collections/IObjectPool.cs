namespace Sdk.Collections;

/// <summary>Keeps plain objects for their next use.</summary>
public interface IObjectPool
{
    object Alloc();

    void Free(object? obj);

    /// <summary>Lets the newer half go.</summary>
    void Shrink();
}

namespace Sdk.Collections;

/// <summary>The pool of one class. Objects come back as they were freed, the last one first.</summary>
public sealed class ObjectPoolImp<T> : IObjectPool
    where T : class, new()
{
    private readonly Stack<T> m_CachedObjects = new();

    public T AllocTyped() => m_CachedObjects.TryPop(out var free) ? free : new T();

    public object Alloc() => AllocTyped();

    public void Free(object? obj)
    {
        if (obj is T typed)
            m_CachedObjects.Push(typed);
    }

    public void Shrink()
    {
        for (var kept = m_CachedObjects.Count / 2; m_CachedObjects.Count > kept; )
            m_CachedObjects.Pop();
    }
}

namespace Sdk.Collections;

/// <summary>The pool of one class. Objects come back as they were freed, the last one first.</summary>
public sealed class ObjectPoolImp<T> : IObjectPool
    where T : class, new()
{
    private readonly Stack<T> cachedObjects = new();

    public T AllocTyped() => cachedObjects.TryPop(out var free) ? free : new T();

    public object Alloc() => AllocTyped();

    public void Free(object? obj)
    {
        if (obj is T typed)
            cachedObjects.Push(typed);
    }

    public void Shrink()
    {
        for (var kept = cachedObjects.Count / 2; cachedObjects.Count > kept; )
            cachedObjects.Pop();
    }
}

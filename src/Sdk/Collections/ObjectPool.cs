namespace Sdk.Collections;

/// <summary>One pool for each class of plain objects; nodes have the engine's <see cref="Engine.Pool"/>.</summary>
public static class ObjectPool
{
    private static readonly Dictionary<Type, IObjectPool> m_AllPools = [];

    public static ObjectPoolImp<T> Get<T>()
        where T : class, new()
    {
        if (!m_AllPools.TryGetValue(typeof(T), out var pool))
            m_AllPools[typeof(T)] = pool = new ObjectPoolImp<T>();
        return (ObjectPoolImp<T>)pool;
    }

    public static void Shrink()
    {
        foreach (var pool in m_AllPools.Values)
            pool.Shrink();
    }
}

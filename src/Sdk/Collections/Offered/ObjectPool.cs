namespace Sdk.Collections;

/// <summary>One pool for each class of plain objects; nodes have the engine's <see cref="Engine.Pool"/>.</summary>
public static class ObjectPool
{
    private static readonly Dictionary<Type, IObjectPool> allPools = [];

    public static ObjectPoolImp<T> Get<T>()
        where T : class, new()
    {
        if (!allPools.TryGetValue(typeof(T), out var pool))
        {
            pool = new ObjectPoolImp<T>();
            allPools[typeof(T)] = pool;
        }
        return (ObjectPoolImp<T>)pool;
    }

    public static void Shrink()
    {
        Engine.Log.Info("ObjectPool.Shrink");
        foreach (var pool in allPools.Values)
            pool.Shrink();
    }
}

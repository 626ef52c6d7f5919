namespace Game.App;

/// <summary>Registers the subsystems in order, starts and ticks them, and releases them in reverse order.</summary>
public sealed class SubSystemManager
{
    private readonly List<SubSystem> all = [];
    private readonly List<IUpdatable> _updateList = [];

    public IReadOnlyList<SubSystem> All => all;

    /// <summary>Sets a subsystem up. It may use those registered before it.</summary>
    public void AddSubSystem<T>() where T : SubSystem, new()
    {
        var system = new T();
        (system as IInitable)?.Init();
        (system as IGlobal)?.ToGlobal();
        all.Add(system);
        if (system is IUpdatable updatable) _updateList.Add(updatable);
    }

    public void Start()
    {
        foreach (var system in all) (system as IStart)?.Start();
    }

    public void Update(float deltaTime)
    {
        for (var i = 0; i < _updateList.Count; i++) _updateList[i].Update(deltaTime);
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        foreach (var system in all) (system as IOnApplicationPause)?.OnApplicationPause(pauseStatus);
    }

    public void Release()
    {
        for (var i = all.Count - 1; i >= 0; i--) (all[i] as IInitable)?.Release();
        all.Clear();
        _updateList.Clear();
    }
}

namespace Game.Frame;

/// <summary>
/// Registers the subsystems in groups, starts and ticks them in that order, and releases them in the opposite one.
/// </summary>
public sealed partial class SubSystemManager
{
    private readonly List<Group> groups = [];
    private readonly List<IUpdatable> updateList = [];
    private readonly List<IOnApplicationPause> appPauseList = [];
    private Group? currentGroup;

    /// <summary>The subsystems in their order.</summary>
    public IEnumerable<SubSystem> All => groups.SelectMany(static group => group.SubSystems);

    /// <summary>Begins a group; false when there is one of that name.</summary>
    public bool AddGroup(string name)
    {
        if (groups.Exists(group => group.Name == name))
            return false;
        currentGroup = new Group(name, []);
        groups.Add(currentGroup);
        return true;
    }

    /// <summary>
    /// Sets a subsystem up in the named group, which is made when missing, or without a name in the last one used. It may
    /// use those registered before it. False when there is no group yet.
    /// </summary>
    public bool AddSubSystem<T>(string? groupName = null)
        where T : SubSystem, new()
    {
        var target = currentGroup;
        if (!string.IsNullOrEmpty(groupName))
        {
            AddGroup(groupName);
            target = groups.Find(group => group.Name == groupName);
        }
        if (target is null)
            return false;
        var system = new T();
        (system as IInitable)?.Init();
        (system as IGlobal)?.ToGlobal();
        target.SubSystems.Add(system);
        if (system is IUpdatable updatable)
            updateList.Add(updatable);
        if (system is IOnApplicationPause pausable)
            appPauseList.Add(pausable);
        // Its own setting up may have begun another group.
        currentGroup = target;
        return true;
    }

    public void Start()
    {
        foreach (var system in All)
            (system as IStart)?.Start();
    }

    public void Update(float deltaTime)
    {
        // By number, because a subsystem may add another one.
        for (var i = 0; i < updateList.Count; i++)
            updateList[i].Update(deltaTime);
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        for (var i = 0; i < appPauseList.Count; i++)
            appPauseList[i].OnApplicationPause(pauseStatus);
    }

    public void Release()
    {
        foreach (var system in All.Reverse())
            (system as IInitable)?.Release();
        groups.Clear();
        updateList.Clear();
        appPauseList.Clear();
        currentGroup = null;
    }

    private sealed record Group(string Name, List<SubSystem> SubSystems);
}

namespace Game.Frame;

/// <summary>A subsystem that everybody reaches through <see cref="Instance"/> once it is registered.</summary>
public abstract class GlobalSystem<T> : SubSystem, IGlobal
    where T : GlobalSystem<T>
{
    public static T Instance { get; private set; } = null!;

    public void ToGlobal() => Instance = (T)this;
}

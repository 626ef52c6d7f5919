namespace Game.Frame;

/// <summary>Set up when registered, released in reverse order at the end.</summary>
public interface IInitable
{
    void Init();

    void Release();
}

/// <summary>Started in the first frame, when all subsystems stand.</summary>
public interface IStart
{
    void Start();
}

/// <summary>Ticked every frame.</summary>
public interface IUpdatable
{
    void Update(float deltaTime);
}

/// <summary>Called when the window is minimised or restored.</summary>
public interface IOnApplicationPause
{
    void OnApplicationPause(bool pauseStatus);
}

/// <summary>Makes itself known to everybody once it is set up.</summary>
public interface IGlobal
{
    void ToGlobal();
}

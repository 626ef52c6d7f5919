namespace Game.Frame;

/// <summary>Counts the frames of the last second.</summary>
public sealed class ProfilerSystem : GlobalSystem<ProfilerSystem>, IUpdatable
{
    public const float FpsInterval = 1;

    private int _frameCount;
    private float _timePass;

    public float FPS { get; private set; }

    public void Update(float deltaTime)
    {
        if (!Enable)
            return;
        _frameCount++;
        for (_timePass += deltaTime; _timePass > FpsInterval; _timePass -= FpsInterval)
            (FPS, _frameCount) = (_frameCount / _timePass, 0);
    }
}

namespace Game.Frame;

/// <summary>Counts the frames of the last second.</summary>
public sealed class ProfilerSystem : GlobalSystem<ProfilerSystem>, IUpdatable
{
    public const float FpsInterval = 1;

    private int frameCount;
    private float timePass;

    public float FPS { get; private set; }

    public void Update(float deltaTime)
    {
        if (!Enable)
            return;
        frameCount++;
        timePass += deltaTime;
        // A frame of more than two seconds leaves 0: for the second one there is no frame to count.
        while (timePass > FpsInterval)
        {
            FPS = frameCount / timePass;
            frameCount = 0;
            timePass -= FpsInterval;
        }
    }
}

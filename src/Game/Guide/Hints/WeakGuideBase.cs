namespace Game.Guide;

/// <summary>A kind of hint at home: it points at something useful and blocks nothing.</summary>
public abstract class WeakGuideBase
{
    public const float INVALID_DELAY = -1;

    public bool IsGuiding { get; protected set; }

    /// <summary>The changes after which it is asked.</summary>
    public virtual WeakGuideCheckType[] CheckTypes => [WeakGuideCheckType.BubbleChange, WeakGuideCheckType.WindowChange];

    /// <summary>Seconds to wait before it shows; below 0 when it does not apply.</summary>
    public abstract float CheckGuideDelayTime();

    public abstract void Start();

    public abstract void End();
}

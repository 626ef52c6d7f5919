/*
 * Moves a volume in equal steps, one per sample, to the target that FadeTo sets.
 */
namespace Engine.Audio;

/// <summary>A volume that never jumps: jumps crackle.</summary>
internal struct Fader(float level)
{
    private float step;

    public float Level { get; private set; } = level;

    public float Target { get; private set; } = level;

    public readonly bool IsSilent => Level == 0 && Target == 0;

    public void FadeTo(float target, float seconds)
    {
        // Mixer.Read repeats its targets; steps computed anew would shrink and stretch the fade.
        if (target == Target)
            return;
        Target = target;
        step = (target - Level) / Math.Max(1, seconds * Mixer.Rate);
    }

    public float Next()
    {
        // The last step lands exactly on Target, or IsSilent might never hold.
        if (Level != Target)
            Level = Math.Abs(Target - Level) <= Math.Abs(step) ? Target : Level + step;
        return Level;
    }
}

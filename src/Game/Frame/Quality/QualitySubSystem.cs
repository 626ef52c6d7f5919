/*
 * Picks a quality level at the start from QualityMgr.IsSDTexture, sets the frame rate that belongs
 * to it, and has QualityMgr adapt the resolution.
 */
using Engine;

namespace Game.Frame;

/// <summary>Gives the device the frame rate that it can keep.</summary>
public sealed partial class QualitySubSystem : GlobalSystem<QualitySubSystem>, IStart
{
    public enum QualityLevel
    {
        VeryLow,
        Low,
        Medium,
        High,
        MobileHigh,
        Ultra,
    }

    public QualityLevel Level { get; private set; } = QualityLevel.MobileHigh;

    public void Start() => AutoApply();

    public void AutoApply()
    {
        // With SD textures the target becomes 30 frames a second, otherwise 60.
        ApplyLevel(QualityMgr.IsSDTexture ? QualityLevel.Medium : QualityLevel.MobileHigh);
        QualityMgr.Apply();
    }

    public void ApplyLevel(QualityLevel level)
    {
        Level = level;
        // A value outside the enum keeps the present rate, though Level has already taken it.
        Time.TargetFrameRate = level switch
        {
            QualityLevel.VeryLow or QualityLevel.Low or QualityLevel.Medium => 30,
            QualityLevel.High => 40,
            QualityLevel.MobileHigh => 60,
            QualityLevel.Ultra => 100,
            _ => Time.TargetFrameRate,
        };
    }
}

using Engine;
using Engine.Drawing;
using Game.Common;

namespace Game.Frame;

/// <summary>Gives the device the frame rate that it can keep.</summary>
public sealed partial class QualitySubSystem : GlobalSystem<QualitySubSystem>, IStart
{
    private const int ProbeSide = 20;
    private const int Dark = 25;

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
        ApplyLevel(QualityMgr.IsSDTexture ? QualityLevel.Medium : QualityLevel.MobileHigh);
        QualityMgr.Apply();
    }

    public void ApplyLevel(QualityLevel level)
    {
        Level = level;
        Time.TargetFrameRate = level switch
        {
            QualityLevel.High => 40,
            QualityLevel.MobileHigh => 60,
            QualityLevel.Ultra => 100,
            _ => 30,
        };
    }

    /// <summary>True when the room's camera sees nothing but black.</summary>
    public bool Check()
    {
        var probe = new RenderTexture(ProbeSide, ProbeSide);
        probe.Draw(CameraManager.MainCamera);
        var pixels = probe.ReadPixels();
        probe.Release();
        return Array.TrueForAll(pixels, static pixel => pixel is { R: <= Dark, G: <= Dark, B: <= Dark });
    }
}

/*
 * Sets the frame rate, and tests for a black view by drawing the main camera into a small texture
 * and reading it back.
 */
using Engine;
using Engine.Drawing;
using Game.Common;

namespace Game.Frame;

public sealed partial class QualitySubSystem
{
    private const int ProbeSide = 20;
    /// <summary>
    /// The limit holds for each channel: 25, 25, 25 is dark, 26, 0, 0 is not.
    /// </summary>
    private const int Dark = 25;

    public void AdjustForHome(int fps) => Time.TargetFrameRate = Math.Max(fps, 1);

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

using Engine;
using Engine.UI;
using Game.Frame;
using Sdk.Plugins;

namespace Game.Debug;

/// <summary>How fast the game runs, where, and on which device. F3 shows it and the other readouts.</summary>
public sealed class ShowFPS() : Readout(TextAlign.TopLeft)
{
    private readonly ProfilerSystem meter = new();

    public static bool IsShown => DebugModel.Instance is { CloseFPS: false, CloseDebug: false };

    protected override string Read() =>
        $"FPS:{meter.FPS:F1}\nSCENE: {SceneFsm.mInstance.GetCurrSceneType()}\nDEVICEID:{KorvelNativeBridge.getDeivceId()}";

    protected override void Update(float dt)
    {
        meter.Update(Time.RealDelta);
        base.Update(dt);
    }
}

/*
 * Overlays a developer readout: Awake builds the label, and Update decides on each frame from the
 * two flags in DebugModel whether it shows. The text is rewritten only once half a second of shown
 * frames has been counted.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>For developers: F3 shows how fast the game runs, who plays and what is saved.</summary>
public sealed class ShowFPS : Component
{
    private Label text = null!;
    private float time;
    private int frames;

    public static bool IsShown => DebugModel.Instance is { CloseFPS: false, CloseDebug: false };

    protected override void Awake()
    {
        text = Add<Label>();
        (text.Style, text.FontSize, text.Align) = ("number", 16, TextAlign.TopLeft);
        Node.Stretch(12);
        Add<Canvas>().Layer = SortingLayer.Guide;
        text.Enabled = false;
    }

    protected override void Update(float dt)
    {
        text.Enabled = IsShown;
        // Nothing is counted while hidden, so a started interval goes on when the readout returns.
        if (!text.Enabled) return;
        frames++;
        time += Time.RealDelta;
        if (time < 0.5f) return;
        var saves = StorageManager.Instance;
        // Averages over the interval: 30 frames in 0.5 seconds give 60.0.
        text.Text = $"FPS:{frames / time:F1}\nPLAYERID: {saves.GetStorage<StorageCommon>().PlayerId}\nNETWORK: {Host.Device.IsOnline}\n"
            + $"LOCAL_VER: {saves.LocalVersion} REMOTE_ACK: {saves.RemoteVersionACK} REMOTE_LOCAL: {saves.RemoteVersionSYN}\n"
            + $"SCENE: {SceneFsm.mInstance.GetCurrSceneType()}\nversionName:{DeviceHelper.GetAppVersion()}";
        (frames, time) = (0, 0);
    }
}

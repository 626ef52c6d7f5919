using Engine;
using Engine.Data;
using Engine.UI;
using Game.Frame;

namespace Game.Debug;

/// <summary>A button for the readouts of frame rate and network, which are hidden at each start.</summary>
public sealed class FpsButtonController : Component
{
    /// <summary>The preference that says whether they were last shown (1) or hidden (0). The game only writes it.</summary>
    public const string CloseFPSSaveKey = "CloseFPSSaveKey";

    public Button RootButton { get; private set; } = null!;

    /// <summary>Shows or hides the readouts. Showing them also shows hidden tools.</summary>
    public static void Switch()
    {
        var isShown = !ShowFPS.IsShown;
        DebugModel.Instance.CloseFPS = !isShown;
        if (isShown)
            DebugModel.Instance.CloseDebug = false;
        Preferences.SetInt(CloseFPSSaveKey, isShown ? 1 : 0);
    }

    public void OnClickRootButton() => Switch();

    protected override void Start()
    {
        RootButton = Node.Get<Button>()!;
        RootButton.Clicked += OnClickRootButton;
        Node.Active = GameOptions.Current.Debug && !DebugModel.Instance.CloseDebug;
    }
}

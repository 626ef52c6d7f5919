using Engine;
using Engine.Data;
using Engine.UI;
using Game.Frame;

namespace Game.Debug;

/// <summary>A button for the display of frame rate and network. They start hidden; the last choice is saved.</summary>
public sealed class FpsButtonController : Component
{
    public const string CloseFPSSaveKey = "CloseFPSSaveKey";

    public Button RootButton { get; private set; } = null!;

    /// <summary>Showing the readouts also shows hidden tools.</summary>
    public static void Switch()
    {
        DebugModel.Instance.CloseFPS = ShowFPS.IsShown;
        DebugModel.Instance.CloseDebug = false;
        Preferences.SetInt(CloseFPSSaveKey, ShowFPS.IsShown ? 1 : 0);
    }

    public void OnClickRootButton() => Switch();

    protected override void Start()
    {
        RootButton = Node.Get<Button>()!;
        RootButton.Clicked += OnClickRootButton;
        Node.Active = GameOptions.Current.Debug && !DebugModel.Instance.CloseDebug;
    }
}

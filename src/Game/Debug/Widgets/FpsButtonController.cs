using Engine;
using Engine.Data;
using Engine.UI;
using Game.Frame;

namespace Game.Debug;

/// <summary>A button for the readouts of frame rate and network. They are hidden at each start of the game.</summary>
public sealed class FpsButtonController : Component
{
    /// <summary>The preference that says whether they were last shown (1) or hidden (0). Only the 0 is heeded.</summary>
    public const string CloseFPSSaveKey = "CloseFPSSaveKey";

    public Button RootButton { get; private set; } = null!;

    /// <summary>Shows or hides the readouts, and remembers it.</summary>
    public static void Switch()
    {
        var model = DebugModel.Instance;
        model.CloseFPS = !model.CloseFPS;
        Preferences.SetInt(CloseFPSSaveKey, model.CloseFPS ? 0 : 1);
    }

    public void OnClickRootButton() => Switch();

    protected override void Start()
    {
        RootButton = Node.Get<Button>()!;
        RootButton.Clicked += OnClickRootButton;
        // Each opened menu has a new button, which must not hide what was shown since the game's start.
        var isFirst = Hotel.ClientMgr.Instance.FpsButtonController is null;
        Hotel.ClientMgr.Instance.FpsButtonController = this;
        if (isFirst && Preferences.HasKey(CloseFPSSaveKey) && Preferences.GetInt(CloseFPSSaveKey) == 0)
            DebugModel.Instance.CloseFPS = true;
        Node.Active = GameOptions.Current.Debug && !DebugModel.Instance.CloseDebug;
    }
}

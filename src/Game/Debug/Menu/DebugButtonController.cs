using Engine;
using Engine.Input;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Debug;

/// <summary>The button that floats over every screen and opens the developer menu. It can be dragged out of the way.</summary>
public sealed class DebugButtonController : Component
{
    private Group group = null!;

    public Button RootButton { get; private set; } = null!;

    protected override void Start()
    {
        RootButton = Node.Get<Button>()!;
        group = Node.GetOrAdd<Group>();
        RootButton.OnClick(DebugUiController.Open);
        Node.Listen()
            .On(PointerKind.Drag, drag =>
            {
                Node.CanvasPosition = drag.Position;
                UIRoot.FitUIPos(Node);
            });
        Node.Active = GameOptions.Current.Debug;
        Update(0);
    }

    // The hidden button stays switched on, so that it can show itself again.
    protected override void Update(float dt)
    {
        var isWanted = !DebugModel.Instance.CloseDebug && DebugModel.IsPastLoading && DebugModel.Window is null;
        group.Alpha = isWanted ? 0.85f : 0;
        group.BlocksPointers = isWanted;
    }
}

using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.Debug;

/// <summary>One command in the developer menu. Its node is named like it, for scripts.</summary>
public sealed class DebugCellUiController : Component
{
    // Room for the delete button.
    private const float DeleteWidth = 48;

    public Label Label { get; private set; } = null!;

    public Button RootButton { get; private set; } = null!;

    public DebugUiController Parent { get; private set; } = null!;

    public DebugCfg ItemData { get; private set; } = null!;

    public void SetData(DebugUiController window, DebugCfg command)
    {
        Parent = window;
        ItemData = command;
        Node.Name = command.Name;
        Label = Node.Find("Text")!.Get<Label>()!;
        RootButton = Node.Get<Button>()!;
        RootButton.OnClick(() => Parent.Run(ItemData));
        Label.Text =
            Label.Escape(command.Name)
            + (command.Hint.Length == 0 ? "" : $"\n<size=16><color=#8C512A>{Label.Escape(command.Hint)}</color></size>");
        if (command is DebugCfgStorage kept)
            AddDelete(kept);
    }

    private void AddDelete(DebugCfgStorage kept)
    {
        var delete = GameObject.Instantiate(Resources.Load<GameObject>("Debug/DeleteButton")!, Node);
        delete.Name = "Delete";
        delete.Get<Button>()!.OnClick(() => kept.onDelete?.Invoke());
        Label.Node.Size -= new Vector2(DeleteWidth, 0);
        Label.Node.Anchored -= new Vector2(DeleteWidth / 2, 0);
    }
}

using Engine;
using Engine.UI;

namespace Game.Debug;

/// <summary>The button of one tab in the developer menu. Its node is named like it, for scripts.</summary>
public sealed class DebugCellUi1Controller : Component
{
    public Label Label { get; private set; } = null!;

    public Button RootButton { get; private set; } = null!;

    public DebugUiController Parent { get; private set; } = null!;

    public DebugTabCfg ItemData { get; private set; } = null!;

    public Action<int> ClickCallBack { get; private set; } = null!;

    public void SetData(DebugUiController window, DebugTabCfg tab, Action<int> callback)
    {
        Parent = window;
        ItemData = tab;
        ClickCallBack = callback;
        Node.Name = tab.TitleStr + " tab";
        Label = Node.Find("Text")!.Get<Label>()!;
        RootButton = Node.Get<Button>()!;
        Label.Text = tab.TitleStr;
        RootButton.OnClick(() => ClickCallBack(ItemData.Idx));
    }

    internal void Mark(bool isShown)
    {
        var colour = isShown ? "green" : "blue";
        Node.Find<Image>("Back")!.Show("ui/button-" + colour);
        Label.Style = "button-" + colour;
    }
}

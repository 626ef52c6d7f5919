/*
 * Shows debug commands in two levels. PrivateAwake fills the first list with the tabs from
 * DebugModel, choosing a tab fills the second through ShowTab, and choosing a command there goes
 * through Run, which writes the answer to the console label. Both lists are built by Fill, which
 * keeps existing buttons and adds or removes only the difference.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;

namespace Game.Debug;

/// <summary>The menu's commands in two narrow lists, which leave the game in sight.</summary>
[ForDevelopers]
public sealed class UIDebugPanelController : UIWindow
{
    public const string Path = "UIDebugPanel";

    private readonly List<DebugButton> level1Buttons = [];
    private readonly List<DebugButton> level2Buttons = [];
    private GameObject levelTemplate1 = null!;
    private GameObject levelTemplate2 = null!;
    private GameObject goLevel2 = null!;
    private InputField inputParam1 = null!;
    private InputField inputParam2 = null!;
    private Label txtConsole = null!;
    private uint cmdCount;

    public static void _RemoveElementFrom(List<DebugButton> list, int index)
    {
        // Goes backwards so that removing an entry does not shift those still to come. With five
        // buttons and index 3, entries 4 and 3 go; an index at or past the end removes nothing.
        for (var i = list.Count - 1; i >= index; i--)
        {
            list[i]?.GameObject?.Destroy();
            list.RemoveAt(i);
        }
    }

    public override bool OnBackKey()
    {
        CloseWindowWithinUIMgr();
        return true;
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        levelTemplate1 = GetItem("ButtonList/Scroll View1/Viewport/Content/Button");
        levelTemplate2 = GetItem("ButtonList/Scroll View2/Viewport/Content/Button");
        goLevel2 = GetItem("ButtonList/Scroll View2");
        inputParam1 = GetItem<InputField>("InputField1", goLevel2);
        inputParam2 = GetItem<InputField>("InputField2", goLevel2);
        txtConsole = GetItem<Label>("Console/Text");
        // The two input fields lie below this node, so they too stay hidden until a tab is chosen.
        goLevel2.Active = false;
        txtConsole.Text = "";
        BindClick("ButtonClose", () => CloseWindowWithinUIMgr());
        Fill(level1Buttons, levelTemplate1, DebugModel.Instance.GetCfg(), static tab => tab.TitleStr, ShowTab);
    }

    private static void Fill<T>(
        List<DebugButton> buttons,
        GameObject template,
        List<T> entries,
        Func<T, string> title,
        Action<T> chosen
    )
    {
        _RemoveElementFrom(buttons, entries.Count);
        foreach (var (index, entry) in entries.Index())
        {
            // Surplus buttons are already gone, so the list is at most one short at each step.
            // Going from three entries to five reuses 0 to 2 and appends at 3 and 4.
            if (index == buttons.Count)
                buttons.Add(new(GameObject.Instantiate(template, template.Parent), "Label"));
            buttons[index].SetActive(true);
            // A reused button last stood for another tab's entry, so title and action are both set
            // each time.
            buttons[index].SetText(title(entry));
            buttons[index].SetOnButtonClick(() => chosen(entry));
        }
    }

    private void ShowTab(DebugTabCfg tab)
    {
        goLevel2.Active = true;
        // Brings the list back to its start; otherwise it would keep the scroll offset of the tab
        // shown before.
        levelTemplate2.Parent!.Anchored = Vector2.Zero;
        Fill(level2Buttons, levelTemplate2, tab.Cfg, static command => command.Name, Run);
    }

    private void Run(DebugCfg command)
    {
        if (DebugModel.TryRun(command, inputParam1.Text, inputParam2.Text, out var answer))
        {
            // Only commands that ran are counted. The number lets two equal answers in a row be
            // told apart, while a refusal appears without one.
            cmdCount++;
            answer = $"{cmdCount}. {answer}";
        }
        txtConsole.Text = answer;
    }

    public sealed class DebugButton : UIGameObjectWrapper
    {
        private readonly Button? btn;
        private readonly Label? txt;

        public DebugButton(GameObject go, string txtKey)
            : base(go)
        {
            btn = GetItem<Button>();
            txt = GetItem<Label>(txtKey);
        }

        public void SetOnButtonClick(Action call) => btn?.OnClick(call);

        public void SetText(string text)
        {
            Name = text;
            txt?.Text = text;
        }
    }
}

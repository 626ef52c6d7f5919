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

    private readonly List<DebugButton> _level1Buttons = [];
    private readonly List<DebugButton> _level2Buttons = [];
    private GameObject _goTemplLevel1 = null!;
    private GameObject _goTemplLevel2 = null!;
    private GameObject _goLevel2 = null!;
    private InputField _inputParam1 = null!;
    private InputField _inputParam2 = null!;
    private Label _txtConsole = null!;
    private uint cmdCount;

    public static void _RemoveElementFrom(List<DebugButton> list, int index)
    {
        for (var i = list.Count - 1; i >= index; i--)
        {
            GameObjectFactory.Destroy(list[i].GameObject);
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
        _goTemplLevel1 = GetItem("ButtonList/Scroll View1/Viewport/Content/Button");
        _goTemplLevel2 = GetItem("ButtonList/Scroll View2/Viewport/Content/Button");
        _goLevel2 = GetItem("ButtonList/Scroll View2");
        _inputParam1 = GetItem<InputField>("InputField1", _goLevel2);
        _inputParam2 = GetItem<InputField>("InputField2", _goLevel2);
        _txtConsole = GetItem<Label>("Console/Text");
        (_goLevel2.Active, _txtConsole.Text) = (false, "");
        BindClick("ButtonClose", () => CloseWindowWithinUIMgr());
        Fill(_level1Buttons, _goTemplLevel1, DebugModel.Instance.GetCfg(), static tab => tab.TitleStr, ShowTab);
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
            if (index == buttons.Count)
                buttons.Add(new(GameObjectFactory.Clone(template)!, "Label"));
            buttons[index].SetActive(true);
            buttons[index].SetText(title(entry));
            buttons[index].SetOnButtonClick(() => chosen(entry));
        }
    }

    private void ShowTab(DebugTabCfg tab)
    {
        _goLevel2.Active = true;
        _goTemplLevel2.Parent!.Anchored = Vector2.Zero;
        Fill(_level2Buttons, _goTemplLevel2, tab.Cfg, static command => command.Name, Run);
    }

    private void Run(DebugCfg command)
    {
        try
        {
            DebugModel.Run(command, _inputParam1.Text, _inputParam2.Text);
            _txtConsole.Text = $"{++cmdCount}. Done: {command.Name}";
        }
        catch (FormatException refusal)
        {
            _txtConsole.Text = refusal.Message;
        }
    }

    public sealed class DebugButton : UIGameObjectWrapper
    {
        private readonly Button? _btn;
        private readonly Label? _txt;

        public DebugButton(GameObject go, string txtKey)
            : base(go) => (_btn, _txt) = (GetItem<Button>(), GetItem<Label>(txtKey));

        public void SetOnButtonClick(Action call) => _btn?.OnClick(call);

        public void SetText(string text) => _txt?.Text = Name = text;
    }
}

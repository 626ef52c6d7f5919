/*
 * Shows the tabs of DebugModel as buttons and the commands of one tab as cells. Opening the window
 * builds all of it and then listens for REFRESH_UI, whose index leads to the rebuilding of a
 * single tab. Each rebuild asks GetCfg again, so titles follow the state of the game. A cell gets
 * this window with its command, and Run passes that command on with the two typed texts and shows
 * the outcome.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.UI;

namespace Game.Debug;

/// <summary>The developer menu. A tap on a command runs it with the texts of the two fields.</summary>
[ForDevelopers]
public sealed partial class DebugUiController : UIWindow
{
    public const string Path = UINameConst.DebugUi;

    private const string ListContent = "Scroll View/Viewport/Content";

    private static readonly Color Done = Color.Parse("#2F912D");
    private static readonly Color Refused = Color.Parse("#CC3843");

    /// <summary>
    /// Filled on opening and emptied on closing, so a closed window does not react to REFRESH_UI.
    /// </summary>
    private readonly EventListeners whileOpen = new();
    private Label answer = null!;
    private ScrollView commands = null!;
    /// <summary>
    /// No tab has the index -1, so the first ReloadTabUi counts as a change of tab.
    /// </summary>
    private int shownTab = -1;

    public Button CloseButton { get; private set; } = null!;

    /// <summary>Holds the commands.</summary>
    public GameObject Content { get; private set; } = null!;

    /// <summary>Holds the tabs.</summary>
    public GameObject Content1 { get; private set; } = null!;

    public InputField InputText1 { get; private set; } = null!;

    public InputField InputText2 { get; private set; } = null!;

    public GameObject CellUi { get; private set; } = null!;

    /// <summary>Opens the menu, for developers only and once the game has loaded.</summary>
    public static void Open()
    {
        if (!GameOptions.Current.Debug || !DebugModel.IsPastLoading)
            return;
        GuiPanel.CloseAll();
        UIManager.Instance.OpenWindow(Path);
    }

    public override bool OnBackKey()
    {
        OnClickCloseButton();
        return true;
    }

    /// <summary>Shows the tab whose index the event carries anew; without one, all tabs, beginning at the first.</summary>
    public void ReloadUi(BaseEvent? message = null)
    {
        // A missing message and a message without an index both give -1, which rebuilds all tabs.
        var index = message?.Optional(0, or: -1) ?? -1;
        if (index >= 0)
        {
            ReloadTabUi(index);
            return;
        }
        var template = Resources.Load<GameObject>("UI/HotelUI/DebugCellUi1")!;
        Empty(Content1);
        foreach (var tab in DebugModel.Instance.GetCfg())
            GameObject.Instantiate(template, Content1).Add<DebugCellUi1Controller>().SetData(this, tab, ReloadTabUi);
        // Comes after the tab buttons are made, because ReloadTabUi also marks the chosen one
        // among them.
        ReloadTabUi(0);
    }

    public void ReloadTabUi(int index)
    {
        // The index must lie within a fresh GetCfg, which is empty when the Debug option is off.
        // m_storageCfgIndex falls back to 0 when it finds no tab of snapshots.
        var tab = DebugModel.Instance.GetCfg()[index];
        Empty(Content);
        foreach (var command in tab.Cfg)
            GameObject.Instantiate(CellUi, Content).Add<DebugCellUiController>().SetData(this, command);
        foreach (var button in Content1.GetBelow<DebugCellUi1Controller>())
            button.Mark(button.ItemData.Idx == index);
        // A rebuild of the tab in view keeps its scroll position and answer. Taking a snapshot
        // there reloads that tab, and "Done: ..." stays readable; from another tab, the reload
        // switches over and clears the answer.
        if (index == shownTab)
            return;
        shownTab = index;
        commands.Halt();
        Content.Anchored = Vector2.Zero;
        answer.Text = "";
    }

    internal void Run(DebugCfg command)
    {
        answer.Text = "";
        // TryRun turns only a FormatException into an answer; other exceptions pass through, and
        // the answer cleared above stays empty.
        var isDone = DebugModel.TryRun(command, InputText1.Text, InputText2.Text, out var said);
        answer.Text = said;
        answer.Color = isDone ? Done : Refused;
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        CloseButton = BindClick("DebugUi/Title/close", OnClickCloseButton);
        Content = GetItem("DebugUi/MidImage/CoinsEnough/" + ListContent);
        Content1 = GetItem("DebugUi/MidImage1/" + ListContent);
        InputText1 = GetItem<InputField>("DebugUi/GameObject/InputField1");
        InputText2 = GetItem<InputField>("DebugUi/GameObject/InputField2");
        commands = GetItem<ScrollView>("DebugUi/MidImage/CoinsEnough/Scroll View");
        answer = GetItem<Label>("DebugUi/Answer");
        CellUi = Resources.Load<GameObject>("UI/HotelUI/DebugCellUi")!;
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Keeps the first tabs for scripts. The window itself shows fresh ones.
        DebugModel.Instance.Init();
        ReloadUi();
        // Clears before adding, so that opening twice without a close between does not leave two
        // listeners.
        whileOpen.RemoveAll();
        whileOpen.Add(DebugModel.REFRESH_UI, ReloadUi);
    }

    protected override void OnCloseWindow(bool destroy) => whileOpen.RemoveAll();

    private void OnClickCloseButton() => CloseWindowWithinUIMgr();

    private static void Empty(GameObject list)
    {
        // Walks over a copy, since destroying a cell may change the list of children.
        foreach (var cell in list.Children.ToArray())
            cell.Destroy();
    }
}

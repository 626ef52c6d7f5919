using Engine;
using Engine.Input;
using Engine.UI;
using Game.UI;

namespace Game.Debug;

/// <summary>
/// Shows a <see cref="Gui"/> over the game, leaving the currency bar free. A pass runs at every input and a few times a second;
/// only visible lines have nodes.
/// </summary>
public abstract class GuiPanel(string title, float fontSize = 16) : Component
{
    private const float Every = 0.2f;
    private const float LinesAWheelStep = 3;
    private const float ShortestThumb = 30;

    private static readonly Color Failed = Color.Parse("#C41F3C");

    private readonly Gui gui = new() { FontSize = fontSize };
    private readonly Queue<GuiInput> inputs = [];
    private readonly Dictionary<string, GuiControl> shown = [];
    private readonly List<Image> stripes = [];
    private GameObject sheet = null!;
    private GameObject thumb = null!;
    private Label statusLabel = null!;
    private float age = Every;

    /// <summary>A line for the title bar.</summary>
    protected virtual string Status => "";

    /// <summary>A panel covers everything, so only one is open at a time.</summary>
    public static void CloseAll(GuiPanel? but = null)
    {
        foreach (var node in Root.Node.Children.ToArray())
            if (node.Get<GuiPanel>() is { } panel && panel != but)
                node.Destroy();
    }

    /// <summary>Draws the controls. An exception ends the pass and is shown in its last line.</summary>
    protected abstract void OnGUI();

    protected override void Awake()
    {
        CloseAll(but: this);
        Node.Stretch();
        var panel = GameObject.Instantiate(Resources.Load<GameObject>("Debug/GuiPanel")!, Node);
        sheet = panel.Find("Sheet")!;
        thumb = panel.Find("Track/Thumb")!;
        statusLabel = panel.Find<Label>("Bar/Status")!;
        panel.Find<Label>("Bar/Title")!.Text = title;
        panel.Find<Button>("Bar/Close")!.OnClick(Node.Destroy);
        panel.Listen().On(PointerKind.Wheel, wheel => gui.ScrollBy -= wheel.Delta.Y * LinesAWheelStep * gui.LineHeight);
        sheet.Listen().On(PointerKind.Drag, drag => gui.ScrollBy += drag.Delta.Y);
        thumb.Listen().On(PointerKind.Drag, drag => gui.ScrollBy -= drag.Delta.Y * gui.LineCount * gui.LineHeight / sheet.Size.Y);
        BackEventManager.Subscribe(Back, BackEventManager.First);
    }

    protected override void OnDestroy() => BackEventManager.UnSubscribe(Back, BackEventManager.First);

    protected override void Update(float dt)
    {
        age += Time.RealDelta;
        if (age < Every && inputs.Count == 0 && gui.ScrollBy == 0)
            return;
        age = 0;
        gui.ViewHeight = sheet.Size.Y;
        // Each input has a pass in which its control answers; the last pass lays out what came of them.
        while (inputs.TryDequeue(out var input))
        {
            gui.Pass(sheet.Size.X, Guarded, input);
            // An option may have closed its panel.
            if (!Node)
                return;
        }
        gui.Pass(sheet.Size.X, Guarded);
        // Folding may have left the view beyond the sheet's end.
        if (gui.Top > 0 && gui.Top + gui.ViewHeight > gui.LineCount * gui.LineHeight)
            gui.Pass(sheet.Size.X, Guarded);
        Show();
    }

    private bool Back()
    {
        Node.Destroy();
        return true;
    }

    private void Guarded() => Guard(OnGUI);

    /// <summary>Draws into the running pass. An exception ends the drawing and is shown in a last line.</summary>
    internal static void Guard(Action draw)
    {
        try
        {
            draw();
        }
        catch (Exception error)
        {
            using var red = GUITools.Color(Failed);
            Gui.Current.Label($"{error.GetBaseException().GetType().Name}: {error.GetBaseException().Message}");
        }
    }

    private void Show()
    {
        var first = (int)(gui.Top / gui.LineHeight);
        var last = (int)((gui.Top + gui.ViewHeight) / gui.LineHeight);
        var inSight = gui
            .Cells.Where(cell => cell.Kind != GuiKind.Space && cell.Line >= first && cell.Line <= last)
            .ToDictionary(static cell => cell.Id);
        foreach (var (id, control) in shown)
        {
            if (inSight.ContainsKey(id))
                continue;
            shown.Remove(id);
            control.Node.Destroy();
        }
        foreach (var (id, cell) in inSight)
        {
            if (!shown.TryGetValue(id, out var control))
            {
                control = new GuiControl(cell, sheet, gui.FontSize, inputs);
                shown[id] = control;
            }
            control.Show(cell, gui.Top, gui.LineHeight);
        }
        ShowStripes(first, Math.Min(last, gui.LineCount - 1));
        ShowThumb();
        statusLabel.Text = Status;
    }

    private void ShowThumb()
    {
        var view = gui.ViewHeight;
        var all = gui.LineCount * gui.LineHeight;
        thumb.Active = all > view;
        if (!thumb.Active)
            return;
        var length = Math.Max(ShortestThumb, view * view / all);
        thumb.SizeDelta = new Vector2(0, length);
        thumb.Anchored = new Vector2(0, -(view - length) * gui.Top / (all - view));
    }

    private void ShowStripes(int first, int last)
    {
        var lines = Enumerable.Range(first, Math.Max(last - first + 1, 0)).Where(int.IsOddInteger).ToArray();
        while (stripes.Count < lines.Length)
            stripes.Add(GameObject.Instantiate(sheet.Find("Stripes/Stripe")!, sheet.Find("Stripes")).Get<Image>()!);
        foreach (var (index, stripe) in stripes.Index())
        {
            stripe.Node.Active = index < lines.Length;
            if (!stripe.Node.Active)
                continue;
            stripe.Node.Anchored = new Vector2(0, gui.Top - lines[index] * gui.LineHeight);
            stripe.Node.SizeDelta = new Vector2(0, gui.LineHeight);
        }
    }
}

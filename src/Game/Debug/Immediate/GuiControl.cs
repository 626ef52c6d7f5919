using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.Debug;

/// <summary>The nodes of one cell. They are named by its id, so that a script can tap them.</summary>
internal sealed class GuiControl
{
    private const int LongestText = 300;

    private readonly Label label;
    private readonly InputField? field;
    private string atFocus = "";

    public GuiControl(GuiCell cell, GameObject sheet, float fontSize, Queue<GuiInput> inputs)
    {
        var look = cell.Kind == GuiKind.Search ? GuiKind.Field : cell.Kind;
        Node = GameObject.Instantiate(sheet.Find($"Looks/{look}")!, sheet);
        label = Node.Find<Label>("Text")!;
        label.FontSize = fontSize;
        Node.Name = cell.Id;
        field = Node.Get<InputField>();
        if (cell.Kind is GuiKind.Fold or GuiKind.Button or GuiKind.Toggle)
            Node.Listen().On(PointerKind.Click, _ => inputs.Enqueue(new(cell.Id))).Lifts = false;
        if (field is null)
            return;
        if (cell.Kind == GuiKind.Search)
        {
            field.Changed += text =>
            {
                if (field.HasFocus)
                    inputs.Enqueue(new(cell.Id, text));
            };
            return;
        }
        // Without typing, the field must not write its old text back, because the value may have changed meanwhile.
        field.Finished += text =>
        {
            if (text != atFocus)
                inputs.Enqueue(new(cell.Id, text));
        };
        // At Escape the field first finishes, and queues its text, and then is cancelled: the text is dropped again.
        field.Cancelled += inputs.Clear;
    }

    public GameObject Node { get; }

    public void Show(GuiCell cell, float top, float lineHeight)
    {
        Node.Anchored = new Vector2(cell.X, top - cell.Line * lineHeight);
        Node.SizeDelta = new Vector2(cell.Width, lineHeight);
        if (field is not null)
        {
            if (!field.HasFocus)
            {
                field.Text = cell.Text;
                atFocus = cell.Text;
            }
            return;
        }
        label.Text = (cell.Text.Length > LongestText ? cell.Text[..LongestText] : cell.Text).ReplaceLineEndings(" ");
        if (cell.Kind is GuiKind.Label or GuiKind.Fold or GuiKind.Toggle)
            label.Color = cell.Tint;
        if (cell.Kind == GuiKind.Toggle)
            Node.Find("Box/On")!.Active = cell.IsOn;
    }
}

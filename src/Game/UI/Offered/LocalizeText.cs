using Engine;
using Engine.UI;
using Game.Config;

namespace Game.UI;

/// <summary>Fills the label of its node, if that has one: with the text of its key, or with any other.</summary>
public sealed class LocalizeText : AbstractLocalize
{
    public Label? Text => Node.Get<Label>();

    /// <summary>Null leaves what is shown.</summary>
    public void SetText(string? str)
    {
        if (str is null || Text is not { } label)
            return;
        label.Text = str;
        CurrLocalize = LocalizationManager.Instance.GetCurrentLocale();
    }

    public void SetColor(Color color) => Text?.Color = color;

    protected override void Localize()
    {
        if (Term.Length > 0)
            SetText(LocalizationManager.Instance.GetLocalizedString(Term));
    }
}

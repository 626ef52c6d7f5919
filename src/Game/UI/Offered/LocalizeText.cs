using Engine;
using Engine.UI;
using Game.Config;

namespace Game.UI;

/// <summary>Fills the label of its node, if that has one: with the text of its key, or with any other.</summary>
public sealed class LocalizeText : AbstractLocalize
{
    /// <summary>The text style, if the label is not to keep its own: "title", "body" and so on.</summary>
    public string m_Matrial { get; set; } = "";

    public Label? Text => Node.Get<Label>();

    /// <summary>Null leaves what is shown.</summary>
    public void SetText(string? str)
    {
        if (str is null)
            return;
        if (Text is not { } label)
        {
            Log.Error($"### LocalizeText Component error: {str} ###");
            return;
        }
        label.Text = str;
        var locale = LocalizationManager.Instance.GetCurrentLocale();
        if (CurrLocalize == locale)
            return;
        if (m_Matrial is not ("" or LocalizeDefine.STR_DEFAULT_TMP_MATERIAL))
            label.Style = m_Matrial;
        CurrLocalize = locale;
    }

    public void SetColor(Color color) => Text?.Color = color;

    protected override void Localize()
    {
        if (Term.Length == 0)
            return;
        var text = LocalizationManager.Instance.GetLocalizedString(Term);
        if (text.Length == 0)
            Log.Error($"'{Term}' has an empty text");
        SetText(text);
    }
}

using Engine;
using Game.Config;

namespace Game.UI;

/// <summary>Shows the text of a key, anew when it is switched on in another language.</summary>
public abstract class AbstractLocalize : Component
{
    public string Term { get; set; } = "";

    /// <summary>The language in which it was last filled. Who fills it sets this.</summary>
    protected string CurrLocalize { get; set; } = "";

    public void Refresh() => Localize();

    public string GetTerm() => Term;

    public void SetTerm(string term)
    {
        Term = term;
        Localize();
    }

    protected abstract void Localize();

    protected override void OnEnable()
    {
        if (CurrLocalize != LocalizationManager.Instance.GetCurrentLocale())
            Localize();
    }
}

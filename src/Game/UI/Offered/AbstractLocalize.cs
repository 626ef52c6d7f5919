using Engine;
using Game.Config;

namespace Game.UI;

/// <summary>Shows the text of a key, anew when it is switched on in another language.</summary>
public abstract class AbstractLocalize : Component
{
    private string currLocalize = "";

    public string Term { get; set; } = "";

    public void Refresh()
    {
        currLocalize = LocalizationManager.Instance.GetCurrentLocale();
        Localize();
    }

    public string GetTerm() => Term;

    public void SetTerm(string term)
    {
        Term = term;
        Refresh();
    }

    protected abstract void Localize();

    protected override void OnEnable()
    {
        if (currLocalize != LocalizationManager.Instance.GetCurrentLocale())
            Refresh();
    }
}

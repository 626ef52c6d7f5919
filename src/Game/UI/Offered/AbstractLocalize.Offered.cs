namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class AbstractLocalize
{
    public string GetTerm() => Term;

    public void SetTerm(string term)
    {
        Term = term;
        Refresh();
    }
}

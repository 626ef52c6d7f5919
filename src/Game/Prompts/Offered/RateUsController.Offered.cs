using Game.Frame;

namespace Game.Prompts;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RateUsController
{
    public void ExecuteNextCheck()
    {
        if (NextCheckIEnumerator is { } next)
            CoroutineManager.Instance.StartCoroutine(next);
    }
}

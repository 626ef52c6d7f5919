/*
 * Starts the routine that the window took at opening, if any.
 */
using Game.Frame;

namespace Game.Prompts;

public sealed partial class RateUsController
{
    public void ExecuteNextCheck()
    {
        if (NextCheckIEnumerator is { } next)
            CoroutineManager.Instance.StartCoroutine(next);
    }
}

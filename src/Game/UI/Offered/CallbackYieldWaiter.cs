using System.Collections;

namespace Game.UI;

/// <summary>Lets a routine wait for a callback: <c>yield return new CallbackYieldWaiter(done => Close(done));</c></summary>
public sealed class CallbackYieldWaiter : IEnumerator
{
    public CallbackYieldWaiter(Action<Action>? handler = null) => handler?.Invoke(Finish);

    public bool keepWaiting { get; private set; } = true;

    object? IEnumerator.Current => null;

    public void Finish() => keepWaiting = false;

    bool IEnumerator.MoveNext() => keepWaiting;

    void IEnumerator.Reset() => keepWaiting = true;
}

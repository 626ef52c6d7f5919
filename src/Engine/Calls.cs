namespace Engine;

/// <summary>Tells listeners something; one that throws is logged and does not stop the others.</summary>
internal static class Calls
{
    public static void Run(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(); }
            catch (Exception error) { Log.Error(listener.Target ?? listener.Method.DeclaringType?.Name, error); }
        }
    }

    public static void Run<T>(this Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(value); }
            catch (Exception error) { Log.Error(listener.Target ?? listener.Method.DeclaringType?.Name, error); }
        }
    }
}

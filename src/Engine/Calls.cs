namespace Engine;

/// <summary>Tells listeners something; one that throws is logged and does not stop the others.</summary>
public static class Calls
{
    /// <summary>
    /// Calls every listener in the order of adding. An error is logged with the <paramref name="owner"/>, or else with the object
    /// that listens.
    /// </summary>
    public static void Run(this Action? listeners, object? owner = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                Log.Error(owner ?? listener.Target ?? listener.Method.DeclaringType?.Name, error);
            }
        }
    }

    /// <summary>Calls every listener with the value, in the order of adding.</summary>
    public static void Run<T>(this Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                Log.Error(listener.Target ?? listener.Method.DeclaringType?.Name, error);
            }
        }
    }
}

namespace Sdk.AsyncTask;

/// <summary>How urgent a task calls itself; the worker keeps the order of adding all the same.</summary>
public enum Priority
{
    Low,
    Normal,
    High,
}

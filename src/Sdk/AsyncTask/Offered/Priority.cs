namespace Sdk.AsyncTask;

/// <summary>The urgency of a task. The worker ignores it and keeps the order of adding.</summary>
public enum Priority
{
    Low,
    Normal,
    High,
}

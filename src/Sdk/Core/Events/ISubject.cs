namespace Sdk.Core;

/// <summary>An event with all who hear it.</summary>
public interface ISubject
{
    /// <summary>Calls all who hear the event, on this thread.</summary>
    void Trigger();
}

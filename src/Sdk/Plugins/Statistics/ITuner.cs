namespace Sdk.Plugins;

/// <summary>The vendor's service that measures the speed of the game. It may call back on any thread.</summary>
public interface ITuner
{
    /// <summary>Raised with the request's name when telemetry was sent.</summary>
    event Action<string>? TelemetryUploaded;

    /// <summary>Returns the name of the result code; null when there is nothing to start.</summary>
    string? Start();
}

/// <summary>Measures nothing, and uploads only when a developer triggers it.</summary>
public sealed class StandInTuner : ITuner
{
    public event Action<string>? TelemetryUploaded;

    public string? Start()
    {
        PlatformRecorder.Instance.Record(APTPlugin.Service, "start");
        return null;
    }

    public void Upload(string requestName) => TelemetryUploaded?.Invoke(requestName);
}

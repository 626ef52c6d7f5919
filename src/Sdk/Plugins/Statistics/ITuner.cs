namespace Sdk.Plugins;

/// <summary>The vendor's service that hears how fast the game runs. It may call from any thread.</summary>
public interface ITuner
{
    /// <summary>Telemetry has gone out: the request's name.</summary>
    event Action<string>? TelemetryUploaded;

    /// <summary>Answers the name of its result code; null when there is nothing to start.</summary>
    string? Start();
}

/// <summary>Measures nothing, and uploads only what a developer has it upload.</summary>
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

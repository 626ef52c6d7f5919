namespace Sdk.Plugins;

/// <summary>The vendor's service that hears how fast the game runs. It may call from any thread.</summary>
public interface ITuner
{
    /// <summary>Telemetry has gone out: the request's name.</summary>
    event Action<string>? TelemetryUploaded;

    /// <summary>Answers the name of its result code.</summary>
    string Start();
}

/// <summary>Starts, and uploads only what a developer has it upload.</summary>
public sealed class StandInTuner : ITuner
{
    public event Action<string>? TelemetryUploaded;

    public string Start()
    {
        PlatformRecorder.Instance.Record(APTPlugin.Service, "start");
        return "Ok";
    }

    public void Upload(string requestName) => TelemetryUploaded?.Invoke(requestName);
}

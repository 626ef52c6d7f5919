namespace Sdk.Plugins;

public enum DependencyStatus
{
    Available,
    UnavailableDisabled,
    UnavailableInvalid,
    UnavilableMissing,
    UnavailablePermission,
    UnavailableUpdaterequired,
    UnavailableUpdating,
    UnavailableOther,
}

/// <summary>The vendor of crash reports, push messages and short links. It may call back on any thread.</summary>
public interface IBackEnd
{
    event Action<string>? TokenReceived;
    event Action<string>? MessageReceived;

    event Action<Uri>? DynamicLink;

    void CheckAndFixDependencies(Action<DependencyStatus> done);

    void SetUserId(string id);
}

/// <summary>Always available. It sends only the messages that a developer triggers.</summary>
public sealed class StandInBackEnd : IBackEnd
{
    public event Action<string>? TokenReceived;
    public event Action<string>? MessageReceived;

    public event Action<Uri>? DynamicLink;

    public DependencyStatus Status { get; init; }

    public void CheckAndFixDependencies(Action<DependencyStatus> done) => done(Status);

    public void SetUserId(string id)
    {
        PlatformRecorder.Instance.Record(SDK.VendorAnalytics, "user id", id);
        PlatformRecorder.Instance.Record(SDK.CrashReports, "user id", id);
    }

    public void SendToken(string token) => TokenReceived?.Invoke(token);

    public void SendMessage(string message) => MessageReceived?.Invoke(message);

    public void SendLink(Uri link) => DynamicLink?.Invoke(link);
}

namespace Sdk.Plugins;

public enum ConsentStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}

/// <summary>Asks the player whether adverts may use her data. Each step calls back with its error, or with null.</summary>
public interface IConsent
{
    ConsentStatus Status { get; }

    bool IsFormAvailable { get; }

    void Update(bool isUnderAge, Action<SDKError?> done);

    void LoadForm(Action<SDKError?> done);

    void ShowForm(Action<SDKError?> dismissed);

    void Reset();
}

/// <summary>
/// The game's own adverts use no data of the player, so she is not asked. When a developer requires the form, it is agreed to at
/// once.
/// </summary>
public sealed class StandInConsent : IConsent
{
    public const string Service = "consent";

    public ConsentStatus Status { get; set; }

    public bool IsFormAvailable => Status is ConsentStatus.Required or ConsentStatus.Obtained;

    public void Update(bool isUnderAge, Action<SDKError?> done) =>
        Step("update", Status == ConsentStatus.Unknown ? ConsentStatus.NotRequired : Status, done);

    public void LoadForm(Action<SDKError?> done) => Step("load form", Status, done);

    public void ShowForm(Action<SDKError?> dismissed) => Step("show form", ConsentStatus.Obtained, dismissed);

    public void Reset() => Step("reset", ConsentStatus.Unknown, null);

    private void Step(string name, ConsentStatus after, Action<SDKError?>? done)
    {
        Status = after;
        PlatformRecorder.Instance.Record(Service, name, $"{after}");
        done?.Invoke(null);
    }
}

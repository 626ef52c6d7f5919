using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Shows the consent form for adverts again as long as the consent service requires it. After an error it is not shown again in
/// this run.
/// </summary>
public sealed class UmpManager : Singletion<UmpManager>
{
    public bool Obtained { get; private set; }

    private static IConsent Service => SDK.GetInstance().Consent;

    public void Init() =>
        Service.Update(
            isUnderAge: false,
            OnSuccess(() =>
            {
                if (Service.IsFormAvailable)
                    LoadForm();
            })
        );

    public void Reset() => Service.Reset();

    private void LoadForm() =>
        Service.LoadForm(
            OnSuccess(() =>
            {
                Obtained = Service.Status == ConsentStatus.Obtained;
                if (Service.Status == ConsentStatus.Required)
                    Service.ShowForm(OnSuccess(LoadForm));
            })
        );

    private static Action<SDKError?> OnSuccess(Action goOn) =>
        error =>
        {
            if (error is null)
                goOn();
            else
                Log.Warning($"UMP: {error.errmsg} ({error.err})");
        };
}

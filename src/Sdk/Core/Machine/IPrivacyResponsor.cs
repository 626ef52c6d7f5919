namespace Sdk.Core;

/// <summary>Hears that the player agreed to the terms in a dialog of the system's own.</summary>
public interface IPrivacyResponsor
{
    void OnPrivacyAccepted(string message);
}

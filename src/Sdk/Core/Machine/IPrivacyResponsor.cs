namespace Sdk.Core;

/// <summary>Called when the player has agreed to the terms in a dialog of the system.</summary>
public interface IPrivacyResponsor
{
    void OnPrivacyAccepted(string message);
}

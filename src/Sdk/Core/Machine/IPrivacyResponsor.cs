namespace Sdk.Core;

/// <summary>Is told when the player has agreed to the terms in a dialog of the system.</summary>
public interface IPrivacyResponsor
{
    void OnPrivacyAccepted(string message);
}

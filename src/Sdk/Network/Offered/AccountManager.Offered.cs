/*
 * Each kind of sign-in fills only its own credentials in the same request type, leaves the other
 * fields at their defaults, and shares SignIn for everything after that.
 */
namespace Sdk.Network;

public sealed partial class AccountManager
{
    public void LoginWithEmailAndPassword(string email, string password, Action<bool>? callback) =>
        SignIn(new() { Email = email, Password = password }, callback);

    public void LoginWithFacebook(string facebookToken, Action<bool>? callback) =>
        SignIn(new() { FacebookToken = facebookToken }, callback);

    public void LoginWithApple(string identityToken, string authorizationCode, Action<bool>? callback) =>
        SignIn(new() { AppleIdentityToken = identityToken, AppleAuthorizationCode = authorizationCode }, callback);
}

using Sdk.Plugins;

namespace Sdk.Network;

public abstract partial class LoginManager<T>
{
    /// <summary>The signed-in user. When there is none, a sign-in begins that nobody hears of.</summary>
    public UserInfo? GetUserInfo()
    {
        Login(null);
        // Some services know the user at once.
        return Service.GetUserInfo();
    }
}

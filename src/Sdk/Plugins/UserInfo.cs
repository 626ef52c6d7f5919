namespace Sdk.Plugins;

/// <summary>The player as a sign-in service knows her. No record: its text would carry the tokens into a log.</summary>
public sealed class UserInfo
{
    public string userId { get; init; } = "";
    public string userName { get; init; } = "";
    public string userToken { get; init; } = "";
    public string email { get; init; } = "";
    public string appleIdentityToken { get; init; } = "";
    public string appleAuthorizationCode { get; init; } = "";
}

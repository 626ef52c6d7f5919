namespace Sdk.Plugins;

/// <summary>
/// The player's data at a sign-in service. It is no record, because a record's text would bring the tokens into a log.
/// </summary>
public sealed partial class UserInfo
{
    public string? userId { get; set; }
    public string? userName { get; set; }
    public string? userToken { get; set; }
    public string? email { get; set; }
    public string? appleIdentityToken { get; set; }
    public string? appleAuthorizationCode { get; set; }
    public int status { get; set; }
    public int[]? userPermissions { get; set; }
}

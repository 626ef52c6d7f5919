namespace Sdk.Network;

/// <summary>The state of the player's sign-in with the server.</summary>
public enum LoginStatus
{
    LOGOUT = 0,

    /// <summary>A sign-in is running.</summary>
    LOGIN_LOCKING = 1,
    LOGIN = 2,

    /// <summary>The token has expired; the refresh token will get a new one.</summary>
    TOKEN_EXPIRED = 3,
}

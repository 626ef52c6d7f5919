namespace Sdk.Network;

/// <summary>Where the player stands with the server.</summary>
public enum LoginStatus
{
    LOGOUT = 0,

    /// <summary>A sign-in is on its way.</summary>
    LOGIN_LOCKING = 1,
    LOGIN = 2,

    /// <summary>The token is gone; the refresh token will get another.</summary>
    TOKEN_EXPIRED = 3,
}

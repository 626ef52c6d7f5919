namespace Sdk.Network;

/// <summary>How reading a module's rows changes the group that is pinned for the player.</summary>
public enum CacheOperate
{
    None = 0,

    /// <summary>Pins the group in use, unless one is pinned.</summary>
    UseCache = 1,

    /// <summary>Pins the group that the server named last, and changes to it.</summary>
    UpdateCache = 2,
}

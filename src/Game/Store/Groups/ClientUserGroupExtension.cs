using Game.Config.PlayerGroups;

namespace Game.Store;

public static class ClientUserGroupExtension
{
    /// <summary>A country's row has a group for each kind of phone; a computer takes the first.</summary>
    public static int GetCurPlatformGroup(this InitPlatformGroup input) => input.PlatformGroup_Android;
}

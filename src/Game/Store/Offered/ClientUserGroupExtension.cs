/*
 * Reads a row's platform group from its Android column.
 */
using Game.Config.PlayerGroups;

namespace Game.Store;

public static class ClientUserGroupExtension
{
    public static int GetCurPlatformGroup(this InitPlatformGroup input) => input.PlatformGroup_Android;
}

/*
 * Connects the player groups to the game: their rows, their start, a check on coming home, the
 * table checks and the debug commands. Everything goes to the one ClientUserGroupModel, which is
 * launched at the start and initialised again by the home check, before the server is asked for
 * anything.
 */
using Game.Ads;
using Game.Frame;
using Game.UI;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Store;

/// <summary>The groups of players, and the rows that each gets.</summary>
public sealed class GroupsFeature : Feature
{
    private static ClientUserGroupModel Groups => ClientUserGroupModel.Instance;

    public override void Plug(Sockets game)
    {
        game.Plugged<Func<IGroupRows>>().Add(static () => Groups);
        game.AtStart("groups", static () => Groups.LaunchInit());
        game.AtHome("UserGroupCheck", static () =>
        {
            Groups.Init();
            // Without a login the three requests are left out, and the groups stay as Init leaves
            // them.
            if (AccountManager.Instance.HasLogin)
            {
                Groups.RequestServerConfig();
                Groups.RequestServerCampaignUserGroup();
                StoreModel.Instance.RequestActivityInfosFromServer();
            }
            // It never opens a window.
            return false;
        });
        game.Check(GroupTables.Check);
        game.Commands("Player groups", static () =>
            [
                new("Show her groups", static (_, _) => Show()),
                new("Set platform group\ngroup", static (group, _) =>
                    Show(() => Groups.Debug_SetPlatformGroup(DebugCfg.Number(group, least: int.MinValue)))
                ),
                new("Set commercial group\ngroup", static (group, _) =>
                    Show(() => Groups.Debug_SetUserType(DebugCfg.Number(group, least: int.MinValue)))
                ),
                new("Set country\ncode", static (code, _) =>
                {
                    // Empty input keeps the country as it is and shows nothing.
                    if (code.Length == 0)
                        return;
                    StorageManager.Instance.GetStorage<StorageCommon>().Country = code;
                    CommonUtils.Tell(Ads.UserGroupModel.Instance.DebugGetUserGroup());
                }),
                new("Clear her groups and quit", static (_, _) => Groups.Debug_ClearAll()),
            ]
        );
    }

    /// <summary>
    /// The change runs first, so the text tells the groups as they are after it. Without a change
    /// it only shows them.
    /// </summary>
    private static void Show(Action? change = null)
    {
        change?.Invoke();
        CommonUtils.Tell(Groups.DebugGetUserGroup());
    }
}

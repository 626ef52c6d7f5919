using Engine;
using Game.Config.PlayerGroups;

namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ClientUserGroupModel
{
    public TimeSpan TimeAfterFirstLogin => Host.Clock() - Moment(Saved.LoginTime);

    public UserGroupPrivilegeCard? GetUserGroupPrivilegeCardConfig() => privilegeCards.Of(CurUserType)?.Values.FirstOrDefault();
}

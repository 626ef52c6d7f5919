using Engine;
using Game.Config.PlayerGroups;

namespace Game.Store;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ClientUserGroupModel
{
    public TimeSpan TimeAfterFirstLogin => Host.Clock() - Moment(Saved.LoginTime);

    /// <summary>Chooses the group if she has none yet.</summary>
    public int GetCurPlatformGroup()
    {
        if (Saved.PlatformGroup == 0)
            ChoosePlatformGroup();
        return Saved.PlatformGroup;
    }

    /// <summary>Kept for callers: it holds nothing that must be let go.</summary>
    public void Destory() { }

    public UserGroupPrivilegeCard? GetUserGroupPrivilegeCardConfig() => privilegeCards.Of(CurUserType)?.Values.FirstOrDefault();
}

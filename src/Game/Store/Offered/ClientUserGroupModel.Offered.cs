using Engine;
using Game.Config.PlayerGroups;

namespace Game.Store;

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

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Destory() { }

    public UserGroupPrivilegeCard? GetUserGroupPrivilegeCardConfig() => privilegeCards.Of(CurUserType)?.Values.FirstOrDefault();
}

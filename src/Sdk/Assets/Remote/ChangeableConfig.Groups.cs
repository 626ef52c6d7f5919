using Engine;
using Engine.Data;
using Protocol;
using Sdk.Network;
using Sdk.Plugins;

namespace Sdk.Assets;

// The player's test group. The game server names it at each sign-in. Its remote settings may name one too, and then the server is
// asked which group that stands for. The preferences keep the last answer. At the next start they only tell that she has a group,
// not which one, because the server may have moved her since.
public sealed partial class ChangeableConfig
{
    public const string KEY_GROUP = "group";
    public const string KEY_GROUPAll = "groupAll";
    public const string DEFAULT_GROUP = "";

    private string m_groupId = DEFAULT_GROUP;

    /// <summary>The player's test group in this run; empty when she has none.</summary>
    public string GetGroups() => m_groupId.Length > 0 ? m_groupId : remote[KEY_GROUP];

    /// <summary>Whether the player is in a group, now or since an earlier run.</summary>
    public bool IsTargetPlayer() => Preferences.GetString(KEY_GROUP).Length > 0;

    public void SetGroupId(string groupId)
    {
        m_groupId = groupId;
        if (groupId.Length > 0)
            Preferences.SetString(KEY_GROUP, groupId);
        else
            Preferences.DeleteKey(KEY_GROUP);
        SetDataTrakerGroupId(groupId);
        UpdateGroupsAll(groupId);
    }

    public static void SetDataTrakerGroupId(string groupId)
    {
        if (groupId.Length > 0)
            SDK.GetInstance().adjustPlugin?.SetPartnerParameter("abtests", groupId);
    }

    /// <summary>Every group that the player has been in, separated by commas.</summary>
    public static string GetGroupsAll() => Preferences.GetString(KEY_GROUPAll);

    public static void UpdateGroupsAll(string groupId)
    {
        if (groupId.Length > 0)
            Preferences.SetString(
                KEY_GROUPAll,
                string.Join(',', GetGroupsAll().Split(',', StringSplitOptions.RemoveEmptyEntries).Union([groupId]))
            );
    }

    /// <summary>Asks the server which group the one of its settings stands for.</summary>
    private void AskForGroup()
    {
        m_groupId = GetGroups();
        if (m_groupId.Length == 0)
            return;
        APIManager.Instance.Send<CGetTestGroups, SGetTestGroups>(
            new() { GroupId = m_groupId },
            reply =>
            {
                if (reply.GroupIds is [var first, ..])
                    SetGroupId(first);
            },
            static (_, text, _) => Log.Info(text)
        );
    }
}

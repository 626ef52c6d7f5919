using Engine.Data;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>The test group that the server has put the player into.</summary>
public sealed class ChangeableConfig : Singletion<ChangeableConfig>
{
    private const string KEY_GROUP = "group";

    private string m_groupId = "";

    /// <summary>The group of this run; empty for none.</summary>
    public string GetGroups() => m_groupId;

    /// <summary>Whether the player is in a group, now or since an earlier run.</summary>
    public bool IsTargetPlayer() => Preferences.GetString(KEY_GROUP).Length > 0;

    public void SetGroupId(string groupId)
    {
        m_groupId = groupId;
        if (groupId.Length > 0) Preferences.SetString(KEY_GROUP, groupId);
        else Preferences.DeleteKey(KEY_GROUP);
    }
}

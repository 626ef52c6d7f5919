using Engine.Data;
using Sdk.Core;
using Sdk.Plugins;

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
        if (groupId.Length > 0) SDK.GetInstance().adjustPlugin?.SetPartnerParameter("abtests", groupId);
        if (groupId.Length > 0) Preferences.SetString(KEY_GROUP, groupId);
        else Preferences.DeleteKey(KEY_GROUP);
    }

    /// <summary>Asks the vendor for its remote settings, once it is ready. The recorder in its place has none.</summary>
    public void FetchDataAsync(bool fetchImmediately)
    {
        if (FirebaseState.Instance.Initialized) PlatformRecorder.Instance.Record(SDK.VendorAnalytics, "fetch settings", fetchImmediately ? "at once" : "");
    }

    /// <summary>The marks of a day's earnings from adverts, in US dollars.</summary>
    public TaichiAC25Config GetTaichiAC25Config() => new("android", "OTHERS", [0.97f, 0.64f, 0.46f, 0.35f, 0.26f]);

    public sealed record TaichiAC25Config(string platform, string country, List<float> thresholds);
}

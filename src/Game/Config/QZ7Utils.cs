using Game.Common;
using Game.Config.General;
using Game.Config.Global;
using Game.Config.Levels;
using Game.Config.PlayerGroups;
using Sdk.Core;

namespace Game.Config;

/// <summary>
/// The card game's access to its configuration, and some small services that all of it uses. Lists belong to the managers, except
/// those of tasks and lessons: each call copies these anew, so callers take them once and keep them.
/// </summary>
public static partial class QZ7Utils
{
    private static Dictionary<int, List<TableCardPassConfig>>? levels;
    private static Dictionary<int, List<TableCardPassConfig>>? levelsB;

    public static HotelItemConfig? GetItem(int itemId) =>
        QZ7CfgGameConfigManager.Instance.HotelItemConfigList.Find(item => item.Id == itemId);

    /// <summary>
    /// The levels of set A or B for each group of players, in the order in which the groups first appear, each sorted by id.
    /// Built once: all callers share the lists, which stay the same after a new load.
    /// </summary>
    public static Dictionary<int, List<TableCardPassConfig>> GetCardPassConfigList(bool abtest)
    {
        var file = QZ7CfgCardPassConfigManager.Instance;
        if (abtest)
        {
            levelsB ??= JoinLevels(file.CardPassConfigBList, file.CardPassParamBList);
            return levelsB;
        }
        levels ??= JoinLevels(file.CardPassConfigList, file.CardPassParamList);
        return levels;
    }

    /// <summary>Called when the levels' file must no longer be used.</summary>
    public static void ForgetLevels()
    {
        levels = null;
        levelsB = null;
    }

    /// <summary>
    /// Joins levels and deal parameters by id. A level without parameters for a group is not in its list; of rows with the same id
    /// the first counts.
    /// </summary>
    public static Dictionary<int, List<TableCardPassConfig>> JoinLevels(
        List<CardPassConfig> levels,
        List<CardPassParam> parameters
    )
    {
        var groups = new Dictionary<int, List<TableCardPassConfig>>();
        var joined = new HashSet<(int Group, int Id)>();
        var byId = new Dictionary<int, CardPassConfig>();
        foreach (var level in levels)
            byId.TryAdd(level.Id, level);
        foreach (var row in parameters)
        {
            if (!groups.TryGetValue(row.UseType, out var group))
            {
                group = [];
                groups[row.UseType] = group;
            }
            if (byId.TryGetValue(row.Id, out var level) && joined.Add((row.UseType, row.Id)))
                group.Add(new TableCardPassConfig(level, row));
        }
        foreach (var group in groups.Values)
            group.Sort(static (a, b) => a.Config.Id.CompareTo(b.Config.Id));
        return groups;
    }

    public static List<CardGlobalConfig> GetGlobalConfigList() => QZ7CfgGlobalConfigManager.Instance.CardGlobalConfigList;

    public static List<SpriteAtlasUseName> GetSpriteAtlasUseNameList() =>
        QZ7CfgGlobalConfigManager.Instance.SpriteAtlasUseNameList;

    public static List<CardCombineData> GetCardCombineDataList() => QZ7CfgGameConfigManager.Instance.CardCombineDataList;

    public static List<TaskConfig> GetTaskList() => RowReader.Copy(QZ7CfgGameConfigManager.Instance.TaskConfigList);

    public static List<DailyTaskConfig> GetDailyTaskList() =>
        RowReader.Copy(QZ7CfgGameConfigManager.Instance.DailyTaskConfigList);

    public static List<PushNotification> GetNotificationList() => QZ7CfgGameConfigManager.Instance.PushNotificationList;

    public static List<GuideConfig> GetGuideConfigList() => RowReader.Copy(QZ7CfgGameConfigManager.Instance.GuideConfigList);

    public static List<Dialogue> GetTableDialogueList() => QZ7CfgGameConfigManager.Instance.DialogueList;

    /// <summary>Coins a video adds to a level's reward: a factor of 2 doubles it.</summary>
    public static int GetCardPassAdReward(int rewardTotalGold, VideoTerms? place) =>
        place == null ? 0 : (int)decimal.Floor(((decimal)place.RewardPro - 1) * rewardTotalGold);

    /// <summary>
    /// Coins of the store's video offer, in full hundreds. A harvest's video pays by the same formula, but in single precision, as all
    /// of the cards' economy (CardUtil.GetHarvestAdRewardGold).
    /// </summary>
    public static int GetCurRVReward(int enterGold, VideoTerms? place) =>
        place == null ? 0 : (int)decimal.Floor((place.PlayCount + ((decimal)place.RewardPro * enterGold)) / 100) * 100;

    /// <summary>Switches the blur of the room behind the windows on or off.</summary>
    public static void EnableBlur(bool enable) => CameraManager.MainCameraNode.GetOrAdd<KawaseBlur>().Enabled = enable;

    [return: NotNullIfNotNull(nameof(text))]
    public static string? ReplacePlayerName(string? text, string? nickName) =>
        text?.Replace("#NAME#", nickName, StringComparison.Ordinal);
}

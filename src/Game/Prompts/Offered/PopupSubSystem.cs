using System.Globalization;
using Engine;
using Game.Config;
using Game.Frame;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Prompts;

/// <summary>
/// For partners and the developer menu: decides after a level which prompts are due, and remembers those that the player has
/// answered or put off. What the game asks by itself are the steps at home in <see cref="PromptsFeature"/>.
/// </summary>
public sealed class PopupSubSystem : GlobalSystem<PopupSubSystem>, IInitable
{
    private const string TimeFormat = "yyyy-MM-dd HH:mm:ss";

    private readonly List<PopupData> popupCfgs = [];

    public enum PopupType
    {
        LikeUs,
        RateUs,
        BindFacebook,
    }

    public enum EventType
    {
        LevelFinished,
    }

    public enum Frenquency
    {
        /// <summary>After one level.</summary>
        First,

        /// <summary>From that level on, after every so many levels of one day.</summary>
        Daily,
    }

    private static StorageCommonData Saved => StorageManager.Instance.GetStorage<StorageHotel>().CommonData;

    /// <summary>Queues what is due; <paramref name="levelCount"/> is the level that comes next.</summary>
    public void OnWordLevelFinished(int levelCount, int todayLevelCount)
    {
        var won = levelCount - 1;
        var first = Due(Frenquency.First, when => won == when.minLevel);
        var again = Due(Frenquency.Daily, when =>
            won >= when.minLevel && when.levelGap > 0 && todayLevelCount % when.levelGap == 0
        );
        foreach (var rule in first.Concat(again).Where(CanPopUp))
            UIPopupManager.Instance.Add(new(rule.type, 0, rule.priority));

        IEnumerable<PopupData> Due(Frenquency frenquency, Func<Condition, bool> holds) =>
            popupCfgs.Where(rule =>
                rule._conditions.Exists(when =>
                    when.type == EventType.LevelFinished && when.frenquency == frenquency && holds(when)
                )
            );
    }

    public bool CanPopUp(PopupData data) =>
        NextTimeOf(data.type) <= Utils.LocalNow
        && data.type switch
        {
            PopupType.BindFacebook => !AccountManager.Instance.HasBindFacebook(),
            PopupType.LikeUs => AccountManager.Instance.HasBindFacebook() && !Saved.LikeUs,
            PopupType.RateUs => !Saved.RateUs,
            _ => true,
        };

    /// <summary>Holds a prompt back until then, by the player's own clock; one without a rule is not remembered.</summary>
    public void SetNextPopupTime(PopupType pt, DateTime dateTime)
    {
        if (!popupCfgs.Exists(rule => rule.type == pt))
            return;
        var text = dateTime.ToString(TimeFormat, CultureInfo.InvariantCulture);
        if (pt == PopupType.LikeUs)
            Saved.LastPopupLikeUs = text;
        else if (pt == PopupType.RateUs)
            Saved.LastPopupRateUs = text;
        else
            Saved.LastPopupConnectFacebook = text;
    }

    public void ClearPopupIntervalTime() => popupCfgs.ForEach(rule => SetNextPopupTime(rule.type, DateTime.MinValue));

    public void Finished(PopupType pt)
    {
        if (pt == PopupType.LikeUs)
            Saved.LikeUs = true;
        else if (pt == PopupType.RateUs)
            Saved.RateUs = true;
        else if (pt == PopupType.BindFacebook)
            Saved.ConnectFacebook = true;
        else
            Log.Warning($"There is no prompt {pt} to finish");
    }

    private static DateTime NextTimeOf(PopupType pt)
    {
        var text = SavedOf(pt).NextTime;
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time))
            return time;
        // A new save has none yet.
        Log.Info($"'{text}' is no time for the prompt {pt}");
        return DateTime.MinValue;
    }

    private static (bool Finished, string? NextTime) SavedOf(PopupType pt) =>
        pt switch
        {
            PopupType.LikeUs => (Saved.LikeUs, Saved.LastPopupLikeUs),
            PopupType.RateUs => (Saved.RateUs, Saved.LastPopupRateUs),
            PopupType.BindFacebook => (Saved.ConnectFacebook, Saved.LastPopupConnectFacebook),
            _ => (true, null),
        };

    /// <summary>One occasion for a prompt; the limit of a day is not counted.</summary>
    public sealed record Condition(EventType type, Frenquency frenquency, int levelGap, int limitPerDay, int minLevel);

    /// <summary>A rule: any of its conditions makes the prompt due.</summary>
    public sealed record PopupData(PopupType type, List<Condition> _conditions, int priority);

    public void Init() { }

    public void Release() { }

    /// <summary>Reads the rules. Before that no prompt is due, and none can be put off.</summary>
    public void OnGameResReady() =>
        popupCfgs.AddRange(
            TableManager
                .Instance.GetTable<TableGlobal_Popup>()
                .Select(static row => new PopupData(
                    row.type switch
                    {
                        "fb_reward" => PopupType.BindFacebook,
                        "rate_us" => PopupType.RateUs,
                        _ => PopupType.LikeUs,
                    },
                    [
                        new(EventType.LevelFinished, Frenquency.First, 0, 0, row.first_show_level),
                        new(
                            EventType.LevelFinished,
                            Frenquency.Daily,
                            row.show_every_level,
                            row.limit_per_day,
                            row.first_show_level
                        ),
                    ],
                    row.priority
                ))
        );

    public bool HasFinished(PopupType pt)
    {
        if (!Enum.IsDefined(pt))
            Log.Warning($"There is no prompt {pt}");
        return SavedOf(pt).Finished;
    }
}

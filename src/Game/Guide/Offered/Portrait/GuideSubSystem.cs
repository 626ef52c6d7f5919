using System.Collections;
using Engine;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Guide;

/// <summary>
/// Lessons by table. Features report events and register targets; the first row that waits for the event is shown once its
/// targets are there. Only the developer menu reports any: the game gives its lessons with <see cref="QZ7GameGuideManager"/>.
/// </summary>
public sealed class GuideSubSystem : GlobalSystem<GuideSubSystem>
{
    /// <summary>The parameter of a target that has none.</summary>
    public const string TARGET_DEFAULT_KEY = "Empty";

    private const float Breath = 0.5f;

    private readonly Dictionary<(GuideTargetType, string), GameObject> targets = [];
    private readonly HashSet<string> finished = [];
    private Routine? showing;

    /// <summary>For developers: every row counts as finished.</summary>
    public bool SkipsAll { get; set; }

    public TableGuide? Current { get; private set; }

    public List<TableGuide> Rows => field ??= [.. TableManager.Instance.GetTable<TableGuide>().OrderBy(static row => row.id)];

    private static StorageDictionary<string, string> Saved =>
        StorageManager.Instance.GetStorage<StorageHotel>().Guide.GuideFinished;

    /// <summary>An empty parameter fits every row.</summary>
    public bool Trigger(GuideTrigger position, string? param = "") =>
        Trigger(
            Rows.Find(row =>
                row.triggerPosition == (int)position
                && (string.IsNullOrEmpty(param) || row.triggerParam == param)
                && !IsFinished(row)
            )
        );

    /// <summary>Shows this row, in place of the running one.</summary>
    public bool Trigger(TableGuide? config)
    {
        if (config is null)
            return false;
        showing?.Stop();
        Current = config;
        // A row with an action is not shown, and no action does anything yet.
        if (config.actionTrigger < 1)
            showing = CoroutineManager.Instance.StartCoroutine(Show(config));
        return true;
    }

    public bool DebugTrigger(int guideId) => Trigger(Rows.Find(row => row.id == guideId));

    /// <summary>A later one of the same type and parameter replaces the earlier.</summary>
    public void RegisterTarget(GuideTargetType targetType, GameObject target, string? targetParam = "") =>
        targets[(targetType, KeyOf(targetParam))] = target;

    /// <summary>Null when there is none, or it has gone.</summary>
    public GameObject? GetTarget(GuideTargetType targetType, string? param = "")
    {
        var target = targets.GetValueOrDefault((targetType, KeyOf(param)));
        return target ? target : null;
    }

    /// <summary>The row's target at this place of its list.</summary>
    public GameObject? GetTarget(TableGuide row, int index) =>
        GetTarget((GuideTargetType)row.targetTypes[index], row.targetParams.ElementAtOrDefault(index));

    public void FinishCurrent()
    {
        var row = Current;
        CancelCurrent();
        if (row is null)
            return;
        finished.Add(row.guideId);
        if (row.saveFlag)
            foreach (var id in row.saveGroup.Split(';', StringSplitOptions.RemoveEmptyEntries).Append(row.guideId))
                Saved[id] = id;
        Trigger(GuideTrigger.GuideEnd, row.guideId);
    }

    public void CancelCurrent()
    {
        showing?.Stop();
        Current = null;
        UIManager.Instance.CloseWindow(UINameConst.UIGuidePortrait, destroy: false);
    }

    private static string KeyOf(string? param) => string.IsNullOrEmpty(param) ? TARGET_DEFAULT_KEY : param;

    private bool IsFinished(TableGuide row) => SkipsAll || finished.Contains(row.guideId) || Saved.ContainsKey(row.guideId);

    private IEnumerator Show(TableGuide row)
    {
        for (var i = 0; i < row.targetTypes.Count; i++)
            while (GetTarget(row, i) is not { ActiveInTree: true })
                yield return null;
        foreach (var type in row.targetTypes.Cast<GuideTargetType>())
        {
            if (type is not (GuideTargetType.MainPlay or GuideTargetType.MapButton or GuideTargetType.ShopButton))
                continue;
            UIManager.Instance.CloseWindow(UINameConst.UIDailyTask);
            if (type == GuideTargetType.ShopButton)
                UIManager.Instance.CloseWindow(UINameConst.GameShopPanel);
            HomeBar.TryAnimShow();
        }
        yield return Wait.Seconds(Breath);
        UIManager.Instance.OpenWindow(UINameConst.UIGuidePortrait, row);
    }
}

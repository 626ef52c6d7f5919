using Engine;
using Engine.UI;
using Game.Events.PiggyBank;
using Game.Frame;
using Game.Tasks;

namespace Game.LevelMap;

// The column of event buttons. It is as high as they are, so that the road can be dragged below them. A new column takes the home
// bar's ButtonColumn; this one is older, shows three at most, and its arrows take no taps.
public sealed partial class CardPassMapWindow
{
    private const string Column = Area + "ActivityEvents";
    private const int ButtonsInSight = 3;
    private const float ButtonHeight = 128;

    private static readonly (ActivityButtonType Type, Func<GameObject, GameObject?> Create)[] buttonCreateFuncs =
    [
        (ActivityButtonType.PigBank, PiggyBankButtonController.Create),
        (ActivityButtonType.WatchRVActivity, WatchRVActivityButtonWindow.CreatBtn),
    ];

    private readonly Dictionary<ActivityButtonType, GameObject> activityButtons = [];

    public enum ActivityButtonType
    {
        PigBank,
        WinStreak,
        WatchRVActivity,
        MapEctype,
    }

    internal GameObject ActivityEventsParent => GetItem(Column + "/Viewport/Content");

    /// <summary>Null also when the button has removed itself.</summary>
    public GameObject? GetButton(ActivityButtonType btnType)
    {
        var button = activityButtons.GetValueOrDefault(btnType);
        return button ? button : null;
    }

    private void ListenToEvents()
    {
        AddEvent(EventEnum.ACTIVITY_UPDATE, static _ => Events.Activity.Model.Instance.TryPullActivityRes());
        AddEvent([EventEnum.ACTIVITY_UPDATE, EventEnum.ServerTimeInitialised, EventEnum.DOWNLOAD_FINISH], RefreshActivityButtons);
    }

    private void RefreshActivityButtons()
    {
        foreach (var (type, create) in buttonCreateFuncs)
        {
            try
            {
                if (GetButton(type) is not null)
                    continue;
                if (create(ActivityEventsParent) is { } button)
                    activityButtons[type] = button;
            }
            catch (Exception error)
            {
                Log.Error($"Create activity button [{type}] failed", error);
            }
        }
    }

    // Called each frame, because buttons may also remove themselves.
    private void FitActivityEvents()
    {
        var list = GetItem<ScrollView>(Column);
        var content = ActivityEventsParent;
        var count = content.Children.Count(static button => button.Active);
        content.Size = content.Size with { Y = count * ButtonHeight };
        list.Node.Size = list.Node.Size with { Y = Math.Min(count, ButtonsInSight) * ButtonHeight };
        var overflows = count > ButtonsInSight;
        list.Interactable = overflows;
        GetItem(Column + "/ArrolwGroup/UpImage").Active = overflows && list.Normalised.Y < 0.99f;
        GetItem(Column + "/ArrolwGroup/DownImage").Active = overflows && list.Normalised.Y > 0.01f;
    }
}

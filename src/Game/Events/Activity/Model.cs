using System.Globalization;
using Engine;
using Engine.Data;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Assets;
using Sdk.Network;

namespace Game.Events.Activity;

/// <summary>
/// The registry of events: asks the server for the schedule at each sign-in, and hands each run to the model of its type.
/// </summary>
public sealed partial class Model : ResHotUpdate<Model>
{
    public const string ACTIVITY_SERVER_DATA_KEY = "ACTIVITY_SERVER_DATA_V2";

    // Despite its name: when the answer came, in seconds since 1970.
    public const string ACTIVITY_EXPIRE_TIME_KEY = "ACTIVITY_EXPIRE_TIME_V2";

    private readonly Dictionary<object, ModelBase> made = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<string, IEntity> activities = [];
    private readonly EventListeners events = new();

    /// <summary>
    /// Keeps the runs. Null until the first sign-in and while the events begin anew. The game applies no schedule then; one that a
    /// partner applies plays only runs of the calendar.
    /// </summary>
    public ProxyBase? CustomProxy { get; private set; }

    /// <summary>
    /// Returns the only model of that class. If several events share a class, <paramref name="row"/> tells their models apart.
    /// </summary>
    public static T Of<T>(object? row = null)
        where T : ModelBase, new()
    {
        var key = row ?? typeof(T);
        if (Instance.made.TryGetValue(key, out var known))
            return (T)known;
        var model = new GameObject(typeof(T).Name).Add<T>();
        model.Row = row;
        Instance.made[key] = model;
        return model;
    }

    /// <summary>The first of two models for one type stays.</summary>
    public void Register(IEntity activity) => activities.TryAdd(activity.ActivityType, activity);

    public void Unregister(IEntity activity) => activities.Remove(activity.ActivityType);

    /// <summary>Begins anew with all events that are plugged in.</summary>
    public void Restart()
    {
        Dispose();
        RegisterPlugged();
        Init(new ProxyCustom());
    }

    public void Init(ProxyBase customProxy)
    {
        Prepare(customProxy);
        RequestActivityInfosFromServer();
    }

    public void Dispose()
    {
        foreach (var activity in activities.Values.ToArray())
        {
            activity.Dispose();
            Unregister(activity);
        }
        applied.Clear();
        refused.Clear();
        CustomProxy?.Dispose();
        CustomProxy = null;
        LastReply = new();
    }

    public void RequestActivityInfosFromServer()
    {
        if (APIManager.Instance.Link is null)
        {
            RequestActivityInfosFromLocal();
            return;
        }
        var request = new CGetResActivities
        {
            Platform = Platform.Google,
            Version = (ulong)VersionManager.GetVersionCode(),
            AdvanceDays = (uint)(CustomProxy?.GetAdvancedDays() ?? 0),
        };
        if (CustomProxy is not null)
            Utils.AddAllKVPFrom(request.ActivityTypes, CustomProxy.GetActivityCustom());
        APIManager.Instance.Send<CGetResActivities, SGetResActivities>(
            request,
            reply =>
            {
                Preferences.SetString(ACTIVITY_SERVER_DATA_KEY, MessageJson.Write(reply));
                Preferences.SetString(
                    ACTIVITY_EXPIRE_TIME_KEY,
                    Sdk.Core.Utils.GetTimeStampSeconds().ToString(CultureInfo.InvariantCulture)
                );
                RequestActivityInfosFromLocal();
            },
            (code, text, _) =>
            {
                Utils.L($"no schedule from the server: {code} {text}");
                RequestActivityInfosFromLocal();
            }
        );
    }

    /// <summary>Applies the server's last answer, if it is recent enough.</summary>
    public void RequestActivityInfosFromLocal()
    {
        if (
            CustomProxy is null
            || !Utils.IsLocalConfigValid(Preferences.GetString(ACTIVITY_EXPIRE_TIME_KEY), CustomProxy.GetFetchCd())
        )
            return;
        if (MessageJson.Read<SGetResActivities>(Preferences.GetString(ACTIVITY_SERVER_DATA_KEY)) is not { } reply)
        {
            Utils.E("the kept schedule cannot be read");
            return;
        }
        ParseActivityServerData(reply);
        EventPasts.CatchUp();
    }

    public string DebugPrintAll() => string.Concat(activities.Values);

    public static List<DebugCfg> GetDebugCfg() =>
        [
            new("Show events", static (_, _) => CommonUtils.Tell(Instance.DebugPrintAll())),
            .. Instance.CustomProxy?.GetDebugCfg() ?? [],
        ];

    internal void RegisterPlugged() => Sockets.Instance.Plugged<EventPlug>().ForEach(plug => Register(plug.Model()));

    internal void Prepare(ProxyBase customProxy)
    {
        CustomProxy = customProxy;
        customProxy.Init();
        foreach (var activity in activities.Values.ToArray())
            activity.Init();
    }

    // The end of a card level is one of the moments at which waiting downloads are started.
    protected override void Awake() => events.Add(EventEnum.OnCardPassQuit, _ => TryPullActivityRes());

    protected override void OnDestroy() => events.RemoveAll();

    protected override void Update(float dt) => CustomProxy?.Update();
}

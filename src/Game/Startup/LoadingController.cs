using System.Collections;
using System.Diagnostics;
using Engine;
using Game.Frame;
using Game.Home;
using Game.UI;

namespace Game.Startup;

/// <summary>
/// One pass through the loading screen: what the start needs is loaded while the bar fills, then the next scene begins.
/// The launch passes twice, to the login and from there home, and the bar fills over both.
/// </summary>
public sealed class LoadingController : Component
{
    // Percent of a pass at which a stage is over.
    private const float RES_DOWNLOAD_OVER = 10, CONFIG_LOAD_OVER = 85, RES_PRELOAD_OVER = 100;

    // Percent of the whole bar that the pass to the login fills.
    private const float LoginShare = 75;

    // A quick machine still shows the bar running; the short way home is run through at the same pace.
    private const float PercentASecond = 480;

    // Models are made between two frames for at most so long.
    private static readonly TimeSpan Slice = TimeSpan.FromMilliseconds(8);

    private object[] parms = [];
    private float displayProgress, toProgress;
    private bool isAgreed;
    private bool? isAskedAgain;

    /// <summary>Takes the arguments of the scene change: the next scene, and what goes on to it.</summary>
    public void SetThroughParm(object[] objs) => parms = objs;

    private SceneType NextScene => parms is [SceneType type, ..] ? type : SceneType.Login;

    protected override void Awake()
    {
        EventDispatcher.Instance.AddEventListener(EventEnum.GDPR_ACCEPTED, OnPrivacyAccepted);
        EventDispatcher.Instance.AddEventListener(EventEnum.GDPR_REFUSED, OnPrivacyRefused);
    }

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveEventListener(EventEnum.GDPR_ACCEPTED, OnPrivacyAccepted);
        EventDispatcher.Instance.RemoveEventListener(EventEnum.GDPR_REFUSED, OnPrivacyRefused);
    }

    protected override void Start()
    {
        isAgreed = !PrivacyModel.Instance.ShouldShowPrivacy();
        PrivacyModel.Instance.TryToShowPrivacy();
        StartRoutine(Load());
    }

    protected override void Update(float dt)
    {
        if (displayProgress >= toProgress) return;
        displayProgress = Math.Min(displayProgress + PercentASecond * dt * (NextScene == SceneType.Home ? 100 / (100 - LoginShare) : 1), toProgress);
        UiLoadingController.Instance?.SetLoadingPrecentage(NextScene switch
        {
            SceneType.Login => displayProgress * LoginShare / 100,
            SceneType.Home => LoginShare + displayProgress * (100 - LoginShare) / 100,
            _ => displayProgress,
        });
    }

    private void OnPrivacyAccepted(BaseEvent message)
    {
        PrivacyModel.Instance.SetPrivacyAgreed(true);
        isAgreed = true;
    }

    private void OnPrivacyRefused(BaseEvent message) => PrivacyModel.Instance.TryToShowPrivacy();

    // Loading goes on while a new player still reads the terms.
    private IEnumerator Load()
    {
        yield return CheckNextSceneResourceVersion();
        toProgress = RES_DOWNLOAD_OVER;
        if (!SceneFsm.mInstance.ClientInited) yield return LoadConfig();
        SceneFsm.mInstance.ClientInited = true;
        toProgress = CONFIG_LOAD_OVER;
        yield return null;
        SceneFsm.mInstance.PreloadScene(NextScene);
        while (!isAgreed) yield return null;
        toProgress = RES_PRELOAD_OVER;
        while (displayProgress < toProgress) yield return Wait.EndOfFrame;
        SceneFsm.mInstance.ChangeScene(NextScene, parms);
    }

    // What is missing need not stop anybody: the game shows something else in its place.
    private IEnumerator CheckNextSceneResourceVersion()
    {
        while (NextSceneResources.FindMissing(NextScene) is { Count: > 0 } missing)
        {
            Log.Warning($"{NextScene} lacks {string.Join(", ", missing)}");
            isAskedAgain = null;
            TipNetworkError();
            while (isAskedAgain is null) yield return null;
            if (isAskedAgain == false) break;
            NextSceneResources.LookAgain();
        }
    }

    private void TipNetworkError() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = "UI_download_resources_error",
        OKButtonText = Engine.UI.Label.Translate("UI_button_retry_text"),
        OKCallback = () => isAskedAgain = true,
        HasCancelButton = true,
        CancelButtonText = Engine.UI.Label.Translate("UI_button_ok"),
        CancelCallback = () => isAskedAgain = false,
        HasCloseButton = false,
        NoTweenClose = true,
        IsLockSystemBack = true,
    }, UIWindowType.SystemPopupTip);

    private IEnumerator LoadConfig()
    {
        var steps = Sockets.Instance.StartSteps;
        var begun = Stopwatch.GetTimestamp();
        for (var done = 0; done < steps.Count;)
        {
            if (steps[done].Aside)
            {
                var files = steps.Skip(done).TakeWhile(static step => step.Aside).ToArray();
                var (before, read) = (done, 0);
                var reading = Task.Run(() =>
                {
                    foreach (var file in files)
                    {
                        file.Run();
                        Volatile.Write(ref read, read + 1);
                    }
                });
                if (GameOptions.Current.ReadsInStep) Task.WaitAny(reading);
                while (!reading.IsCompleted)
                {
                    yield return null;
                    Show(before + Volatile.Read(ref read));
                }
                done += files.Length;
            }
            else
            {
                steps[done++].Run();
                if (Stopwatch.GetElapsedTime(begun) < Slice) continue;
                yield return null;
                begun = Stopwatch.GetTimestamp();
            }
            Show(done);
        }

        void Show(int done) => toProgress = RES_DOWNLOAD_OVER + (CONFIG_LOAD_OVER - RES_DOWNLOAD_OVER) * done / steps.Count;
    }
}

using System.Collections;
using System.Diagnostics;
using Engine;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Assets;

namespace Game.Startup;

/// <summary>
/// One pass through the loading screen: what the start needs is loaded while the bar fills, then the next scene begins.
/// The launch passes twice, to the login and from there home, and the bar fills over both.
/// </summary>
public sealed partial class LoadingController : Component
{
    // Percent of a pass at which its stages end.
    private const float PATCH_VERSION_OVER = 5;
    private const float APP_VERSION_CHECK_OVER = 10;
    private const float RES_DOWNLOAD_OVER = 70;
    private const float CONFIG_LOAD_OVER = 85;
    private const float NEXT_SCENE_LOAD_OVER = 90;
    private const float RES_PRELOAD_OVER = 100;

    // Percent of the whole bar that the pass to the login fills.
    private const float LoginShare = 75;

    // The bar makes one step a frame, a share of what is left and never less than the floor; a quick screen takes smaller ones.
    private const float StepShare = 0.1f;
    private const float StepsASecond = 60;

    // Making models may take this long between two frames.
    private static readonly TimeSpan Slice = TimeSpan.FromMilliseconds(8);

    // Before this time the back key is ignored, because the question would stay open in the next scene.
    private const float AsksToQuitAfter = 1;

    // How much faster the picture of a world moves when there is nothing to download, and at the very end.
    private const float Hurry = 3;
    private const float Finish = 400;

    private static Task lastReading = Task.CompletedTask;

    private readonly EventListeners events = new();
    private readonly double begunAt = Time.RealNow;
    private object[] parms = [];
    private float displayProgress;
    private float toProgress;
    private bool isAgreed;
    private bool isVersionChecked;

    /// <summary>Takes the arguments of the scene change: the next scene, and what goes on to it.</summary>
    public void SetThroughParm(object[] objs) => parms = objs;

    /// <inheritdoc cref="Whereabouts.Restart"/>
    public static void Restart() => Whereabouts.Restart();

    private SceneType NextScene => parms is [SceneType type, ..] ? type : SceneType.Login;

    protected override void Awake()
    {
        events.Add(EventEnum.GDPR_ACCEPTED, OnPrivacyAccepted);
        events.Add(EventEnum.GDPR_REFUSED, OnPrivacyRefused);
        events.Add(EventEnum.DOWNLOAD_ERROR, OnDownloadError);
        BackEventManager.Subscribe(BackButtonCallback, BackEventManager.BehindWindows, "loading");
    }

    protected override void OnDestroy()
    {
        events.RemoveAll();
        BackEventManager.UnSubscribe(BackButtonCallback, BackEventManager.BehindWindows);
    }

    protected override void Start()
    {
        // Developers and their scripts are not asked.
        isAgreed = GameOptions.Current.Debug || !PrivacyModel.Instance.ShouldShowPrivacy();
        if (!isAgreed)
            PrivacyModel.Instance.TryToShowPrivacy();
        StartRoutine(Load());
    }

    protected override void Update(float dt)
    {
        if (displayProgress >= toProgress)
            return;
        var step = Step(toProgress - displayProgress) * Math.Min(dt * StepsASecond, 1);
        // When loading is done, the bar jumps to the end, so that the player need not wait.
        var isDone = toProgress >= RES_PRELOAD_OVER;
        displayProgress = isDone ? toProgress : Math.Min(displayProgress + step, toProgress);
        UiLoadingController.Instance?.SetLoadingPrecentage(
            NextScene switch
            {
                SceneType.Login => displayProgress * LoginShare / 100,
                SceneType.Home => LoginShare + displayProgress * (100 - LoginShare) / 100,
                _ => displayProgress,
            }
        );
    }

    // While files are downloaded the bar only creeps on.
    private float Step(float left)
    {
        var least = left < 0.5f ? 0.02f : 0.1f;
        if (toProgress > RES_DOWNLOAD_OVER)
            least = 1;
        return Math.Max(left * StepShare, least);
    }

    private bool BackButtonCallback() =>
        NextScene != SceneType.Login && Time.RealNow - begunAt > AsksToQuitAfter && CheckChain.AskToQuit();

    private static void SpeedUp(float timeScale) => EventDispatcher.Queue(new SpeedUpLoadingAnimation(timeScale));

    private void OnPrivacyAccepted(BaseEvent message)
    {
        PrivacyModel.Instance.SetPrivacyAgreed(true);
        isAgreed = true;
    }

    private void OnPrivacyRefused(BaseEvent message) => PrivacyModel.Instance.TryToShowPrivacy();

    // Aborts the downloads. The pass then asks how to go on.
    private void OnDownloadError(BaseEvent message) => DownloadManager.Instance.AbortAllDownloadTask();

    private IEnumerator Load()
    {
        var downloads = ResourceServer.Instance.IsSet;
        // Without downloads, loading goes on while the player reads the terms.
        if (downloads || isAgreed)
            yield return AgreementAndVersion();
        toProgress = APP_VERSION_CHECK_OVER;
        if (downloads)
            yield return CheckNextSceneResourceVersion();
        else
            SpeedUp(Hurry);
        yield return CheckNextSceneFiles();
        if (downloads)
            toProgress = RES_DOWNLOAD_OVER;
        if (IsFirstPass)
            yield return LoadConfig();
        // Only now: when the sign-in has brought another save, its models have just been made.
        if (NextScene == SceneType.Home)
            Whereabouts.PrepareHome();
        SceneFsm.mInstance.ClientInited = true;
        toProgress = CONFIG_LOAD_OVER;
        yield return null;
        SceneFsm.mInstance.PreloadScene(NextScene);
        toProgress = NEXT_SCENE_LOAD_OVER;
        yield return AgreementAndVersion();
        toProgress = RES_PRELOAD_OVER;
        SpeedUp(Finish);
        while (displayProgress < toProgress)
            yield return Wait.EndOfFrame;
        APTUtils.Instance.StopRecordingLoadingTime();
        SceneFsm.mInstance.ChangeScene(NextScene, parms);
    }

    // No server is asked for anything before the player has agreed to the terms. A second call only goes on.
    private IEnumerator AgreementAndVersion()
    {
        while (!isAgreed)
            yield return null;
        if (isVersionChecked)
            yield break;
        isVersionChecked = true;
        if (ResourceServer.Instance.IsSet && IsFirstPass)
            yield return FirstRunAppCheck();
        yield return AppVersionCheck();
    }

    // Runs the features' start steps: first those that read files, then those that make models of them.
    private IEnumerator LoadConfig()
    {
        HotFixManager.Instance.InitOnce();
        var files = Sockets.Instance.StartSteps.Where(static step => step.Aside).ToArray();
        var models = Sockets.Instance.StartSteps.Where(static step => !step.Aside).ToArray();
        var from = toProgress;
        yield return ReadFiles(files, Show);
        yield return MakeModels(models, made => Show(files.Length + made));

        void Show(int done) => toProgress = from + (CONFIG_LOAD_OVER - from) * done / (files.Length + models.Length);
    }

    // On another thread, while the bar moves.
    private static IEnumerator ReadFiles(StartStep[] files, Action<int> show)
    {
        var read = 0;
        // After a restart the game before it may still be reading, into the same tables.
        var reading = lastReading = lastReading.ContinueWith(
            _ =>
            {
                foreach (var file in files)
                {
                    file.Run();
                    Interlocked.Increment(ref read);
                }
            },
            TaskScheduler.Default
        );
        if (GameOptions.Current.ReadsInStep)
            Task.WaitAny(reading);
        while (!reading.IsCompleted)
        {
            yield return null;
            show(Volatile.Read(ref read));
        }
    }

    // Between two frames, as many as fit into a slice of time.
    private static IEnumerator MakeModels(StartStep[] models, Action<int> show)
    {
        var begun = Stopwatch.GetTimestamp();
        foreach (var (index, model) in models.Index())
        {
            model.Run();
            if (GameOptions.Current.ReadsInStep || Stopwatch.GetElapsedTime(begun) < Slice)
                continue;
            show(index + 1);
            yield return null;
            begun = Stopwatch.GetTimestamp();
        }
    }
}

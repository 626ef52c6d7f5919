/*
 * Loads the opening film's view, plays it and makes sure that the caller's end callback follows.
 * TryStartCG joins the steps: PreloadVideo builds the view and hooks up the player's events,
 * SetVideoCallback stores the callbacks, and PlayVideo starts. The film's end, its failure, the
 * skip button and the back key all lead to StopVideo, which hides the view before it runs the end
 * callback.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Game.Common;
using Game.Rooms;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Story;

/// <summary>Shows the opening film over all windows, once for each player.</summary>
public sealed partial class CGVideoManager : Manager<CGVideoManager>
{
    private const string ViewPath = "Video/UICGVideo";
    private const float SkipAfter = 3;

    private GameObject? view;
    private VideoPlayer? player;
    private Action? onStart;
    private Action? onEnd;

    public static int VIDEO_WIDTH { get; set; } = 1365;

    public static int VIDEO_HEIGHT { get; set; } = 768;

    /// <summary>Called when the film has ended: the next room then does not change the music.</summary>
    public static void Shutdown() => StateInHome.CGVideoPlay = true;

    public bool IsVideoPlaying() => player && player.IsPlaying;

    /// <summary>A player who has been offered the film before gets the end callback at once.</summary>
    public void TryStartCG(Action? startCallBack, Action? endCallBack)
    {
        var settings = StorageManager.Instance.GetStorage<StorageHotel>().CommonData;
        var isNew = !settings.PlayCG;
        // Stored before the film is loaded, so a film that fails or is broken off is not offered
        // again.
        settings.PlayCG = true;
        if (isNew)
            PreloadVideo(UIRoot.Instance.mRoot, null);
        // No player exists if the view's template was not found. The end callback still runs, so
        // the caller can go on without the film.
        if (!isNew || !player)
        {
            endCallBack?.Invoke();
            return;
        }
        // Must follow PreloadVideo, which may stop a running film and thereby run the end callback
        // stored at that time.
        SetVideoCallback(startCallBack, endCallBack);
        PlayVideo();
        // This does not silence the film's own music, because VideoPlayer waits a frame before it
        // starts that.
        AudioManager.Instance.StopAllMusic();
    }

    public void PreloadVideo(GameObject parentTr, Action? preloadedCallback)
    {
        if (IsVideoPlaying())
            StopVideo();
        view?.Destroy();
        if (Resources.Load<GameObject>(ViewPath) is not { } template)
            return;
        view = GameObject.Instantiate(template, parentTr);
        var picture = view.Find("RawImage_Video");
        var skip = view.Find<Button>("SkipButton");
        var film = view.GetOrAdd<VideoPlayer>();
        player = film;
        picture?.Active = false;
        skip?.Node.Active = false;
        skip?.OnClick(StopVideo);
        // The three seconds count from preloading, not from the start of playback.
        StartRoutine(CommonUtils.DelayWork(SkipAfter, () => skip?.Node.Active = true));
        film.Prepared += () => film.StartRoutine(ShowFirstPicture());
        film.Started += () => film.StartRoutine(CommonUtils.EndOfFrameWork(() => Once.Run(ref onStart)));
        film.EndReached += StopVideo;
        film.Failed += reason =>
        {
            Log.Error(reason);
            StopVideo();
        };
        // Comes after the handlers are added, because Prepare raises Prepared before it returns.
        film.Prepare();

        IEnumerator ShowFirstPicture()
        {
            // Frame stays 0 until playback puts up the first shot, so the picture is not revealed
            // while it is still empty.
            yield return Wait.Until(() => film.Frame > 0);
            preloadedCallback?.Invoke();
            picture?.Active = true;
        }
    }

    public void SetVideoCallback(Action? onStart, Action? onEnd)
    {
        this.onStart = onStart;
        this.onEnd = onEnd;
    }

    public void PlayVideo()
    {
        if (IsVideoPlaying())
            StopVideo();
        if (!player)
            return;
        player.Node.Active = true;
        player.Play();
        // Hide must unsubscribe with the same handler and priority.
        BackEventManager.Subscribe(OnBackKey, BackEventManager.First);
    }

    /// <summary>Runs the subtitles under the film: for its start callback.</summary>
    public void ShowSubtitles()
    {
        if (!player || player.Node.Find<Label>("Text1") is not { } first || player.Node.Find<Label>("Text2") is not { } second)
            return;
        var subtitles = new CGSubtitleDisplayer();
        subtitles.Init(player, first, second);
        player.StartRoutine(subtitles.Begin());
    }

    public void StopVideo()
    {
        // Hiding comes first, so the end callback runs with the player stopped and the back key
        // released.
        Hide();
        Once.Run(ref onEnd);
        Shutdown();
    }

    private void Hide()
    {
        BackEventManager.UnSubscribe(OnBackKey, BackEventManager.First);
        if (player)
            player.Stop();
        // The view is kept, merely inactive, until the next PreloadVideo destroys it.
        view?.Active = false;
    }

    private bool OnBackKey()
    {
        StopVideo();
        return true;
    }
}

/*
 * Hooks the video gifts into the game's start, config check, debug commands and sample screens.
 * The step table has to be in the model before a video is counted, because the controller marks
 * reached steps from that list and an empty one marks none. The check and the commands go through
 * the same model and controller as play does.
 */
using Game.Ads;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Tasks;

/// <summary>Gifts for the videos of a day. The level map has their button.</summary>
public sealed class VideoGiftsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.ReadAtStart("video gifts", static () => WatchRVActivityModel.Instance.InitConfigPre());
        game.AtStart("video gifts", static () => WatchRVActivityCtrl.Instance.Init());
        game.Check(Check);
        game.Commands("Sign-in", Commands);
        game.Sample(WatchRVActivityWindow.Path, static () =>
        {
            // The reset sets the count to 0, so the two reports make it 2. Claim(1) gives
            // something only if step 1 asks for at most 2 videos; otherwise it returns false and
            // the sample goes on.
            Open();
            WatchRVActivityCtrl.Instance.Debug_RefreshWatchRVData();
            for (var i = 0; i < 2; i++)
                VideoRequest.TellWatched(RewardedVideoPositionEnum.WatchRVActivity);
            WatchRVActivityCtrl.Instance.Claim(1);
            VideoRequest.TellWatched(RewardedVideoPositionEnum.WatchRVActivity);
        });
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            Closes("Video gifts", static (_, _) => Open()),
            new("Video gifts, new day", static (_, _) => WatchRVActivityCtrl.Instance.Debug_RefreshWatchRVData()),
            new("Videos that end at once", static (_, _) =>
            {
                AdLogicManager.Instance.Player = static (_, answer) => answer(true);
                HomeBar.Instance?.UpdateButtons();
            }),
        ];

    private static void Check(ConfigCheck check)
    {
        // Reads the table afresh, so the check does not depend on the model having been filled.
        foreach (var step in WatchRVActivityModel.Read())
        {
            check.At($"Step {step.id} of the video gifts");
            check.Entries([step.rewards]);
        }
    }

    private static void Open() => UIManager.Instance.OpenWindow(WatchRVActivityWindow.Path, UIWindowType.Normal);
}

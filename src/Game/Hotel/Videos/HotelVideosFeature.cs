/*
 * Hooks the hotel's video offers into the game's start and its debug tools. At launch it installs
 * the rule that sets two difficulty switches, and at start it initialises the ladder. Samples and
 * commands open the offers' windows for a look; the samples that go through WithVideos first
 * replace the ad player, so that a video counts as watched at once.
 */
using Game.Ads;
using Game.Config.AdGroups;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>What the hotel game gives for videos: diamonds, and a ladder of gifts.</summary>
[After("Ads", because: "The player's segment chooses the ladder.")]
public sealed class HotelVideosFeature : Feature
{
    private static WatchVideoTaskModel Ladder => WatchVideoTaskModel.Instance;

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () =>
            UserGroupModel.HotelRules = static (adapts, hurries) =>
            {
                // The config is read when the rule is called, not at launch. Two nulls give the
                // config's value and false, while false for adapts wins even over a config that
                // says true.
                ClientMgr.Instance.IsDynamicDifficultyEnabled = adapts
                    ?? HotelConfigManager.Instance.HotelGlobalConfig.EnableDynamicDifficulty;
                ClientMgr.Instance.IsLevelOrderAccelerate = hurries ?? false;
            }
        );
        game.AtStart("video ladder", static () => Ladder.Init());
        game.Sample(UIFreeAdsController.Path, static () => WithVideos(UIFreeAdsController.Open));
        game.Sample(UIFreeAdsController.Path + " no video", UIFreeAdsController.Open);
        game.Sample(UIFreeAdsButtonController.Path, static () => UIFreeAdsButtonController.Create(UIRoot.Instance.EffectRoot));
        game.Sample(WatchVideoUIController.Path, static () => WithVideos(static () =>
            {
                OpenLadder();
                // The reset needs the ladder that OpenLadder has made sure of, and must precede
                // the two payments, so that earlier progress does not add to them.
                Ladder.ResetTask();
                for (var i = 0; i < 2; i++)
                    Ladder.PayStep(isShown: false);
                Ladder.ClearWatchVideoCD();
                WatchVideoUIController.Open();
            }));
        game.Commands("Ads", Commands);
    }

    private static void WithVideos(Action open)
    {
        // Stays set after open returns, because the answer is wanted only later, when a button in
        // the window asks for a video.
        AdLogicManager.Instance.Player = static (_, answer) => answer(true);
        open();
    }

    /// <summary>The tables have no ladder of videos, so this makes one to look at.</summary>
    internal static void OpenLadder()
    {
        if (Ladder.CurTaskConfig is null)
        {
            // The first three arrays have seven entries each and belong together by index: index 2
            // is 3 of reward 101, marked special. InitAdTask takes no argument, so the task must
            // be in the cache before it runs.
            UserGroupModel.Instance.CacheSave(
                EnumUserGroupModule.AdTask,
                new AdTask
                {
                    RewardIDs = [102, 111, 101, 601, 102, 302, 101],
                    RewardNums = [50, 1, 3, 1, 150, 900, 10],
                    IsSpecialReward = [0, 0, 1, 0, 0, 0, 1],
                    WaitTime = [0, 60, 120],
                }
            );
            UserGroupModel.Instance.InitAdTask();
        }
        WatchVideoUIController.Open();
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            Closes("Diamonds for a video", static (_, _) => UIFreeAdsController.Open()),
            Closes("Video ladder", static (_, _) => OpenLadder()),
            Closes("Video ladder, its button\nagain: away", static (_, _) => RewardVideoButton.Switch()) with
            {
                NeedsHome = true,
            },
            new("Video ladder, from the start", static (_, _) => Ladder.ResetTask()),
            new("Video ladder, no pause", static (_, _) => Ladder.ClearWatchVideoCD()),
            new("Video ladder, all watched", static (_, _) => Ladder.DebugFullTask()),
        ];
}

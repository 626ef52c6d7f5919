/*
 * Plugs the rating and the like into the game. Two checks are registered for home; each asks its
 * model whether the question is due and, if so, hands WorldCheckModel a step that opens the window
 * and reports whether it opened. The callback given to Past settles the questions without a
 * window. The menu commands open windows without asking the models, or drive PopupSubSystem and
 * UIPopupManager by hand.
 */
using Engine;
using Game.Frame;
using Game.Homecoming;
using Game.Social;
using Game.UI;

namespace Game.Prompts;

/// <summary>When the game may ask for a like, a rating or an account.</summary>
[After("Cards", because: "The player's level says what she has been asked already.")]
public sealed class PromptsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.SubSystem<PopupSubSystem>();
        // Opens without asking whether the rating is due; the caller decides that.
        game.AtStart("prompts", static () => UIInterface.Instance.PopUpRateUs = static () => RateUsModel.Instance.PopUpRateUs());
        // The test for due comes first and may set IsFirstPop, while no pop-up time is saved.
        game.AtHome("CheckRateUs", static () =>
            RateUsModel.Instance.ShouldPopUpRateUs()
            && WorldCheckModel.Instance.OpenAfterWinnings(static () => RateUsModel.Instance.PopUpRateUs() is not null)
        );
        game.AtHome("CheckLikeUs", static () =>
            HotelFBModel.Instance.ShouldPopUpFBLikeUs()
            && WorldCheckModel.Instance.OpenAfterWinnings(static () =>
                UIManager.Instance.OpenWindow(HotelFBLikeController.Path) is not null
            )
        );
        game.Past(static _ =>
        {
            // Once unlocked, the rating counts as answered, so ShouldPopUpRateUs stays false.
            // Before that the flag becomes false, even if it was true, and the question can still
            // come.
            RateUsModel.Instance.Saved.Finished = RateUsModel.Instance.IsUnlocked;
            if (HotelFBModel.Instance.ShouldPopUpFBLikeUs())
                HotelFBModel.Instance.LikeUs();
        });
        game.Commands("Platform", static () => Commands().Select(static command => command with { ClosesMenu = true }));
        game.Command("Platform", "Read the prompts' rules", static (_, _) => PopupSubSystem.Instance.OnGameResReady());
        game.Command("Platform", "Prompts after a level\nthe level won, levels today (1)", static (level, today) =>
        {
            // A typed 9 is passed as 10. Without a second number, one level counts for today.
            PopupSubSystem.Instance.OnWordLevelFinished(DebugCfg.Number(level) + 1, DebugCfg.Number(today, 1));
            Log.Info(
                $"Prompts that are due: {string.Join(", ", UIPopupManager.Instance.Waiting.Select(static prompt => prompt.type))}"
            );
            // Comes after the log, because the routine started here takes the most urgent prompt
            // out of the queue.
            UIPopupManager.Instance.TryPopup();
        });
        game.Command("Platform", "Clear the prompts' waits", static (_, _) => PopupSubSystem.Instance.ClearPopupIntervalTime());
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            new("Rate Us", static (_, _) => UIManager.Instance.OpenWindow(RateUsController.Path)),
            new("Rate Us iOS\nand note it", static (_, _) => RateUsModel.Instance.PopUpRateUs()),
            new("Like Us", static (_, _) => UIManager.Instance.OpenWindow(HotelFBLikeController.Path, UIWindowType.Normal)),
            new("Forget the like", static (_, _) =>
            {
                HotelFBModel.Instance.ForgetLike();
                CommonUtils.Tell("OK");
            }),
            new("Plain like window", static (_, _) => UIManager.Instance.OpenWindow(UILikeUsController.Path)),
            new("Like buttons", static (_, _) =>
            {
                if (HomeBar.Instance is not { } bar)
                    return;
                HotelFBLikeButtonController.CreateButton(bar.Node).Node.Position = new(-60, 200);
                FBLikeButtonController.CreateButton(bar.Node).Node.Position = new(60, 200);
            }),
        ];
}

/*
 * Plugs the lessons into the game: their subsystem and start, the hold on home while one runs, and
 * the developer menu's commands and samples.
 */
using Game.Frame;
using Game.UI;

namespace Game.Guide;

/// <summary>The lessons.</summary>
public sealed class GuideFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.SubSystem<GuideSubSystem>();
        game.AtStart("lessons", static () =>
        {
            // An empty table only leaves a warning in the log, as the result is not used.
            GameGuideModel.Instance.InitConfigPre();
            QZ7GameGuideManager.Instance.Init();
            // Collects the plugged hints once, so a hint that is plugged in later is not asked.
            WeakGuideManager.Instance.Init();
        });
        game.HoldHomeWhile(static () => QZ7GameGuideManager.Instance.CheckGuideIsRunning());
        game.Past(static _ => GuideCommands.LearnAll());
        game.Commands("Lessons", GuideCommands.All);
        game.Sample(QZ7GameGuideManager.Window, GuideCommands.ShowSample);
        game.Sample(NewPlayerMail.Path + " welcome", static () => GuideCommands.ShowLetter());
        game.Sample(NewPlayerMail.Path + " gifts", GuideCommands.ShowLetterWithGifts);
        game.Sample(UINameConst.UIGuidePortrait, static () => GuideCommands.ShowPortrait(GuideCommands.RoomsRow, atOnce: true));
    }
}

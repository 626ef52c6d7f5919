/*
 * Plug hands the home screens to the frame: scenes, files they need, lessons, a launch step and
 * developer commands. It looks up no window itself; the lambdas do that whenever the frame runs
 * them, so a closed window gives null there.
 */
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Home;

/// <summary>The home screen with its bar, and the settings.</summary>
public sealed class HomeFeature : Feature
{
    public override void Plug(Sockets game)
    {
        // The names cross: SceneType.Home gets the plain room, while SceneType.HomeQZ7 gets its
        // subclass, which prepares the hotel's map first.
        game.Scene<SceneFsmQZ7Room>(SceneType.Home);
        game.Scene<SceneFsmHome>(SceneType.HomeQZ7);
        game.Need(SceneType.Home, static () => ["UI/Osk3UI/MainUI/UIMainGroup.xml", "UI/Osk3UI/MainUI/SeaView.xml"]);
        game.HoldHomeWhile(static () =>
            Whereabouts.Instance is { IsInTheGame: true } or { IsStartPlay: true } or { IsComingHome: true }
        );
        game.Lessons(
            new LessonTarget(GameGuideTypeEnum.CardSkinEnter, static () =>
                UIManager.Instance.GetOpenedWindowByPath<HotelSetController>(UINameConst.Settings)?.GetCardSkinButton()
            )
        );
        // Launch only stores the inner lambda. The button is searched for at each call, because
        // the settings need not be open yet.
        game.AtLaunch(static () =>
            HotelWorldGuideManager.AccountButton = static () =>
                UIManager.Instance.GetOpenedWindowByPath<HotelSetController>(UINameConst.Settings)?.AccountButton
        );
        game.Commands("Profile", static () =>
            [
                Closes("Settings of the level map", static (_, _) =>
                    UIManager.Instance.OpenWindow(SettingWindow.Path, UIWindowType.Normal)
                ),
            ]
        );
        game.Command("Home", "Full home bar", static (_, _) => HomeSamples.FullBar());
        game.Command("Home", "The bar as over a map, or back", static (_, _) =>
        {
            if (UIMainGroupController.Instance is { } bar)
                bar.UpdateBtn4Map(bar.GetNextLevelGroup.Active);
        });
    }
}

/*
 * Connects the card game to the rest of the program: start steps, scene, home button, lessons,
 * commands, checks and samples. Plug mainly hands over functions, so the values they read are
 * those at the time of the call. The levels are read through LayoutText, which decides whether a
 * layout's text can be used. Progress and QuitWarning answer questions from code that does not
 * know the card game itself.
 */
using Engine;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;
using Sdk.Core;

namespace Game.Cards;

/// <summary>The card game, the way into it, the wallet and the harvest.</summary>
[After("Startup", because: "The first purse replaces the gifts of the welcome.")]
public sealed class CardsFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.ReadAtStart("levels", static () =>
        {
            // Without a usable list of levels the step fails here with an exception, before later
            // code can ask for a level.
            if (!CardPassModle.Instance.InitConfigPre(LayoutText))
                throw new InvalidDataException("The tables name no level.");
        });
        game.AtLaunch(static () => SolitaireBIManager.Instance.Progress = Progress);
        game.AtLaunch(static () => CheckChain.Warning = QuitWarning);
        // Null while no card table is open, so the guide can tell that no level is being played.
        game.AtLaunch(static () => QZ7GameGuideManager.PlayedLevel = static () => CardPassMapUtils.Table?.FindCardPassData?.Id);
        game.AtStart("map", static () => CardPassMapModle.Instance.Init());
        game.AtStart("wallet", static () => SolitaireClientManager.Instance.InitConfigPre());
        game.AtStart("harvest", static () =>
        {
            // The harvest is set up before its ticking is switched on, so that no tick meets it
            // unprepared.
            HavrestMgr.Instance.Init();
            HavrestMgr.Instance.mStartTick = true;
        });
        game.Readout("Level rows", static () => $"{CardPassModle.GetNormalPassCount()}");
        game.HomeButton(HomeColumn.Bottom, 0, HarvestButton.Create);
        game.Scene<SceneFsmSolitaire>(SceneType.CardPass);
        game.Check(CardTables.Check);
        game.Lessons(CardLessons.Targets);
        game.Past(CardsPast.Make);
        game.Commands("Common", CardCommands.All);
        game.Commands("Levels", CardCommands.Levels);
        game.Sample(HavrestSureWindow.Path + " ripe", static () =>
        {
            // The time is set before the window opens, so that the window finds the harvest in the
            // state the sample is meant to show.
            HavrestMgr.Instance.SetNextGrowUpHarvestTime(1);
            UIManager.Instance.OpenWindow(HavrestSureWindow.Path);
        });
        // Needs at least one level, as the first one is passed on without a check for null. The
        // PassFrontItem is an empty one made for the sample, and the item id comes from the
        // booster type.
        game.Sample(PassFrontItemBuyWindow.Path, static () =>
            UIManager.Instance.OpenWindow(
                PassFrontItemBuyWindow.Path,
                UIWindowType.PopupTip,
                CardPassModle.Instance.GetFirstPassData()!,
                new PassFrontItem(),
                CardPassItemModle.ItemTypeToItemId(CardItemType.CollectNormalCard)
            )
        );
    }

    /// <summary>
    /// Level and map come from the same model at each call, so the pair describes one moment.
    /// </summary>
    private static (int Level, int Map) Progress() =>
        (CardPassMapModle.Instance.GetRunningCardPassId, CardPassMapModle.Instance.GetRunningCardMapId);

    /// <summary>
    /// Without an open table there is no warning from the card game.
    /// </summary>
    private static string? QuitWarning() => CardPassMapUtils.Table?.QuitWarning;

    // A damaged layout must not drop its level: all later levels would get other numbers.
    private static string? LayoutText(string path) =>
        Resources.Has<string>(path)
            ? TableManager.UsableText(path, static text => CardPassEditData.Read(text).CardDataList.Count > 0)
            : null;
}

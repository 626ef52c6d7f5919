/*
 * Plugs in the subsystems, tables and launch steps for scripts and partners. Plug sets the path
 * setting at once and hands further wiring to AtLaunch, Listen included. Listen follows the game's
 * messages to keep two values current: the flag in ClientMgr that decides which hotel level the
 * decoration screen is told, and the tag in PreloadSubSystem, which goes back to 0 on entering a
 * room.
 */
using Engine;
using Game.Account;
using Game.Cards.Level;
using Game.Config.Hotel;
using Game.Config.Lessons;
using Game.Config.PiggyBank;
using Game.Config.Rooms;
using Game.Downloads;
using Game.Frame;
using Game.Hotel;
using Game.Prompts;
using Game.Rooms.Decorating;
using Game.Social;
using Game.UI;
using Sdk.Assets;

namespace Game.App;

/// <summary>Starts what only scripts and partners use, and tells them what the game's own features need not tell.</summary>
public sealed class OfferedFeature : Feature
{
    public override void Plug(Sockets game)
    {
        PathManager.Setting = static key => DataVisiter.Instance.GetGlobalStringConfig(key);
        ControlCenterModel.Plug(game);
        game.SubSystem<AutoResDownloader>();
        game.SubSystem<PreloadSubSystem>();
        game.SubSystem<RedSpotSystem>();
        game.Table(QZ7CfgGameGuideConfigManager.Instance);
        game.Table(QZ7CfgPigBankConfigManager.Instance);
        // Without an object named Game in the tree, this step adds nothing.
        game.AtLaunch(static () => Root.Find("Game")?.Add<MyMain>());
        game.AtLaunch(static () => new PartnerLessons().Listen());
        game.AtLaunch(LevelTriggers.Listen);
        game.AtLaunch(OfferMessages.Listen);
        // The launch step only installs the inner function; the flag is cleared when JoinsClub is
        // called.
        game.AtLaunch(static () => AppleLoginController.JoinsClub = static () => HotelFBModel.Instance.IsFirstBindPop = false);
        // Its first use reads the weights of the advert networks.
        game.AtLaunch(static () => _ = Sdk.Plugins.AdConfig.Instance);
        game.AtLaunch(Listen);
    }

    private static void Listen()
    {
        var events = EventDispatcher.Instance;
        events.AddEventListener(EventEnum.HotelLevelStart, static _ => ClientMgr.Instance.IsPlayANewGameResetDecoFlag = true);
        events.AddEventListener(EventEnum.ONBuyNodeSuccess, static _ => ClientMgr.Instance.IsPlayANewGameResetDecoFlag = false);
        // The level counts only while the flag is up, which HotelLevelStart raises and
        // ONBuyNodeSuccess lowers. With the flag down, or without a ClientMgr, the answer is 0.
        UIDecorationMainController.HotelLevel = static () =>
            ClientMgr.Instance is { IsPlayANewGameResetDecoFlag: true } hub ? hub.CurLevel : 0;
        events.AddEventListener(EventEnum.OnEnterRoom, static _ =>
        {
            // The preferences are written only when something has changed.
            if (PreloadSubSystem.Instance.ExceptTag != 0)
                PreloadSubSystem.Instance.ExceptTag = 0;
        });
    }
}

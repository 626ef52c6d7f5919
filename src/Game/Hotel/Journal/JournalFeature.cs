/*
 * Hooks the journal into the game. Plug registers the home button, a listener for new reputation
 * levels, the gallery samples and a debug command. Button and command open the journal directly. A
 * new level takes a longer way: the listener looks up the level's row, and Announce holds the
 * upgrade window back until home is free.
 */
using System.Collections;
using Engine;
using Engine.UI;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>The journal, its button at home, and the message about a new star.</summary>
public sealed class JournalFeature : Feature
{
    private const int ButtonOrder = 90;

    private static HotelReputationModel Reputation => HotelReputationModel.Instance;

    public override void Plug(Sockets game)
    {
        game.HomeButton(HomeColumn.Left, ButtonOrder, CreateButton, news: EventEnum.OnUnlockReputation);
        game.AtLaunch(static () =>
            EventDispatcher.Instance.AddEventListener<int, int>(EventEnum.OnReputationUpLv, static (mapId, level) =>
            {
                // A level without a row is passed over. So is one that comes while there is no
                // HomeBar, because the bar runs the waiting routine.
                if (Reputation.GetReputationConfig(mapId, level) is { } row)
                    HomeBar.Instance?.StartRoutine(Announce(row));
            })
        );
        game.Sample(UINameConst.JournalUI, ShowSample);
        game.Sample(UINameConst.JournalUI + " all", static () =>
        {
            ShowSample();
            WorldSteps.Journal()?.ClickOnGotoGroup();
        });
        // The tables must have a row for level 3 of the first hotel, or there is nothing to show.
        game.Sample(UINameConst.JournalUpgradeUI, static () =>
            JournalUpgradeController.Open(Reputation.GetReputationConfig(ClientMgr.FirstMapId, 3)!)
        );
        game.Commands("Hotel", static () => [Closes("Open the journal", static (_, _) => JournalController.Open())]);
    }

    private static GameObject? CreateButton(GameObject parent)
    {
        // Null stands for no button, as long as reputation is locked.
        if (!Reputation.IsUnlockReputation)
            return null;
        var button = GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/JournalUI/JournalButton")!, parent);
        button.Name = "JournalButton";
        button.Get<Button>()!.OnClick(JournalController.Open);
        return button;
    }

    // The star is granted already. A player who leaves home meanwhile finds it in the journal.
    private static IEnumerator Announce(HotelReputation row)
    {
        // The row was picked when the event came, so the window shows that level however long the
        // wait takes.
        yield return Wait.Until(static () => WorldCheckModel.IsHomeFree);
        JournalUpgradeController.Open(row);
    }

    // For the gallery: a player with two hotels and three stars.
    private static void ShowSample()
    {
        // Writes to the shared models, so they keep the unlocked hotel, the level and the
        // experience after the sample is shown.
        HotelMapModel.Instance.UnlockMap(12);
        Reputation.GetHotelReputation(ClientMgr.FirstMapId).Level = 3;
        Reputation.SetMapRoomNodeExp(ClientMgr.FirstMapId, roomId: 1, nodeId: 1, newExp: 85);
        JournalController.Open();
    }
}

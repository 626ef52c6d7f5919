using System.Numerics;
using Engine;
using Engine.Input;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config.Hotel;
using Game.Debug;
using Game.Events.BranchMap;
using Game.Events.Season;
using Game.Events.Slot;
using Game.Frame;
using Game.Hotel;
using Game.LevelMap;
using Game.UI;
using Game.Wallet;

namespace Bench;

/// <summary>The scenes of the tour, each in its most restless motion.</summary>
public static class Stops
{
    /// <summary>How to get there from home, for how many frames it is measured, and what the player does in each.</summary>
    public sealed record Stop(string Name, Action<Visit> Enter, int Frames = 240, Action<int>? Move = null);

    public static readonly Stop[] All =
    [
        new("home", static visit => visit.Hurry(60), Move: static frame => Pointer.Move(new Vector2(1 + frame % 2, 1))),
        new("level", PlayLevel, 600),
        // On a table that moves.
        new(
            "reef",
            static visit =>
            {
                Go(visit, static () => LevelSamples.Open("20181"));
                LevelBot.Start("well");
            },
            600
        ),
        // From the winning move through the cascade to the last line of the tally and the pelican's cheer.
        new("win", WinLevel, 360),
        new("map", static visit => Go(visit, static () => CardPassMapCtrl.Instance.Enter()), Move: Scroll(0.3f, 120)),
        new("season", static visit => EnterSeason(visit, SeasonInstance.Regatta), Move: Scroll(0.3f, 120)),
        new("season2", static visit => EnterSeason(visit, SeasonInstance.Lanterns), Move: Scroll(0.3f, 120)),
        new("branch", static visit => Go(visit, static () => BranchInstance.Island.Ctrl.EnterMap()), Move: Scroll(0.13f, 30)),
        new("branch2", static visit => Go(visit, static () => BranchInstance.Reef.Ctrl.EnterMap()), Move: Scroll(0.13f, 30)),
        new("slot", EnterSlotMachine, Move: static _ => ActivityUISlotPanel.Instance!.OnPressTurn()),
        new("world", static visit => Go(visit, static () => WorldTrips.Go(ClientMgr.FirstMapId)), Move: Scroll(0.13f, 30)),
        new("hotel", FillHotel, 600),
    ];

    private static Action<int> Scroll(float notches, int turnAfter) =>
        frame => Pointer.Wheel(Screen.Size / 2, new Vector2(0, frame / turnAfter % 2 == 0 ? -notches : notches));

    private static void Go(Visit visit, Action go)
    {
        go();
        visit.Skip(5);
        visit.Hurry(60);
    }

    private static void PlayLevel(Visit visit)
    {
        Go(visit, static () => LevelSamples.Open("full"));
        // On the way: what a frame allocates when it is drawn anew and nothing has moved.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++)
        {
            Root.Changed();
            visit.Window.Frame(wait: false);
        }
        Figure.Print("frame.level.alloc", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, "B");
        LevelBot.Start("well");
    }

    private static void WinLevel(Visit visit)
    {
        Go(visit, static () => LevelSamples.Open("full"));
        LevelBot.Start("well");
        var level = UIManager.Instance.GetUIWindow<CardPassWindows>(CardPassCtrl.Window)!.Level;
        // A pile as high as a played level leaves it.
        for (var round = 0; round < 50 && level.State == LevelState.Playing && level.Pile.Count < 40; round++)
            visit.Skip(0.5f);
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
    }

    private static void EnterSeason(Visit visit, SeasonInstance season) => Go(visit, () =>
        {
            season.Ctrl.Rules.Debug_AddGoldenTicketCount(100);
            CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(season.Scene, season);
        });

    private static void EnterSlotMachine(Visit visit) => Go(visit, static () =>
        {
            SlotActivityModel.Instance.GetData().PoppedGift = true;
            CardPlayerModelEx.AddItemCount(ResourceId.Dollar, 10_000);
            CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.ActivitySlot);
        });

    /// <summary>The level with the most guests, played by the computer until the house is full.</summary>
    private static void FillHotel(Visit visit)
    {
        HotelLevelStarter.Start(
            HotelConfigManager
                .Instance.HotelWorldMapConfigs.SelectMany(static map => MapCfgSet.Load(map)?.HotelLevelConfigs ?? [])
                .MaxBy(static level => level.GuestCount)!
                .LevelId
        );
        for (var round = 0; round < 20 && ClientMgr.Instance.MapBaseController is null; round++)
            visit.Skip(0.5f);
        var hotel = ClientMgr.Instance.MapBaseController!;
        hotel.Bot = new HotelBot(hotel.Floor, BotSkill.Quick, 1);
        visit.Skip(30);
        visit.Hurry(60);
    }
}

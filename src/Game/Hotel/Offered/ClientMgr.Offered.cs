using System.Diagnostics;
using Engine.Data;
using Game.Cards.Rules;
using Game.Config.Rooms;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Hotel;

// For tables, scripts and partners, who ask the hub where the player is. The game asks Whereabouts.
public sealed partial class ClientMgr
{
    private const string NewGameKey = "Home_IsPlayANewGameResetDecoFlag";

    /// <summary>True when a hotel level was begun since the last piece of furniture was bought.</summary>
    public bool IsPlayANewGameResetDecoFlag
    {
        get => Preferences.GetInt(NewGameKey) == 1;
        set => Preferences.SetInt(NewGameKey, value ? 1 : 0);
    }

    /// <summary>True while a booster is offered. Who offers one in another window than the game's says so here.</summary>
    public bool IsBuyingItem
    {
        get => field || UIManager.Instance.IsWindowOpen(UINameConst.PurchaseItemUI);
        set;
    }

    /// <summary>The developers' button for the frame rate, once a screen has one.</summary>
    public Engine.Component? FpsButtonController { get; set; }

    /// <summary>Covers the screen while the ship takes the player to the next hotel; black unless a partner sets another.</summary>
    public FadeController? Fade { get; set; }

    public Waiter? Waiter => Floor?.Waiter;

    public Receptionist? Receptionist => Floor?.Receptionist;

    public Musician? Musician => Floor?.Musician;

    /// <summary>Null on a map without one, as is the cable car.</summary>
    public HotelElevator? hotelElevator => Floor?.Vehicles.OfType<HotelElevator>().FirstOrDefault();

    public HotelCableCar? hotelCableCar => Floor?.Vehicles.OfType<HotelCableCar>().FirstOrDefault();

    public bool IsUseElevatorEnterAndExit => Floor is { IsUseElevatorEnterAndExit: true };

    /// <summary><see cref="HasJustWon"/>, which reading clears.</summary>
    // Hidden from the debugger, which would clear it by reading.
    [DebuggerBrowsable(DebuggerBrowsableState.Never)]
    public bool IsLastLevelSuccess
    {
        get
        {
            var won = HasJustWon;
            HasJustWon = false;
            return won;
        }
        set => HasJustWon = value;
    }

    private static Whereabouts Player => Whereabouts.Instance;

    public bool IsInTheGame
    {
        get => Player.IsInTheGame;
        set => Player.IsInTheGame = value;
    }

    public bool IsStartPlay
    {
        get => Player.IsStartPlay;
        set => Player.IsStartPlay = value;
    }

    public bool IsFirstInRoom
    {
        get => Player.IsFirstInRoom;
        set => Player.IsFirstInRoom = value;
    }

    public bool FirstEnterGame
    {
        get => Player.FirstEnterGame;
        set => Player.FirstEnterGame = value;
    }

    public int NextWorldId => Player.NextWorldId;

    public bool ShouldShowLevelReward
    {
        get => Player.ShouldShowLevelReward;
        set => Player.ShouldShowLevelReward = value;
    }

    /// <summary>A room stands, and takes taps.</summary>
    public bool IsMainUIReady => Rooms.Decorating.UIDecorationMainController.I is not null;

    /// <summary>Announces a hotel level that a partner runs. The game's own announce themselves.</summary>
    public void OnLevelStart() => EventDispatcher.Queue(EventEnum.HotelLevelStart, CurLevelId);

    public void OnLevelEnd(bool success) => EventDispatcher.Queue(EventEnum.HotelLevelEnd, success);

    /// <summary>The coins for a level that a partner runs: none.</summary>
    public int CalMoney() => 0;

    /// <summary>Moves the player on from a level that a partner runs. The game's own do so themselves.</summary>
    public void PassLevel()
    {
        if (LevelCollection is { } level && PassLevel(level.HotelLevelConfig.LevelId, CalMoney()))
            level.SendLevelInfoBI();
    }

    public int GetCurrentSolitaireLevelId() => CardPassModle.LevelsWon;

    public void BeforeEnterHome() => Player.BeforeEnterHome();

    public void QuitLevel(int passId, bool won, bool isPlayRV = false) => Player.QuitLevel(passId, won, isPlayRV);

    public int OriginDecorNodePrice(int roomId) =>
        DataVisiter.Instance.GetRoomCfg(roomId) is { } room
        && DataVisiter.Instance.GetNodeConfigById(room.Start_Node) is { } first
            ? RoomData.PriceOf(first).count
            : 0;

    /// <summary>The stars that were noted; until then, those for the room's first place.</summary>
    public int DecorCurrentBuyNodeMinNeed(int roomId)
    {
        if (Preferences.GetInt($"{CheapestKey}{roomId}", -1) < 0)
            SetDecorCurrentBuyNodeMinNeed(roomId, OriginDecorNodePrice(roomId));
        return Preferences.GetInt($"{CheapestKey}{roomId}");
    }
}

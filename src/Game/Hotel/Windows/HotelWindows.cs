using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The common parts of a level's windows: the level, and how to leave it.</summary>
public sealed class HotelWindows : Singletion<HotelWindows>
{
    private RunningLevel? running;

    /// <summary>The level that the windows show while none is being played.</summary>
    public SampleLevel Sample { get; set; } = new();

    public static IHotelLevel Level
    {
        get
        {
            if (ClientMgr.Instance is not { MapBaseController.mIsOpen: true, Floor: { } floor })
                return Instance.Sample;
            if (Instance.running?.Floor != floor)
                Instance.running = new RunningLevel(floor);
            return Instance.running;
        }
    }

    /// <summary>Called when the player has too few diamonds. The store opens only if it sells some.</summary>
    public static void OfferDiamonds(string from)
    {
        if (!HotelDiamondModel.Instance.Shop.HasDiamonds())
        {
            CommonTipsCtrl.Instance.OpenTips("UI_hotel_chance_poor");
            return;
        }
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventShopOpen, from);
        HotelDiamondModel.Instance.Shop.Open();
    }

    /// <summary>Goes home.</summary>
    public static void Leave()
    {
        HotelSounds.GoOn();
        // The first two tell home how a card level ended. None has, even when the hotel's level was won.
        Whereabouts.Instance.QuitLevel(0, won: false);
    }

    /// <summary>Starts a level, or the same one again.</summary>
    public static void Play(int levelId)
    {
        HotelSounds.GoOn();
        if (!HotelLevelStarter.Start(levelId))
            Leave();
    }
}

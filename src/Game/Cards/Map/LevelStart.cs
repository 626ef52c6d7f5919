using Game.Cards.Level;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Cards.Map;

/// <summary>From home into a level, behind the curtain.</summary>
public static class LevelStart
{
    /// <summary>Whether tickets or coins suffice. True without any level: the scene then finds none and leads home again.</summary>
    public static bool CanPay(LevelEntry entry) =>
        CardPassCtrl.IsEnterFreeTicketEnough(entry.Bet)
        || CardPassCtrl.LevelOf(entry) is not { } pass
        || CardPassCtrl.IsCoinEnough(pass, entry.Bet, entry.IsCostReduce);

    /// <summary>Starts a level; false when the player cannot pay for it. The price is taken when it opens.</summary>
    public static bool TryStart(LevelEntry entry)
    {
        CommonTipsCtrl.Instance.CloseNotice();
        if (!CanPay(entry))
            return false;
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            SceneType.CardPass,
            Announce,
            entry
        );
        return true;
    }

    /// <summary>For the hotel game: starts the player's next level behind the black curtain, and never takes her coins.</summary>
    public static void StartFree()
    {
        Announce();
        SceneFsm.mInstance.ChangeSceneWithEffect(
            SceneType.CardPass,
            curtain: CutSceneCtrl.CutSceneType.Black,
            args: LevelEntry.From([]) with
            {
                Bet = 0,
            }
        );
    }

    private static void Announce()
    {
        Whereabouts.Instance.IsStartPlay = true;
        EventDispatcher.Queue(EventEnum.OnStartLevelBeforeTransScene);
    }
}

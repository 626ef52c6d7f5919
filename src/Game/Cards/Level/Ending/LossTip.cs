using Engine;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

/// <summary>What a loss would cost: the window after a bomb, and the one before leaving.</summary>
internal sealed class LossTip(LevelTips tips)
{
    private CardLevel level = null!;
    private LevelEntry entry = null!;

    /// <summary>Whether the level has cost anything that is lost with it.</summary>
    public bool HasFee => CardPassCtrl.CoinPrice(level.Pass, entry.Bet) > 0;

    public static string CardsToGo(CardLevel level) =>
        level.LayoutLeft switch
        {
            1 => Label.Translate("UI_lose_card_left"),
            <= 10 => LocalizationManager.Say("UI_lose_cards_left", level.LayoutLeft),
            _ => LocalizationManager.Say("UI_lose_cards_many", level.LayoutLeft),
        };

    public void Open(CardLevel played, LevelEntry from)
    {
        level = played;
        entry = from;
    }

    /// <summary>A bomb went off. With a video the player can go on.</summary>
    public void ShowExploded(bool canGoOn)
    {
        tips.Show(ShowTipsUIType.LoseSettleTip, "Solitaire_lose");
        var tip = tips.Open!;
        Fill(tip, Label.Translate("UI_lose_bomb_text"), canGoOn ? "UI_lose_bomb_desc" : "UI_lose_bomb_tip", "lost");
        // Two buttons; the better offer is green. With both shown, the player leaves by the button in the corner.
        var buttons = tip.Find("Root/ButtonGroup")!;
        buttons.Find("RewardButton")!.Active = canGoOn;
        tip.Find("Root/CloseButton")!.Active = canGoOn;
        buttons.Find("ContinueButton")!.Active = !canGoOn;
        Answers.Paint(buttons.Find("RetryButton")!, !canGoOn);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowBoomRevive");
    }

    /// <summary>Asks whether to leave. Without cards the window takes leave of the player instead of asking her to stay.</summary>
    public void ShowLeaving()
    {
        var isOut = level.State == LevelState.OutOfCards;
        tips.Show(ShowTipsUIType.PassExitTip);
        var tip = tips.Open!;
        Fill(tip, CardsToGo(level), HasFee ? "UI_level_end_desc" : "UI_level_end_free", isOut ? "lost" : "leaving");
        tip.Find<Label>("Root/Ribbon/Title")!.Key = isOut ? "UI_level_addcards_title" : "UI_level_end_title";
    }

    /// <summary>Lists what the player would lose: coins and stars always, other goods if the level has brought any.</summary>
    private void Fill(GameObject tip, string heading, string note, string occasion)
    {
        tip.Find<Label>("Root/Scene/Say/Label")!.Key = PelicanLines.Next(occasion);
        var won = level.Counters;
        Stake("CoinsList", level.CoinsToPay, isAlways: true);
        Stake("DecorationList", won.DecorationCount, isAlways: true);
        Stake("CookList", won.CookingCount);
        Stake("SlotList", won.DollarCount);
        tip.Find<Label>("Root/TopGroup/Content")!.Text = heading;
        tip.Find<Label>("Root/Note")!.Key = note;
        tip.Find<Label>("Root/TopGroup/DownContent")!.Key =
            entry.Map == MapType.MapNormal ? "UI_inside_level_lose" : "UI_inside_branchlevel_lose";

        void Stake(string name, int count, bool isAlways = false)
        {
            var line = tip.Find("Root/MiddleGroup/Loss/" + name)!;
            line.Find<Label>("Count")!.Text = "x" + CommonUtils.GetFitableGoldFormat(count);
            line.Active = isAlways || count > 0;
        }
    }
}

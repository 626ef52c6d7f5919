using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The windows when the cards run out, when a bomb goes off, and before leaving the level.
public sealed partial class CardPassWindows
{
    private const float ScoreHeight = 90;

    private static readonly Color StuckTint = new(128, 136, 168);

    private GameObject outOfCards = null!;

    // Whether the player has seen the last stock card turn. Only then the window says that no cards are left.
    private bool hasSeenLast;

    /// <summary>The question before the game closes in the middle of the level; null once it is decided.</summary>
    public string? QuitWarning =>
        isLeaving || !level.IsRunning ? null
        : HasFee ? "UI_quit_level_text"
        : "UI_quit_level_free";

    private bool HasFee => Pass.EnterGold * entry.Bet > 0;

    private string CardsToGo =>
        level.LayoutLeft switch
        {
            1 => Label.Translate("UI_lose_card_left"),
            <= 10 => LocalizationManager.Say("UI_lose_cards_left", level.LayoutLeft),
            _ => LocalizationManager.Say("UI_lose_cards_many", level.LayoutLeft),
        };

    // The place above the undo button, on the canvas.
    private Vector2 AddCardsAside => new Vector2(14 + 93 * table.HandScale, 140 + 34 * table.HandScale) - Screen.Canvas / 2;

    /// <summary>
    /// With an empty stock, the offer of more cards stands above the undo button. Once no card can be played either, the scenery
    /// darkens, and the offer and the button to leave stand large beside the pile. The place of the stock stays empty: the player
    /// may still be tapping there. Cards, undo and wild card stay in sight, because the decision depends on them.
    /// </summary>
    private void ShowWaysOn()
    {
        var isOut = isDealt && level.Stock.Count == 0 && level.IsRunning;
        var isStuck = isOut && level.State == LevelState.OutOfCards && hasSeenLast;
        // Called after every change: only what is new springs up.
        var isShownSo = isOut == addCardBtn.Active && isStuck == outOfCards.Active;
        if (isShownSo)
            return;
        var wasStuck = outOfCards.Active;
        addCardBtn.Active = isOut;
        outOfCards.Active = isStuck;
        PlaceWaysOn();
        ShowAddCardFX(isOut);
        var buy = addCardBtn.Find("Buy")!;
        if (buy.Active)
            LevelEffects.Spring(buy, isStuck ? 1 : 0.62f, 0.3f);
        LevelEffects.Spring(addCardBtn.Find("EndGameBtn")!, isStuck ? 1 : 0, 0.3f);
        if (isStuck != wasStuck)
            ShowStuck(isStuck);
    }

    private void ShowStuck(bool isStuck)
    {
        if (level.State != LevelState.Won)
            Tint(isStuck ? StuckTint : Color.White);
        combo.Node.FadeTo(isStuck ? 0 : 1, 0.2f);
        GetItem("Table/Praise").FadeTo(isStuck ? 0 : 1, 0.2f);
        // In a full layout the only free place is where the score stands.
        var isOnScore = isStuck && outOfCards.CanvasPosition.Y + outOfCards.Size.Y / 2 > Screen.Canvas.Y / 2 - ScoreHeight;
        GetItem("SafeArea/TempBoxContent/StarGroup").FadeTo(isOnScore ? 0 : 1, 0.2f);
        GetItem("SafeArea/TempBoxContent/Level").FadeTo(isOnScore ? 0 : 1, 0.2f);
        if (!isStuck)
            return;
        outOfCards.Find<Label>("Left")!.Text = CardsToGo;
        Play("sfx_Level_NoItem");
    }

    /// <summary>Places the offers for what is shown now; also after a change of the window's size.</summary>
    private void PlaceWaysOn()
    {
        var buy = addCardBtn.Find("Buy")!;
        addCardBtn.Find("EndGameBtn")!.Position = new Vector2(254, buy.Active ? 50 : 100);
        if (outOfCards.Active)
        {
            outOfCards.CanvasPosition = table.FreePlace(outOfCards.Size);
            buy.Position = new Vector2(254, 150);
        }
        else
            buy.CanvasPosition = AddCardsAside;
    }

    private void ShowOutOfCards()
    {
        hasSeenLast = false;
        After(cue + LevelFeel.StuckAfter, () =>
        {
            hasSeenLast = true;
            ShowAids();
        });
    }

    private void ShowLoseSettleTip()
    {
        if (level.State != LevelState.Exploded || tips.Shown == ShowTipsUIType.LoseSettleTip)
            return;
        LevelEffects.EndHurry();
        PlayJingle("lose");
        tips.Show(ShowTipsUIType.LoseSettleTip, "Solitaire_lose");
        var tip = tips.Open!;
        var canGoOn = Offers(RewardedVideoPositionEnum.BombCardFail);
        FillLoss(tip, Label.Translate("UI_lose_bomb_text"), canGoOn ? "UI_lose_bomb_desc" : "UI_lose_bomb_tip", "lost");
        // Two buttons; the better offer is green. With both shown, the player leaves by the button in the corner.
        var buttons = tip.Find("Root/ButtonGroup")!;
        buttons.Find("RewardButton")!.Active = canGoOn;
        tip.Find("Root/CloseButton")!.Active = canGoOn;
        buttons.Find("ContinueButton")!.Active = !canGoOn;
        Answers.Paint(buttons.Find("RetryButton")!, !canGoOn);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowBoomRevive");
    }

    /// <summary>Plays a short piece; when it has ended, the level's music comes back.</summary>
    private void PlayJingle(string name)
    {
        AudioManager.Instance.PlayMusic(name, loop: false);
        After(0.5f, PlayOn);

        void PlayOn()
        {
            if (AudioManager.Instance.GetMusicAudio(name) is not null)
                After(0.5f, PlayOn);
            else if (!AudioManager.Instance.AnyMusicPlaying())
                AudioManager.Instance.PlayMusic(Pass.Bgm, loop: true);
        }
    }

    private void ConfirmLeaving()
    {
        // Without cards the window takes leave of the player instead of asking her to stay.
        var isOut = level.State == LevelState.OutOfCards;
        tips.Show(ShowTipsUIType.PassExitTip, isOut ? "Solitaire_lose" : "sfx_ui_Common_OpenWindow");
        var tip = tips.Open!;
        FillLoss(tip, CardsToGo, HasFee ? "UI_level_end_desc" : "UI_level_end_free", isOut ? "lost" : "leaving");
        tip.Find<Label>("Root/Ribbon/Title")!.Key = isOut ? "UI_level_addcards_title" : "UI_level_end_title";
    }

    /// <summary>Lists what the player would lose, without the kinds of which the level has brought none.</summary>
    private void FillLoss(GameObject tip, string heading, string note, string occasion)
    {
        tip.Find<Label>("Root/Scene/Say/Label")!.Key = PelicanLines.Next(occasion);
        var won = level.Counters;
        Stake("CoinsList", level.CoinsToPay);
        Stake("DecorationList", won.DecorationCount);
        Stake("CookList", won.CookingCount);
        Stake("SlotList", won.DollarCount);
        tip.Find<Label>("Root/TopGroup/Content")!.Text = heading;
        tip.Find<Label>("Root/Note")!.Key = note;
        var warning = tip.Find<Label>("Root/TopGroup/DownContent")!;
        warning.Key = entry.Map == MapType.MapNormal ? "UI_inside_level_lose" : "UI_inside_branchlevel_lose";
        warning.Node.Active = tip.Find("Root/MiddleGroup/Loss")!.Children.Any(static each => each.Active);

        void Stake(string name, int count)
        {
            var line = tip.Find("Root/MiddleGroup/Loss/" + name)!;
            line.Find<Label>("Count")!.Text = "x" + CommonUtils.CoinText(count);
            line.Active = count > 0;
        }
    }
}

/*
 * Draws the combo row and plays its payout. ShowCombo redraws from what the rules hold now, in
 * level.ComboGoal and level.ComboSuits. When a row is full, ShowComboReward holds that redraw back
 * through comboFullUntil, lights the pips still missing and moves the shared delay cue on;
 * ShowComboCoins lets the coins leave the bubble. AwakeCombo finds the nodes that the other
 * methods draw on, so it has to run before them.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config;
using Game.Wallet;

namespace Game.Cards.Level;

// The combo: a pip for each card played in a row; the full row pays what its bubble shows.
public sealed partial class CardPassWindows
{
    private const float PipEach = 35;

    private readonly List<Image> pips = [];
    private GameObject combineSliderTr = null!;
    private GameObject comboFrame = null!;
    private GameObject comboRow = null!;
    private Image combineItemImg = null!;
    private Image comboGlow = null!;
    /// <summary>
    /// The row length that the pips are laid for. It starts at 0, so the first goal with a length
    /// above that lays them.
    /// </summary>
    private int comboGoalShown;
    /// <summary>
    /// A moment on the clock of Time.Now; until then ShowCombo leaves the row as it is.
    /// </summary>
    private double comboFullUntil;

    // The coins that are told next come out of the bubble.
    private bool doesComboPay;

    private void AwakeCombo()
    {
        combineSliderTr = GetItem("ContentPanel/RewardSlider");
        comboFrame = GetItem("ContentPanel/RewardSlider/Frame");
        comboGlow = GetItem<Image>("ContentPanel/RewardSlider/Glow");
        comboGlow.Alpha = 0;
        comboRow = GetItem("ContentPanel/RewardSlider/SliderPanel");
        combineItemImg = GetItem<Image>("ContentPanel/RewardSlider/Bubble/ItemImg");
    }

    private void ShowCombo()
    {
        combineSliderTr.Active = level.ComboGoal is not null;
        if (level.ComboGoal is not { } goal || Time.Now < comboFullUntil)
            return;
        // Laying the pips destroys the old nodes and starts with all of them dark, so it is done
        // for a changed length and not at every redraw.
        if (goal.CombineCount != comboGoalShown)
            LayPips(comboGoalShown = goal.CombineCount);
        combineItemImg.Show(
            (CardPassCombineType)goal.RewardType switch
            {
                // Where no coins are paid, its score is all that it brings.
                CardPassCombineType.RewardGold => level.Setup.PaysCoins ? "icons/coin" : "level/score-mark-full",
                CardPassCombineType.RewardWildCard => "cards/wild",
                _ => CardFaces.Back,
            }
        );
        var suits = level.ComboSuits;
        for (var i = 0; i < pips.Count; i++)
            LightPip(pips[i], i < suits.Count ? suits[i] : null);
        var pays = suits.Count > 1 && CardUtil.CheckDoubleRewardByCardColorList(suits);
        comboFrame.Get<Image>()!.Show(pays ? "level/combo-frame-full" : "level/combo-frame");
    }

    /// <summary>
    /// No suit puts the pip out. It springs when it goes from dark to lit; one that is lit already
    /// takes its colour without moving, which lets ShowCombo run again over the whole row.
    /// </summary>
    private static void LightPip(Image pip, CardColor? suit)
    {
        if (suit is { } played)
            pip.Show(
                CardPassGlobalModle.GetSpriteNameByUseName(CardUtil.IsRed(played) ? "combineCardItemRed" : "combineCardItemBlack")
            );
        if (pip.Node.Active == suit.HasValue)
            return;
        pip.Node.Active = suit.HasValue;
        if (suit.HasValue)
            Spring(pip.Node, 1, 1.9f);
    }

    private void LayPips(int count)
    {
        comboRow.DestroyChildren();
        pips.Clear();
        // Five pips give a width of 175 and a frame of 209, with the pips at -70, -35, 0, 35 and
        // 70 around the middle.
        var width = PipEach * count;
        comboFrame.Size = new Vector2(width + 34, comboFrame.Size.Y);
        // However long the row, it begins at the pile.
        var middle = (comboFrame.Size.X - combineSliderTr.Size.X) / 2;
        (comboFrame.Position, comboGlow.Node.Position, comboRow.Position) = (
            new Vector2(middle, 0),
            new Vector2(middle, 0),
            new Vector2(middle, 2)
        );
        comboGlow.Node.Size = comboFrame.Size + new Vector2(48);
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(PipEach * (i + 0.5f) - width / 2, 0);
            New("level/combo-socket", at);
            var pip = New("level/combo-pip-red", at);
            pip.Node.Active = false;
            pips.Add(pip);
        }
        GetItem("ContentPanel/RewardSlider/Bubble").Position = new Vector2(middle + width / 2 + 46, 2);

        Image New(string sprite, Vector2 at)
        {
            var image = new GameObject("Pip", comboRow).Add<Image>();
            image.Show(sprite);
            image.SetNativeSize();
            image.Node.Position = at;
            return image;
        }
    }

    /// <summary>The full row flares up; what it pays comes out of the bubble.</summary>
    private void ShowComboReward(CardPassCombineType reward, Card last)
    {
        doesComboPay = reward == CardPassCombineType.RewardGold && level.Setup.PaysCoins;
        // The rules have begun the next row already; the player sees this one full first.
        var (suit, row) = (CardUtil.GetCardColor(last.Code), pips.ToArray());
        // Ends 0.05 seconds before the ShowCombo that is scheduled below. Without that gap the
        // check in ShowCombo could turn the call away and leave the old row standing.
        comboFullUntil = Time.Now + cue + LevelFeel.Lands + LevelFeel.ComboStays - 0.05f;
        After(cue + LevelFeel.Lands, () =>
        {
            // This runs later, on a copy of the list: LayPips may have destroyed these nodes
            // meanwhile, hence the test of the pip itself.
            foreach (var pip in row)
                if (Time.Now < comboFullUntil && pip && !pip.Node.Active)
                    LightPip(pip, suit);
        });
        After(cue + LevelFeel.Lands + LevelFeel.ComboStays, ShowCombo);
        // Whatever is timed by cue from here on comes 0.35 seconds later; the two calls above keep
        // the earlier time.
        cue += 0.35f;
        Play("Solitaire_comboSuccess", cue);
        After(cue, () =>
        {
            var bubble = combineItemImg.Node;
            Burst("Ring", bubble.CanvasPosition);
            Burst("Unlock", comboFrame.CanvasPosition);
            // A punch that is still running would leave the bubble at a size in between, so it is
            // stopped and the scale set back first.
            bubble.KillTweens();
            bubble.Scale = Vector2.One;
            bubble.PunchScale(0.5f, 0.45f, 2);
            comboGlow.Node.KillTweens();
            comboGlow.Alpha = 1;
            Tweens.Number(1, 0, 0.7f, at => comboGlow.Alpha = at, comboGlow.Node);
        });
    }

    /// <summary>
    /// Takes the place of ShowCoins for this sum: the number and the coins start at the bubble
    /// instead of at a card. Both flags are cleared at the end, so they hold for one payment.
    /// </summary>
    private void ShowComboCoins(int coins)
    {
        var bubble = combineItemImg.Node.CanvasPosition;
        Rise(bubble + new Vector2(76, -22)).Text = $"+{coins:N0}";
        FlyCoins(bubble, coins, cue + 0.1f);
        (doesComboPay, doCoinsFly) = (false, false);
    }
}

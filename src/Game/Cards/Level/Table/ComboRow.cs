using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Config;

namespace Game.Cards.Level;

/// <summary>The combo: a pip for each card played in a row; the full row pays what its bubble shows.</summary>
internal sealed class ComboRow
{
    private const float PipEach = 35;

    private readonly LevelEffects effects;
    private readonly GameObject frame;
    private readonly GameObject row;
    private readonly GameObject bubble;
    private readonly Image prize;
    private readonly Image glow;
    private readonly List<Image> pips = [];
    private int goalShown;
    private int countShown;

    // The combo after the last step that was told. Its changes are shown later, but never over a newer one.
    private readonly List<CardColor> suits = [];
    private int index;
    private int told;
    private int seen;

    // Shines for a moment behind the newest pip.
    private Image hit = null!;

    public ComboRow(GameObject window, LevelEffects effects)
    {
        this.effects = effects;
        Node = window.Find("ContentPanel/RewardSlider")!;
        frame = Node.Find("Frame")!;
        row = Node.Find("SliderPanel")!;
        bubble = Node.Find("Bubble")!;
        prize = bubble.Find<Image>("ItemImg")!;
        glow = Node.Find<Image>("Glow")!;
        glow.Alpha = 0;
    }

    public GameObject Node { get; }

    /// <summary>Where its reward comes out.</summary>
    public Vector2 PrizePlace => prize.Node.CanvasPosition;

    /// <summary>Shows the combo as the rules have it now.</summary>
    public void Show(CardLevel level)
    {
        suits.Clear();
        suits.AddRange(level.ComboSuits);
        index = level.ComboIndex;
        told++;
        seen = told;
        Show(level, index, suits);
    }

    /// <summary>So many seconds from now one more card counts.</summary>
    public void Grow(CardLevel level, Card card, float after)
    {
        suits.Add(CardLevel.SuitOf(card));
        ShowLater(level, after);
    }

    /// <summary>The full row pays, and begins anew with the next reward.</summary>
    public void Pay(CardLevel level, float after)
    {
        Flare(after);
        suits.Clear();
        index++;
        ShowLater(level, after);
    }

    private void ShowLater(CardLevel level, float after)
    {
        told++;
        var turn = told;
        var place = index;
        var cards = suits.ToArray();
        effects.After(after, () =>
        {
            if (turn < seen)
                return;
            seen = turn;
            Show(level, place, cards);
        });
    }

    private void Show(CardLevel level, int place, IReadOnlyList<CardColor> suits)
    {
        Node.Active = level.ComboGoal is not null;
        if (level.ComboGoalAt(place) is not { } goal)
            return;
        if (goal.CombineCount != goalShown)
        {
            goalShown = goal.CombineCount;
            LayPips(goalShown);
        }
        prize.Show(
            (CardPassCombineType)goal.RewardType switch
            {
                // In a level that pays no coins the combo brings only score, and so the stars of the result.
                CardPassCombineType.RewardGold => level.Setup.PaysCoins ? "icons/coin" : "level/win-star-full",
                CardPassCombineType.RewardWildCard => "cards/wild",
                _ => CardFaces.Back,
            }
        );
        for (var i = 0; i < pips.Count; i++)
            LightPip(pips[i], i < suits.Count ? suits[i] : null);
        if (suits.Count == countShown + 1)
            ShowHit(pips[countShown].Node.Position);
        else if (suits.Count < countShown)
            hit.Node.Active = false;
        countShown = suits.Count;
        var pays = suits.Count > 1 && CardUtil.CheckDoubleRewardByCardColorList(suits);
        frame.Get<Image>()!.Show(pays ? "level/combo-frame-full" : "level/combo-frame");
    }

    /// <summary>The full row flares up, and its reward comes out of the bubble.</summary>
    private void Flare(float after)
    {
        effects.Play("Solitaire_comboSuccess", after);
        effects.Adorn(after, () =>
        {
            effects.Burst("Ring", PrizePlace);
            effects.Burst("Unlock", frame.CanvasPosition);
            prize.Node.KillTweens();
            prize.Node.Scale = Vector2.One;
            prize.Node.PunchScale(0.5f, 0.45f, 2);
            glow.Node.KillTweens();
            glow.Alpha = 1;
            Tweens.Number(1, 0, 0.7f, at => glow.Alpha = at, glow.Node);
        });
    }

    private void ShowHit(Vector2 at)
    {
        hit.Node.KillTweens();
        hit.Node.Position = at;
        hit.Node.Active = true;
        Tweens.Delay(LevelFeel.ComboHit, () => hit.Node.Active = false, hit.Node);
    }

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
            LevelEffects.Spring(pip.Node, 1, 1.9f);
    }

    private void LayPips(int count)
    {
        row.DestroyChildren();
        pips.Clear();
        hit = New("effects/glow", Vector2.Zero);
        hit.Node.Size = new Vector2(2 * PipEach);
        hit.Node.Active = false;
        var width = PipEach * count;
        frame.Size = new Vector2(width + 34, frame.Size.Y);
        // However long the row, it begins at the pile and ends with its bubble.
        Node.Size = Node.Size with { X = frame.Size.X + 73 };
        var middle = (frame.Size.X - Node.Size.X) / 2;
        frame.Anchored = new Vector2(middle, 0);
        glow.Node.Anchored = new Vector2(middle, 0);
        row.Anchored = new Vector2(middle, 2);
        glow.Node.Size = frame.Size + new Vector2(48);
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(PipEach * (i + 0.5f) - width / 2, 0);
            New("level/combo-socket", at);
            var pip = New("level/combo-pip-red", at);
            pip.Node.Active = false;
            pips.Add(pip);
        }
        bubble.Anchored = new Vector2(middle + width / 2 + 46, 2);

        Image New(string sprite, Vector2 at)
        {
            var image = new GameObject("Pip", row).Add<Image>();
            image.Show(sprite);
            image.SetNativeSize();
            image.Node.Position = at;
            return image;
        }
    }
}

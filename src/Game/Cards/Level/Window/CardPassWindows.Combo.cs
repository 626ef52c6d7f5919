using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Cards.Wallet;

namespace Game.Cards.Level;

// The combo: a pip for each card played in a row; the full row pays what its bubble shows.
public sealed partial class CardPassWindows
{
    private const float PipEach = 37;

    private readonly List<Image> pips = [];
    private GameObject combineSliderTr = null!, comboFrame = null!, comboRow = null!;
    private Image combineItemImg = null!;
    private Image comboGlow = null!;
    private int comboShown, comboGoalShown;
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
        if (level.ComboGoal is not { } goal) return;
        if (goal.CombineCount != comboGoalShown) LayPips(comboGoalShown = goal.CombineCount);
        combineItemImg.Show((CardPassCombineType)goal.RewardType switch
        {
            CardPassCombineType.RewardGold => "icons/coin",
            CardPassCombineType.RewardWildCard => "cards/wild",
            _ => CardFaces.Back,
        });
        var suits = level.ComboSuits;
        for (var i = 0; i < pips.Count; i++)
        {
            var on = i < suits.Count;
            if (on) pips[i].Show(CardUtil.IsRed(suits[i]) ? "level/combo-pip-red" : "level/combo-pip-black");
            if (pips[i].Node.Active == on) continue;
            pips[i].Node.Active = on;
            if (!on) continue;
            pips[i].Node.Scale = new Vector2(1.9f);
            pips[i].Node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        }
        comboShown = suits.Count;
        var pays = comboShown > 1 && CardUtil.CheckDoubleRewardByCardColorList(suits);
        comboFrame.Get<Image>()!.Show(pays ? "level/combo-frame-full" : "level/combo-frame");
    }

    private void LayPips(int count)
    {
        comboRow.DestroyChildren();
        pips.Clear();
        var width = PipEach * count;
        comboFrame.Size = new Vector2(width + 34, comboFrame.Size.Y);
        comboGlow.Node.Size = comboFrame.Size + new Vector2(48);
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(PipEach * (i + 0.5f) - width / 2, 0);
            New("level/combo-socket", at);
            var pip = New("level/combo-pip-red", at);
            pip.Node.Active = false;
            pips.Add(pip);
        }
        GetItem("ContentPanel/RewardSlider/Bubble").Position = new Vector2(width / 2 + 50, 4);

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
    private void ShowComboReward(CardPassCombineType reward)
    {
        doesComboPay = reward == CardPassCombineType.RewardGold;
        CardPlayerModle.NoticeTask(CardTaskTargetType.CombineRewardCount, 1);
        cue += 0.35f;
        Play("Solitaire_comboSuccess", cue);
        After(cue, () =>
        {
            var bubble = combineItemImg.Node;
            Burst("Ring", bubble.CanvasPosition);
            Burst("Unlock", comboFrame.CanvasPosition);
            bubble.KillTweens();
            bubble.Scale = Vector2.One;
            bubble.PunchScale(0.5f, 0.45f, 2);
            comboGlow.Node.KillTweens();
            comboGlow.Alpha = 1;
            Tweens.Number(1, 0, 0.7f, at => comboGlow.Alpha = at, comboGlow.Node);
        });
    }

    private void ShowComboCoins(int coins)
    {
        var bubble = combineItemImg.Node.CanvasPosition;
        Rise(bubble + new Vector2(-8, 50)).Text = $"+{coins:N0}";
        FlyCoins(bubble, coins, cue + 0.1f);
        (doesComboPay, doCoinsFly) = (false, false);
    }

    /// <summary>Praise that springs up between layout and hand.</summary>
    private void Cheer(string text, float after) => After(after, () =>
    {
        if (Pool.Take(Effects + "Cheer", effectRoot) is not { } cheer) return;
        cheer.Find<Label>("Text")!.Key = text;
        var at = combineSliderTr.CanvasPosition + new Vector2(0, 166);
        // Long praise keeps off the window's edge, also where it springs up largest.
        cheer.CanvasPosition = at with { X = Math.Min(at.X, Screen.Canvas.X / 2 - cheer.Size.X * 0.62f) };
        Tweens.Delay(1.7f, () => Pool.Give(cheer));
    });
}

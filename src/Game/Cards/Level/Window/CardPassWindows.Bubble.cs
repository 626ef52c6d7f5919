using Game.Config;
using Game.Guide;
using Game.UI;

namespace Game.Cards.Level;

// The gift balloon half way through a level, and the box below it.
public sealed partial class CardPassWindows
{
    /// <summary>What the box below the balloon holds.</summary>
    private void ShowBoxTip()
    {
        var (id, count) = level.Setup.Slot is { } slot
            ? (CardItemType.Dollar, slot.BubbleDollars)
            : (CardItemType.Gold, Pass.FlyBubbleRewardGold);
        var box = table.Balloon.Box;
        TipBoxItemsController.ShowTip(
            "",
            [new(CardPassItemModle.ItemTypeToItemId(id), count)],
            box,
            offset: new Vector2(0, box.Size.Y / 2)
        );
    }

    private void ShowBubbleRose(int x)
    {
        table.Balloon.Rise(x);
        TeachWhenFree(static () => Guides.DoGuide(QZ7GameGuideType.FlyBallonBoxShow), LevelFeel.BalloonRises);
    }

    private void ShowBubbleBox()
    {
        var box = table.Balloon.Box.CanvasPosition;
        Play("sfx_Level_balloon_open", cue + 0.25f);
        Burst("Ring", box, cue + 0.25f);
    }
}

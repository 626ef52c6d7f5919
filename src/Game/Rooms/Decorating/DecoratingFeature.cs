/*
 * Hooks the decorating of rooms into the game through one call of Plug, which only registers
 * callbacks. They run later and look up the open room window, the room manager and the lessons at
 * that moment, so none of them holds on to a window.
 */
using Game.Config.Rooms;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Rooms.Decorating;

/// <summary>Sweeping a room, buying its places and choosing their designs.</summary>
public sealed class DecoratingFeature : Feature
{
    public override void Plug(Sockets game)
    {
        HomeCurrency.Plug(game, moreStars: UILackOfStarController.Open);
        // Without a room window the pattern is false, and only a room being completed still holds
        // the home screen.
        game.HoldHomeWhile(static () => UIDecorationMainController.I is { IsAtRest: false } || RoomManager.Instance.IsCompleting);
        game.AtHome("CheckOtherWorldGuide", static () =>
        {
            // Due follows the room as it is now, so MakeWayFor runs only while the first room
            // needs its sweep, the stars suffice and this lesson is not over.
            var isDue = DecoratingLessons.Due().Contains(QZ7GameGuideType.NoticeCleanNode);
            return isDue && HomeLessons.MakeWayFor(QZ7GameGuideType.NoticeCleanNode);
        });
        game.Lessons(DecoratingLessons.Targets);
        game.Plugged<WeakGuideBase>().Add(new WeakGuideNode());
        game.Sample(UIDecorationNodeUnlockController.Path, static () =>
            UIManager
                .Instance.OpenWindow<UIDecorationNodeUnlockController>(UIWindowType.PopupTip)
                ?.SetData(new TableRoom_Node { Unlock_Cost = $"{ResourceId.Star},1" }, null, null)
        );
        game.Sample(UINameConst.GiftGroup, static () =>
            UIManager.Instance.OpenWindow<GiftGroupController>(UIWindowType.PopupTip)?.Init(null)
        );
        game.Sample(UINameConst.UIDecorationExpBar, static () =>
            UIDecorationExpBarController.PopUp()?.Show(new Reputation.Standing(3, 40, 120, HasReward: true), animate: false)
        );
        game.Command("Home", "Buy all designs", static (_, _) =>
            (UIDecorationMainController.I ?? throw new FormatException("No room is on screen.")).DebugBuyAllItem()
        );
    }
}

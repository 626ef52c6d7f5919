using Engine.Animation;
using Game.Frame;
using Game.Guide;
using Game.Home;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Rooms.Decorating;

/// <summary>When the lessons about rooms are due, and the taps that they make for the player. Without a lesson nothing happens.</summary>
public static class DecoratingLessons
{
    private const int FirstPassId = 20001, SecondRoom = 2;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    /// <summary>Those that may be given when the player comes home from this level.</summary>
    public static IEnumerable<QZ7GameGuideType> Due(int lastPassDataId)
    {
        if (IsOver(BuyCleanNode)) yield return CardPass;
        if ((IsOver(Solitaire) || lastPassDataId == FirstPassId) && UserData.Instance.GetRes(ResourceId.Star) > 0) yield return NoticeNewNode;
        if (IsOver(NoticeNewNode)) yield return BuyNewNode;
        if (RoomManager.Instance.CurrentInRoom?.Id == SecondRoom) yield return GuideChoiceRoom;
    }

    public static void OnEnded(QZ7GameGuideType guide)
    {
        if (UIDecorationMainController.I is not { } window || UIDecorationMainController.CurrentRoom is not { } room) return;
        switch (guide)
        {
            case NoticeCleanNode:
                window.ShowCleanBoard();
                Tweens.Delay(0, static () => Guides.DoGuide(BuyCleanNode), window.Node);
                break;
            case BuyCleanNode: window.ExecuteClean(); break;
            case NoticeNewNode: Tweens.Delay(0.5f, static () => Guides.DoGuide(BuyNewNode), window.Node); break;
            case BuyNewNode when window.GetBubble(room.Data.RoomConfig.Start_Node) is { } bubble: window.ToBuyNodeProcedure(bubble); break;
            case ChoiceNodeOk: window.SelectPanel.OnSelectionConfirmClick(); break;
            case GuideChoiceRoom: UIMainGroupController.OnClickRoomList(); break;
        }
    }

    private static bool IsOver(QZ7GameGuideType guide) => Guides.GetState(guide) == QZ7GuideState.Over;
}

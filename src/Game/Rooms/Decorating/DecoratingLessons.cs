using Game.Cards.Rules;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Rooms.Model;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Rooms.Decorating;

/// <summary>
/// When the lessons about rooms are due, and the taps that they make for the player. Without a lesson nothing happens.
/// </summary>
public static class DecoratingLessons
{
    private const int FirstRoom = 1;
    private const int SecondRoom = 2;

    /// <summary>The places that the lessons point at.</summary>
    public static LessonTarget[] Targets =>
        [
            new(GameGuideTypeEnum.NoticeCleanNode, static () => Window?.CleanBtn.TryFind("PlaceBg")),
            new(GameGuideTypeEnum.BuyCleanNode, static () => Window?.CleanBtn.TryFind("PlaceBg/BorderBG"))
            {
                Open = static _ => Window?.ShowCleanBoard(),
                Delay = 0.2f,
            },
            new(GameGuideTypeEnum.NoticeNewNode, static () => FirstBubble?.GameObject),
            new(GameGuideTypeEnum.BuyNewNode, static () => FirstBubble?.Board.GameObject)
            {
                Open = static _ => ShowPrice(),
                Delay = 0.2f,
            },
            new(GameGuideTypeEnum.BuyNewNodeOk, static () => Window?.SelectPanel.ConfirmSelectBtn)
            {
                Open = static _ => ShowDesigns(),
                Beside = TryDesignAt,
                Delay = 0.9f,
            },
            new(GameGuideTypeEnum.GuideChoiceRoom, static () => HomeBar.Instance?.GetRoomListBtn) { Delay = 0.3f },
        ];

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private static UIDecorationMainController? Window => UIDecorationMainController.I;

    private static UIBubble? FirstBubble =>
        RoomManager.Instance.CurrentInRoom is { } room ? Window?.GetBubble(room.Data.RoomConfig.Start_Node) : null;

    /// <summary>The lessons that fit the room as it is. One is left out when the player has done that step already.</summary>
    public static IEnumerable<QZ7GameGuideType> Due()
    {
        var room = RoomManager.Instance.CurrentInRoom;
        if (room?.Id == SecondRoom)
            yield return GuideChoiceRoom;
        if (room?.Id != FirstRoom || room.GetNode(room.Data.RoomConfig.Start_Node) is not { } first)
            yield break;
        if (room.NeedClean)
        {
            if (UserData.Instance.CanAfford(Purchases.CleanPrice(room)))
                yield return IsOver(NoticeCleanNode) ? BuyCleanNode : NoticeCleanNode;
        }
        // The player is still at the first level.
        else if (CardPassModle.LevelsWon == 0)
            yield return CardPass;
        else if (room.OwnNodeCount == 0 && Purchases.CanAffordNode(first))
            yield return IsOver(NoticeNewNode) ? BuyNewNode : NoticeNewNode;
        else if (first.NodeStatus == RoomNode.Status.Own && IsOver(BuyNewNode))
            yield return ChoiceNodeOk;
    }

    /// <summary>Whether the lesson points at an open price board.</summary>
    public static bool IsAboutPrice(GameGuideWindow lesson) =>
        lesson.CheckIsRunningGuideId((int)BuyCleanNode) || lesson.CheckIsRunningGuideId((int)BuyNewNode);

    /// <summary>After a lesson, does what a tap on its place would.</summary>
    public static void TapFor(GameGuideTypeEnum lesson, UIDecorationMainController window)
    {
        if (
            lesson
            is GameGuideTypeEnum.NoticeCleanNode
                or GameGuideTypeEnum.BuyCleanNode
                or GameGuideTypeEnum.NoticeNewNode
                or GameGuideTypeEnum.BuyNewNode
        )
            AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        switch (lesson)
        {
            case GameGuideTypeEnum.NoticeCleanNode:
                window.ShowCleanBoard();
                Guides.DoGuide(BuyCleanNode);
                break;
            case GameGuideTypeEnum.BuyCleanNode:
                window.ExecuteClean();
                break;
            case GameGuideTypeEnum.NoticeNewNode:
                Guides.DoGuide(BuyNewNode);
                break;
            case GameGuideTypeEnum.BuyNewNode when FirstBubble is { } bubble:
                window.ToBuyNodeProcedure(bubble);
                break;
            case GameGuideTypeEnum.BuyNewNodeOk:
                window.SelectPanel.OnSelectionConfirmClick();
                break;
        }
    }

    private static void ShowPrice()
    {
        if (FirstBubble is { IsShowingBoard: false } bubble)
            bubble.ShowBubbleBoard(showAni: true);
    }

    // Opens the designs of a place that is bought but has none yet, as after a game that was closed in between.
    private static void ShowDesigns()
    {
        if (Window is { IsAtRest: true } window && FirstBubble is { Node.NodeStatus: RoomNode.Status.Own } bubble)
            window.ToDecorationSelectProcedure(bubble.Node, needFocus: false, onBuy: false);
    }

    private static void TryDesignAt(Vector2 place)
    {
        if (Window?.SelectPanel is not { } panel)
            return;
        var tapped = panel.Cells.FirstOrDefault(cell => GuideBox.Of(cell.GameObject!).Holds(place));
        if (tapped is not null)
            panel.OnCellTap(tapped.Item);
    }

    private static bool IsOver(QZ7GameGuideType guide) => Guides.GetState(guide) == QZ7GuideState.Over;
}

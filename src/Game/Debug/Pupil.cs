using Engine;
using Engine.Input;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Guide;
using Game.Hotel;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.UI;

namespace Game.Debug;

/// <summary>Plays as the pelican's lessons say, using only what is on the screen.</summary>
public static class Pupil
{
    // Buttons to go on with, in this order; none of them buys cards.
    private static readonly string[] WaysOn =
    [
        "ConfirmSelectButton",
        "PassExitTip/Root/ButtonGroup/RewardButton",
        "ExitBtn",
        "EndGameBtn",
        "StarGameBtn",
        "BtnNextGoToLevel",
    ];

    private static bool CanFurnish =>
        RoomManager.Instance.CurrentInRoom is { } room
        && room.Data.SuggestNodesDic.Keys.All(id => room.Data.IsNodeOwned(id) || Purchases.CanAffordNode(room.GetNode(id)!));

    private static CardPassWindows? Table => UIManager.Instance.GetOpenedWindowByPath<CardPassWindows>(CardPassCtrl.Window);

    private static UIWindow? Lesson => (UIWindow?)GameGuideWindow.I ?? (UIWindow?)WorldLessonWindow.I ?? HotelLessonWindow.I;

    // Where the lesson's finger points; null without one.
    private static Vector2? Finger =>
        Lesson?.Node.TryFind("GuideArrow") is { Active: true } finger ? finger.CanvasPosition : null;

    // Whether the lesson itself takes a tap now. Else it waits for the game, as for a guest who has to be served.
    private static bool IsAsked =>
        Lesson switch
        {
            null => false,
            GameGuideWindow lesson => lesson.TakesTouches,
            WorldLessonWindow lesson => lesson.TakesTouches,
            _ => HotelGameGuideManager.Instance.GuideStepExecutor
                is {
                    TakesTouches: true,
                    StepInfo.FinishType: (int)HotelGGEventTypeEnum.TouchAny or (int)HotelGGEventTypeEnum.TouchHole
                },
        };

    /// <summary>True while a lesson is on the screen.</summary>
    public static bool IsTaught => Lesson is not null;

    /// <summary>The text of the lesson; null while none speaks.</summary>
    public static string? Words =>
        Lesson?.Node.TryFind("GuideNpc/TextGroup/Text") is { ActiveInTree: true } text ? text.Get<Label>()!.Text : null;

    /// <summary>Taps where the finger points, or anywhere without one; false while no lesson waits for that.</summary>
    public static bool TryFollow()
    {
        var place = Finger ?? Vector2.Zero;
        if (!IsAsked || !Pointer.TakesTap(Camera.Interface.CanvasToScreen(place)))
            return false;
        Tap(place);
        return true;
    }

    /// <summary>
    /// One tap that goes on: as the lesson says, else a card, a place that the player can afford, the green button, or the way
    /// out.
    /// </summary>
    public static void GoOn()
    {
        if (IsTaught)
        {
            // The finger may also point at something in the game, such as a guest, while the lesson itself takes no tap.
            if (Finger is { } place)
                Tap(place);
            else
                TryFollow();
        }
        else if (Table is { Level.State: LevelState.New or LevelState.Playing } table)
        {
            if (table.Level.State == LevelState.Playing)
                LevelBot.TapBest(table);
        }
        else if (FindButton() is { } button)
        {
            Tap(GuideBox.Of(button).Middle);
        }
        // Anything else that covers the home screen goes on at a tap anywhere.
        else if (!QZ7GameGuideManager.IsOnlyHomeOpen || UIDecorationMainController.NeedsScreen)
        {
            Tap(Vector2.Zero);
        }
    }

    // The first of these that can be tapped: a place or the broom, a way on, a green button, a way out.
    private static GameObject? FindButton()
    {
        var buttons = Root
            .Node.GetBelow<Button>()
            .Select(static button => button.Node)
            .Where(static node =>
                node.ActiveInTree && Pointer.NodeAt(Camera.Interface.CanvasToScreen(GuideBox.Of(node).Middle)) == node
            )
            .ToList();
        var place = CanFurnish ? buttons.Find(static node => node.Name is "PlaceBg_Rectangle" or "PlaceBg") : null;
        var wayOn = WaysOn
            .Select(end => buttons.Find(node => node.PathInTree.EndsWith(end, StringComparison.Ordinal)))
            .FirstOrDefault(static node => node is not null);
        return place
            ?? wayOn
            ?? buttons.Find(static node => node.Get<Image>()?.Sprite?.Name == "ui/button-green")
            ?? buttons.Find(static node => node.Name is "CloseButton" or "CloseBtn" or "close" or "Close" or "turnBackBtn");
    }

    /// <summary>Taps a place on the canvas.</summary>
    public static void Tap(Vector2 place)
    {
        var pixel = Camera.Interface.CanvasToScreen(place);
        Pointer.Move(pixel);
        Pointer.Down(pixel);
        Pointer.Up(pixel);
    }
}

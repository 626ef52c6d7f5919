/*
 * Builds single lesson steps, either lines of talk or a pointer at some control on the screen.
 * Each Point call gets a text, a function that finds the screen or bubble, one that picks the node
 * in it, and the action for the tap. The finders are delegates, so building a step looks nothing
 * up yet. Bubble and Buy share BubbleOf and Tap, which give null or do nothing while
 * UIDecorationMainController.I is null.
 */
using Game.Common;
using Game.Rooms.Decorating;
using Game.UI;
using static Game.Hotel.BaseHotelWorldGuide;

namespace Game.Hotel;

// The steps of the lessons that no flow of the game asks for.
internal static partial class WorldSteps
{
    /// <summary>
    /// Both ends count: Speech(5, 7) asks for Range(5, 3), so Talk gets 5, 6 and 7. A last just
    /// below first gives no steps; a still smaller one makes the count negative, and Range throws.
    /// </summary>
    public static MakeStep[] Speech(int first, int last) => [.. Enumerable.Range(first, last - first + 1).Select(Talk)];

    /// <summary>The home screen shows the diamonds only for this step.</summary>
    public static MakeStep Diamonds(int text) =>
        Point(
                text,
                static () => Opened<UICurrencyGroupController>(UINameConst.UICurrencyGroup),
                static it =>
                {
                    it.Append(TopCurrencyType.Diamond);
                    return it.Bar.GetSlotTransform(TopCurrencyType.Diamond);
                },
                static _ => HotelDiamondModel.Instance.Shop.Open()
            )
            .Lit(0.6f, wider: -40)
            .Finger(0, -0.25f)
            .With(static data => data.callbackHidden = CurrencyUtils.Pop);

    public static MakeStep Sweep(int text, string part) =>
        Point(
            text,
            static () => UIDecorationMainController.I,
            it => it.CleanBtn.TryFind(part),
            static it =>
            {
                // The handler below is called directly and not through the button, so the click
                // sound is played here.
                AudioManager.Instance.PlaySound(ClickSound);
                it.OnClickCleanBtn();
            }
        );

    public static MakeStep Bubble(int text, int place) => Point(text, () => BubbleOf(place), static it => it.GameObject, Tap);

    /// <summary>The panel of designs continues the lesson.</summary>
    public static MakeStep Buy(int text, int place) =>
        Point(
                text,
                () => BubbleOf(place),
                static it => it.Board.GameObject,
                static it =>
                {
                    // Set before the tap, so that the flag is already there while the click on the
                    // bubble is handled.
                    UIDecorationMainController.I?.SelectPanel.ShowGuide = true;
                    Tap(it);
                }
            )
            .Waits();

    private static UIBubble? BubbleOf(int place) => UIDecorationMainController.I?.GetBubble(place);

    private static void Tap(UIBubble bubble) => UIDecorationMainController.I?.OnBubbleClick(bubble);
}

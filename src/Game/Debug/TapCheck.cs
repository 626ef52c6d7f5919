using Engine;
using Engine.Audio;
using Engine.Input;
using Engine.UI;
using Game.Social;
using Game.Store;
using Game.UI;

namespace Game.Debug;

/// <summary>
/// Checks that every tap makes a sound. Things that name none are tapped, to hear whether they play one by themselves.
/// </summary>
public static class TapCheck
{
    private const int FramesToHear = 12;
    private const int FramesToPause = 12;
    private const int FramesToPay = 180;
    private const int Grid = 9;

    // These close their window, or go on to its next words, without a sound.
    private static readonly string[] QuietCrosses =
    [
        "DiscountUI(Clone)/Root/BGGroup/CloseButton",
        "PersonalInformationMain(Clone)/Root/BGGroup/CloseButton",
        "PiggyBankHelp(Clone)",
        "PiggyBankHelp/CloseButton",
        "PiggyBankLead(Clone)/Shade",
        "PiggyBankWarning/ButtonObject/CancelButton",
    ];

    /// <summary>
    /// Sounds that buttons and toggles name but that do not exist. Other missing sounds are logged when they are played.
    /// </summary>
    public static IEnumerable<string> MissingSounds() =>
        from sound in Root
            .Node.GetBelow<Button>()
            .Select(static button => button.Sound)
            .Union(Root.Node.GetBelow<Toggle>().Select(static toggle => toggle.Sound))
        where sound.Length > 0 && !Sound.Has(sound)
        select $"there is no sound '{sound}'";

    /// <summary>One sentence for each button whose middle lies under a button of a window, which gets the taps there.</summary>
    public static IEnumerable<string> Covered() =>
        from button in Root.Node.GetBelow<Button>()
        where button is { Interactable: true, Node.ActiveInTree: true } && !IsCover(button)
        let middle = Vector2.Transform(button.Node.RectMin + button.Node.Size / 2, button.Node.ToCanvas)
        let front = Pointer.NodeAt(Camera.Of(button.Node).CanvasToScreen(middle))?.Get<Button>()
        where front is not null && front != button && !IsCover(front) && !WindowCheck.IsCutOff(button.Node, middle)
        where !front.Node.IsBelow(button.Node) && !button.Node.IsBelow(front.Node) && front.Node.GetAbove<UIWindow>() is not null
        select $"a tap in the middle of {button.Node.PathInTree} reaches {front.Node.PathInTree}";

    /// <summary>
    /// One sentence for each thing on screen that makes no sound. Of things with the same name the first is tapped; covers, which
    /// close a window, come last.
    /// </summary>
    public static List<string> Silent(Action frame)
    {
        var faults = new List<string>();
        var isHeard = false;
        var windows = UIManager.Instance.Stack.ToArray();
        var quiet = Root
            .Node.GetBelow<PointerListener>()
            .Select(static listener => listener.Node)
            .Where(static node => SoundOf(node).Length == 0 && Reacts(node) && PlaceOf(node) is not null)
            .Where(static node => !Array.Exists(QuietCrosses, node.PathInTree.EndsWith));
        Sound.Began += Hear;
        foreach (
            var node in quiet.DistinctBy(static node => node.Name).OrderBy(static node => node.Size.X * node.Size.Y).ToArray()
        )
        {
            // Like a player, it does not tap the next thing in a hurry.
            for (var i = 0; i < FramesToPause; i++)
                frame();
            // An earlier tap may have removed or covered it.
            if (!node || PlaceOf(node) is not { } pixel)
                continue;
            var path = node.PathInTree;
            isHeard = false;
            Tap(pixel);
            if (!isHeard)
            {
                // Some maps are silent while they pay the prize that was tapped before.
                for (var i = 0; i < FramesToPay; i++)
                    frame();
                Tap(pixel);
            }
            if (!isHeard)
                faults.Add($"a tap on {path} is silent");
            foreach (var opened in UIManager.Instance.Stack.Except(windows).ToArray())
                UIManager.Instance.CloseWindow(opened.WindowName);
            frame();
        }
        Sound.Began -= Hear;
        return faults;

        void Hear(string name) => isHeard = true;

        void Tap(Vector2 pixel)
        {
            Pointer.Down(pixel);
            Pointer.Up(pixel);
            for (var i = 0; i < FramesToHear; i++)
                frame();
        }
    }

    // Takes the taps beside a window, or none while it is hidden.
    private static bool IsCover(Button button) =>
        button.Node.Size is { X: > 600, Y: > 400 } || button.Node.GetAbove<Group>() is { BlocksPointers: false };

    private static string SoundOf(GameObject node) => node.Get<Button>()?.Sound ?? node.Get<Toggle>()?.Sound ?? "";

    // Fields, toggles that are on already, and the area behind all windows need no sound.
    private static bool Reacts(GameObject node)
    {
        if (node.Get<InputField>() is not null || node.Get<UIEventDispatcher>() is not null)
            return false;
        if (node.Get<Button>() is { Interactable: false } || node.Get<Toggle>() is { Interactable: false })
            return false;
        if (node.Get<Toggle>() is { IsOn: true, Group: not null })
            return false;
        // This page is meant to be silent, and so are a level's aids when they cannot be used or open their shop, and the treasures of
        // an outing that a sign-in has ended meanwhile.
        if (node.Parent?.Get<UIPostCardHelpController>() is not null || node.Parent?.Name is "BtnList" or "SPlayGamePanel")
            return false;
        // Without a network the store has no question that could be heard.
        if (node.GetAbove<CardShopController>() is not null)
            return false;
        return node.Get<PointerListener>() is { OnlySwallows: false };
    }

    /// <summary>A pixel at which a click reaches the node; null when it is covered, hidden or takes none.</summary>
    private static Vector2? PlaceOf(GameObject node)
    {
        for (var i = 0; node.ActiveInTree && i < Grid * Grid; i++)
        {
            // Begins in the middle.
            var cell = (i + Grid * Grid / 2) % (Grid * Grid);
            var inside = node.RectMin + node.Size * new Vector2(cell % Grid + 0.5f, cell / Grid + 0.5f) / Grid;
            var place = Vector2.Transform(inside, node.ToCanvas);
            var pixel = Camera.Of(node).CanvasToScreen(place);
            var invites = node.Get<PointerListener>()!.Invites;
            if (Pointer.NodeAt(pixel) == node && (invites is null || invites(place)))
                return pixel;
        }
        return null;
    }
}

using Engine;
using Engine.Input;
using Engine.UI;
using Game.Debug;
using Game.Frame;
using Game.Hotel;
using Game.Profile;
using Game.Rooms;
using Game.Story;
using Game.UI;

namespace Game.Tests.UI;

public sealed class OpeningAnewTests : Scene
{
    // Windows for developers open only with this option. Without a server, messages about it lie over some windows.
    public OpeningAnewTests()
        : base(withServer: true) => GameOptions.Current = GameOptions.Current with { Debug = true };

    private static UIManager Windows => UIManager.Instance;

    /// <summary>
    /// Opened while it still leaves, or after it was only hidden, every window shows what it shows when it was gone, and closes.
    /// </summary>
    [Fact]
    public void EveryWindowBeginsAnew()
    {
        var faults = new List<string>();
        foreach (var sample in WindowSamples.All.ToArray())
        {
            var before = Windows.Shown.ToArray();
            var first = Open();
            if (Opened().LastOrDefault()?.WindowName is not { } path)
                continue;
            Keys.Press("Escape");
            Host.Step(1);
            // Some cannot be left with this key, and some lead elsewhere: they are closed from outside.
            Action leave = Opened().Any() ? Windows.ClearAllWindows : static () => Keys.Press("Escape");
            Windows.ClearAllWindows();
            var second = Open();
            leave();
            Host.Step(0.1f);
            Compare("while it leaves", Open());
            Windows.CloseWindow(path, destroy: false);
            Host.Step(0.1f);
            Compare("after it was hidden", Open());
            leave();
            Host.Step(1);
            if (Windows.IsWindowOpen(path))
                faults.Add($"{sample} does not close any more");
            Windows.ClearAllWindows();
            Host.Step(0.5f);

            IEnumerable<UIWindow> Opened() => Windows.Shown.Except(before);

            ILookup<string, Graphic> Open()
            {
                Host.Random = new Random(1);
                WindowSamples.Open(sample);
                Host.Step(2.5f);
                return Opened().SelectMany(static window => window.Node.GetBelow<Graphic>()).Where(IsSeen).ToLookup(NameOf);
            }

            void Compare(string when, ILookup<string, Graphic> again)
            {
                foreach (var part in first.Where(part => second.Contains(part.Key) && !again.Contains(part.Key)))
                    faults.Add($"{sample}, opened {when}, lacks {part.Key}");
                // Twice as many are the cells of two openings.
                foreach (
                    var part in again.Where(part =>
                        part.Count() >= 2 * Math.Max(first[part.Key].Count(), second[part.Key].Count())
                    )
                )
                    if (part.First().Node.GetAbove<UIWindow>()?.WindowName == path)
                        faults.Add($"{sample}, opened {when}, has left over {part.Key}");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Two callers want the same window: what each has planned for afterwards happens once.</summary>
    [Fact]
    public void EachCallerGoesOnWhenTheWindowHasGone()
    {
        RoomManager.Instance.EnterRoom(1);
        Host.Step(1);
        var scene = DialogueModel.Instance.GetChapterDialogueList(1)!;
        Action<Action>[] ways =
        [
            static then => UIDeliveryPanelController.Show([], then),
            static then => UIUnlockPanelController.Show([], then),
            static then => Windows.OpenWindow(UINameConst.UIFinishedRoomSaveShare, then),
            static then => Windows.OpenWindow(WindowClasses.PathOf<ChoosePortraitController>(), false, then),
            static then => Windows.OpenWindow(UIPurchaseFashionController.Path, 701, then),
            then => Windows.OpenWindow(UINameConst.DialogueUI, 1, scene, then),
        ];
        foreach (var (way, open) in ways.Index())
        {
            var said = "";
            open(() => said += "1");
            Host.Step(0.3f);
            // The plan of the second is to open it once more.
            open(() =>
            {
                said += "2";
                open(() => said += "3");
            });
            Host.Step(0.3f);
            open(() => said += "4");
            Host.Step(0.3f);
            Windows.ClearAllWindows();
            Windows.ClearAllWindows();
            Host.Step(0.3f);
            Assert.Equal((way, "1234"), (way, string.Concat(said.Order())));
        }
    }

    private static string NameOf(Graphic part) =>
        part.Node.PathInTree + (part.Node.Get<Button>() is null || TakesTaps(part.Node) ? "" : ", switched off");

    private static bool TakesTaps(GameObject button)
    {
        var takes = button.Get<Button>()!.Interactable;
        for (var node = button; node is not null; node = node.Parent)
            takes &= node.Get<Group>() is not { Interactable: false };
        return takes;
    }

    // The limbs of figures and the caret of a text field come and go.
    private static bool IsSeen(Graphic part)
    {
        var alpha = part is { Enabled: true, Node: { ActiveInTree: true, Name: not "Caret" } } ? part.Alpha : 0;
        for (var node = part.Node; node is not null; node = node.Parent)
            alpha *= node.Get<Group>()?.Alpha ?? 1;
        return alpha > 0.5f && part.Node.CanvasScale.X != 0 && part.Node.GetAbove<Engine.Animation.Character>() is null;
    }
}

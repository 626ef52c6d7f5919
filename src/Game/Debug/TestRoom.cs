/*
 * Wires up a page of sample controls. Awake finds the parts by their paths in the tree and
 * attaches handlers, and from then on everything happens in answer to clicks and changed values.
 * Many handlers report through Say, which writes into the one speech label. FillTabs and FillStage
 * also build rows and buttons from templates, and ShowSpotlight reuses a cover that a click hides
 * again.
 */
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;

namespace Game.Debug;

/// <summary>Lets every control of the kit do something that can be seen.</summary>
public sealed class TestRoom : Component
{
    private static readonly string[] Clips = ["idle", "talk", "wave", "happy", "sad", "point", "carry"];
    private Label speech = null!;

    protected override void Awake()
    {
        var content = Node.Find("Content")!;
        speech = content.Find<Label>("Kit/Bubble/Label")!;
        // Reaches only buttons that exist by now. The clip buttons, which FillStage adds further
        // down, therefore play their clip without putting their name in the bubble.
        foreach (var button in content.GetBelow<Button>())
            button.Clicked += () => Say(button.Node.Name);

        var stars = content.Find<Particles>("Reward/Stars")!;
        stars.Sprites = [Sprites.Get("icons/star"), Sprites.Get("effects/confetti-sea"), Sprites.Get("effects/confetti-coral")];
        content.Find<Button>("Reward/Collect")!.Clicked += () => stars.Emit(40);
        content.Find<Button>("Reward/CloseButton")!.Clicked += () => Reopen(content.Find("Reward")!);

        FillTabs(content.Find("Tabs")!);
        FillStage(content.Find("Stage")!);
        var progress = content.Find<Slider>("Kit/Progress")!;
        content.Find<Slider>("Tabs/Settings/Volume/Slider")!.Changed += value => progress.Value = value;
        content.Find<Button>("Kit/Wand")!.Clicked += ShowSpotlight;
        var cover = Node.Find("Spotlight")!;
        cover.Listen().On(PointerKind.Click, _ => cover.Active = false);
    }

    private void Say(string text) => speech.Text = text;

    private static void Reopen(GameObject panel)
    {
        panel.ScaleTo(0, 0.2f).SetEase(Ease.InBack);
        // Both tweens are started at once, so the delay has to outlast the shrinking. The panel is
        // gone after 0.2 seconds, starts to return at 0.6 and is back at 0.9.
        panel.ScaleTo(1, 0.3f).SetEase(Ease.OutBack).SetDelay(0.6f);
    }

    private void FillTabs(GameObject tabs)
    {
        var settings = tabs.Find("Settings")!;
        var friends = tabs.Find("Friends")!;
        friends.Active = false;
        // One toggle drives both pages: whenever it goes off, the friends page takes the place of
        // the settings.
        tabs.Find<Toggle>("TabSettings")!.Changed += on =>
        {
            settings.Active = on;
            friends.Active = !on;
        };
        foreach (var row in new[] { "Music", "Vibration" })
            settings.Find<Toggle>(row + "/Toggle")!.Changed += on => Say(row + (on ? " on" : " off"));
        var name = settings.Find<InputField>("Name")!;
        name.Finished += text => Say($"Hello, {text}!");
        // Added after the general handler from Awake, so the typed name replaces the word "Save"
        // in the bubble.
        settings.Find<Button>("Save")!.Clicked += () => Say(name.Text);

        var template = Resources.Load<GameObject>("pieces/ListRow")!;
        for (var i = 1; i <= 20; i++)
        {
            var row = GameObject.Instantiate(template, friends.Find("Content"));
            var label = new GameObject("Label", row) { Size = new(400, 50) }.Add<Label>();
            label.Text = $"Guest {i}";
            // The label is declared inside the loop, so each row's handler keeps its own and says,
            // for example, "Guest 7".
            row.Listen().On(PointerKind.Click, _ => Say(label.Text));
        }
    }

    private void FillStage(GameObject stage)
    {
        var figures = stage.GetBelow<Character>();
        foreach (var figure in figures)
        {
            figure.Node.GetOrAdd<HitArea>();
            figure.Node.Listen().On(PointerKind.Click, _ => figure.Mirrored = !figure.Mirrored);
        }
        var template = Resources.Load<GameObject>("pieces/ButtonBlue")!;
        foreach (var clip in Clips)
        {
            var button = GameObject.Instantiate(template, stage.Find("Clips"));
            button.Find<Label>("Label")!.Text = clip;
            button.Get<Button>()!.Clicked += () =>
            {
                // One button drives all figures found at the start, and those without the clip
                // carry on with what they were doing.
                foreach (var figure in figures)
                    if (figure.Has(clip))
                        Play(figure, clip);
            };
        }
    }

    private static void Play(Character figure, string clip)
    {
        // "talk" repeats until another clip is chosen, "wave" runs once and hands over to "idle",
        // and "point" runs once with nothing queued after it.
        figure.Play(clip, loop: clip is not ("wave" or "point"));
        if (clip == "wave")
            figure.Queue("idle");
    }

    private void ShowSpotlight()
    {
        var cover = Node.Find<Spotlight>("Spotlight")!;
        // Without this, each press would add one more hole. The new one is placed by where the
        // Pelican is at that moment.
        cover.Holes.Clear();
        cover.Holes.Add(
            new SpotlightHole(Node.Find("Content/Stage/Pelican")!.CanvasPosition + new Vector2(0, 130), new(300, 320))
        );
        cover.Touch = true;
        cover.Node.Active = true;
    }
}

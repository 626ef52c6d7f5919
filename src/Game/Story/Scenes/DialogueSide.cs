using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.UI;

namespace Game.Story;

/// <summary>One side of a scene: the figure, its mood, and whether it is lit.</summary>
internal sealed class DialogueSide(GameObject root, string letter)
{
    private const string StillFolder = "DialogueCharacterStatic/";
    private const int MouthTrack = 1;
    private const float SpeakerScale = 0.97f;
    private const float ListenerScale = 0.9f;
    private const float TurnSeconds = 0.2f;

    // Figures that are drawn looking to the left, or that need another size or place, because the speech bubble would cover a
    // hand, or the edge would cut a wing.
    private static readonly Dictionary<string, (bool LooksLeft, float Scale, Vector2 At)> Stances = new()
    {
        ["Porter"] = (true, 1, new Vector2(-18, 0)),
        ["Pelican"] = (false, 0.8f, new Vector2(42, 84)),
    };

    // Clips that play once; the others loop.
    private static readonly string[] Gestures = ["wave", "point"];

    private readonly Image still = root.Find<Image>("Image/StaticCharImg")!;
    private Character? figure;
    private Tween? light;
    private string name = "";
    private string mood = "";
    private int slot;

    /// <summary>The colour of the figure that is listening.</summary>
    public static Color Shadow { get; } = Color.Parse("#E0E1E6");

    public GameObject Portrait { get; } = root.Find("Image")!;

    private Animator Motion => root.Get<Animator>()!;

    private GameObject Leaving => Portrait.Find($"Slot{1 - slot}")!;

    public static string FigurePath(string name) => "characters/" + name;

    public static string StillPath(string name) => DialogueController.PathIn(StillFolder, name);

    /// <summary>
    /// The look is a clip of the figure, or a still picture in its place. An unknown one changes nothing. True when the figure
    /// takes the place of another, which has to leave first.
    /// </summary>
    public bool Show(string who, string look, bool speaks)
    {
        var replaces = who != name && who.Length > 0 && name.Length > 0;
        Hush();
        Portrait.Active = who.Length > 0;
        if (who != name)
            Replace(who);
        if (who.Length == 0)
            return false;
        if (look.Length > 0)
            Pose(look);
        if (figure)
            figure.Node.GetOrAdd<CalmFigure>().IsCalm = !speaks;
        var from = still.Color;
        var to = speaks ? Color.White : Shadow;
        light?.Kill();
        light = Tweens.Number(
            0,
            1,
            TurnSeconds,
            share =>
            {
                still.Color = Color.Lerp(from, to, share);
                if (figure)
                    figure.Tint = still.Color;
            },
            root
        );
        Portrait.KillTweens();
        Portrait.ScaleTo(speaks ? SpeakerScale : ListenerScale, TurnSeconds);
        return replaces;
    }

    /// <summary>Puts a figure that is still coming into its place at once.</summary>
    public void Settle()
    {
        if (Motion.IsPlaying)
            Motion.Play(Motion.Current, Leaving.DestroyChildren, from: Motion.Length(Motion.Current));
    }

    /// <summary>Moves the mouth until <see cref="Hush"/>.</summary>
    public void Speak()
    {
        if (!figure)
            return;
        if (mood == "idle")
            figure.Play("talk");
        else
            figure.Play(Speech(mood), track: MouthTrack);
    }

    public void Hush()
    {
        if (!figure)
            return;
        figure.Stop(MouthTrack);
        if (figure.Current() == "talk")
            figure.Play("idle");
    }

    // The clip for speaking in this mood.
    private static string Speech(string mood) =>
        mood switch
        {
            "sad" => "murmur",
            "think" or "stern" or "surprised" => "mutter",
            _ => "speak",
        };

    private void Replace(string who)
    {
        var wasEmpty = name.Length == 0;
        name = who;
        mood = "idle";
        figure = null;
        still.Node.Active = false;
        if (!wasEmpty)
            slot = 1 - slot;
        var place = Portrait.Find($"Slot{slot}")!;
        place.DestroyChildren();
        if (who.Length > 0 && Resources.Has<GameObject>(FigurePath(who)))
        {
            var node = GameObject.Instantiate(Resources.Load<GameObject>(FigurePath(who))!, place);
            var (looksLeft, scale, at) = Stances.GetValueOrDefault(who, (false, 1, Vector2.Zero));
            node.Name = who;
            node.Pivot = new Vector2(0.5f, 0);
            node.Anchored = at;
            node.Scale = new Vector2(scale);
            figure = node.Get<Character>()!;
            figure.Mirrored = looksLeft;
        }
        if (wasEmpty)
            return;
        Motion.Play($"Character_{letter}_replace_{slot}", Leaving.DestroyChildren);
    }

    private void Pose(string look)
    {
        var isClip = figure?.Has(look) == true;
        if (isClip)
        {
            if (look != mood || Gestures.Contains(look))
                figure!.Play(look, loop: !Gestures.Contains(look));
            if (look == "wave")
                figure!.Queue("idle");
            mood = look;
        }
        else if (Resources.Load<Sprite>(StillPath(look)) is { } picture)
        {
            still.Sprite = picture;
            // The right side is mirrored. Mirrored once more, the picture stands as it was drawn.
            still.Node.Scale = root.Scale;
        }
        else
            return;
        still.Node.Active = !isClip;
        figure?.Node.Active = isClip;
    }
}

/*
 * Holds the picture around the words: two background layers, a bar above and below, and a coloured
 * cover for fades. FindStage has to run first, because it finds the nodes and records where the
 * figures and the dialog stand. The longer effects keep their tween in transition and go on
 * through the callback they are given. isStageUp is shared by them all and tells MoveBars where
 * the bars belong, so it is set before that call.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Story;

// Backgrounds, bars, and how a scene begins and ends.
public sealed partial class DialogueController
{
    private const string BackgroundFolder = "Textures/DialoguesMapsBG/";
    private const float BarSeconds = 0.5f;
    private const float Notch = 45;

    private Animator animator = null!;
    private GameObject backgrounds = null!;
    private GameObject upperBar = null!;
    private GameObject lowerBar = null!;
    private Image colour = null!;

    // The animation between two lines; a tap ends it.
    private Tween? transition;
    private bool isStageUp;

    /// <summary>
    /// The order counts: FitProfiledScreen pairs these with its shifts by position.
    /// </summary>
    private GameObject[] FitsNotch => [left.Portrait, right.Portrait, GetItem("Root/Dialog")];

    /// <summary>A name without a folder is looked up in the given one.</summary>
    internal static string PathIn(string folder, string name) => name.AsSpan().ContainsAny('/', '\\') ? name : folder + name;

    internal static string BackgroundPath(string name) => PathIn(BackgroundFolder, name);

    private void FindStage()
    {
        animator = Node.GetOrAdd<Animator>();
        backgrounds = GetItem("Root/Culling_BG/BGGroup");
        upperBar = GetItem("Root/Culling_BG/BG_up");
        lowerBar = GetItem("Root/Culling_BG/BG_Bottom");
        colour = GetItem<Image>("Root/WhiteIn");
        UIPosModel.Record(UIPosModel.PosType.AnchorPos, UIPosModel.Domain.Origin, FitsNotch);
        ShowBackgrounds([]);
    }

    /// <summary>
    /// Counts from the recorded origin, so repeated turns of the screen do not add up. In
    /// LandscapeLeft the left figure and the dialog move by 45 and the right figure stays. With no
    /// shifts Zip yields nothing, and the nodes keep their places.
    /// </summary>
    private void FitProfiledScreen()
    {
        if (!DeviceHelper.IsFullScreenIOS)
            return;
        // The right side is mirrored: for both figures a step inwards is a step to their right.
        float[] shifts = KorvelNativeBridge.GetScreenOrientation() switch
        {
            ScreenOrientation.LandscapeLeft => [Notch, 0, Notch],
            ScreenOrientation.LandscapeRight => [0, Notch, -Notch],
            _ => [],
        };
        foreach (var (node, shift) in FitsNotch.Zip(shifts))
            node.Anchored = UIPosModel.Get(node, UIPosModel.PosType.AnchorPos, UIPosModel.Domain.Origin) + new Vector2(shift, 0);
    }

    /// <summary>
    /// Undoes the zoom that an earlier effect has left, then fills two layers; further names are
    /// ignored. With one name the second layer is switched off.
    /// </summary>
    private void ShowBackgrounds(List<string> names)
    {
        backgrounds.Scale = Vector2.One;
        for (var i = 0; i < 2; i++)
        {
            var layer = GetItem<Image>($"BG{i + 1}", backgrounds);
            var isNamed = i < names.Count;
            // An unknown picture leaves the last one.
            if (isNamed && Resources.Load<Engine.Drawing.Sprite>(BackgroundPath(names[i])) is { } picture)
                layer.Sprite = picture;
            layer.Enabled = isNamed && layer.Sprite is not null;
        }
    }

    /// <summary>
    /// Brings the stage down without animation. isStageUp must be false before MoveBars, or the
    /// bars would be put on the screen instead of beyond its edge.
    /// </summary>
    private void ResetPos()
    {
        StopLine();
        transition?.Kill();
        animator.Play("Dialogues_Init");
        keepsakes.Show([], withCaption: false);
        isStageUp = false;
        skip.Active = false;
        backgrounds.Anchored = Vector2.Zero;
        MoveBars(0);
    }

    private void MoveBars(float seconds)
    {
        Move(upperBar, upperBar.Size.Y);
        Move(lowerBar, -lowerBar.Size.Y);

        void Move(GameObject bar, float away)
        {
            var to = new Vector2(0, isStageUp ? 0 : away);
            // An earlier slide would otherwise go on pulling the bar to its old target.
            bar.KillTweens();
            if (seconds > 0)
                bar.AnchoredTo(to, seconds);
            else
                bar.Anchored = to;
        }
    }

    private void PlayAppearEffect()
    {
        colour.Node.Active = false;
        isStageUp = true;
        skip.Active = true;
        MoveBars(BarSeconds);
    }

    private void PlayDisappearEffect()
    {
        // After a black out the stage is already down, and closing the scene must not play the
        // exit twice.
        if (!isStageUp)
            return;
        isStageUp = false;
        skip.Active = false;
        animator.Play("Dialogues_disappear");
        keepsakes.Show([], withCaption: false);
        MoveBars(BarSeconds);
    }

    /// <summary>
    /// The callback waits as long as the bars and both fades take, so the window is still there
    /// while they run.
    /// </summary>
    private void Disappear(Action then)
    {
        BeginClosing();
        PlayDisappearEffect();
        backgrounds.FadeTo(0, BarSeconds);
        colour.ColorTo(colour.Color.WithAlpha(0), BarSeconds);
        Tweens.Delay(BarSeconds, then, Node);
    }

    private void PlayColorInEffect(Color from, Action then)
    {
        // Comes before the assignment, because it kills whatever transition holds.
        ResetPos();
        transition = Cover(from, to: 0, 1.5f).SetEase(Ease.InSine).OnComplete(then);
    }

    // The camera rises from the ground, the sun comes out, and the whole view opens.
    private void PlayOpeningEffect(Action then)
    {
        ResetPos();
        backgrounds.Anchored = new Vector2(0, -382);
        backgrounds.Scale = new Vector2(2);
        // Lasts 9.5 seconds: 1.5 for the fade, 2 for the rise, 3 of waiting, and 3 for the last
        // move, with which the zoom from 2 to 1 runs together.
        transition = Tweens
            .Sequence(Node)
            .Append(Cover(Color.White, to: 0, 1.5f))
            .Append(backgrounds.AnchoredTo(new Vector2(0, -216), 2))
            .AppendCall(static () =>
            {
                AudioManager.Instance.PlaySound("sfx_room_decor_selectedwall");
                EffectManager.PlayEffect("vfx_Sunshine_001", new Vector2(0, 160), 3);
            })
            .AppendDelay(3)
            .Append(backgrounds.AnchoredTo(Vector2.Zero, 3))
            .Join(backgrounds.ScaleTo(1, 3))
            .OnComplete(then);
    }

    /// <summary>
    /// Takes 3 seconds, the first 0.5 of them for the bars to leave. The cover stays black
    /// afterwards, until the next line's PlayAppearEffect hides it or another effect recolours it.
    /// </summary>
    private void PlayBlackOutEffect(Action then)
    {
        PlayDisappearEffect();
        transition = Tweens
            .Sequence(Node)
            .AppendDelay(BarSeconds)
            .Append(backgrounds.ScaleTo(1.8f, 1))
            .AppendDelay(0.5f)
            .Append(Cover(Color.Black.WithAlpha(0), to: 1, 1))
            .OnComplete(then);
    }

    private Tween Cover(Color from, float to, float seconds)
    {
        colour.Color = from;
        colour.Node.Active = true;
        return colour.ColorTo(from.WithAlpha(to), seconds);
    }
}

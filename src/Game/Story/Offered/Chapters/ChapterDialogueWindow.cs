/*
 * Plays a chapter one step at a time. OnOpenWindow takes the first step, and Show draws it, saves
 * its place in the chapter and arms the way onward, which is a tap or a timer. Both lead to
 * CheckNextChapterDialogue, which shows the following step, or marks the chapter complete and
 * exits when there is none. The field step holds what is on screen and is the starting point for
 * the search for the next one. Exits go through ChapterDialogueCtrl, and OnCloseWindow removes the
 * timers and hands over the last step.
 */
using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Story;

/// <summary>
/// Plays a chapter of the card table from the step it is given: actors on three places, a caption, name plates.
/// </summary>
[WindowPath(ChapterDialogueCtrl.WindowPath)]
public sealed class ChapterDialogueWindow : UIWindow
{
    private const float ActorScale = 0.31f;
    private const float TapLock = 0.5f;
    private const float DisappearSeconds = 0.32f;

    /// <summary>
    /// These texts are at once the values in the table's lists and the node names under
    /// Root/DescPanel. The two sides also form the names of the plates and of the animation states,
    /// so a renamed place must change in all of them.
    /// </summary>
    private static readonly string[] Points = ["Left", "Center", "Right"];

    /// <summary>
    /// Null until a step was read in OnOpenWindow; afterwards it is the step last shown, also while
    /// the window fades out.
    /// </summary>
    private TableChapterConfig? step;

    // Whether a tap leads to the next step.
    private bool isClickJump;

    // Whether the last tap was so short ago that another one is ignored.
    private bool isClickBg;

    private static ChapterDialogueModle Model => ChapterDialogueModle.Instance;

    private static TimeTaskManager Timers => TimeTaskManager.Instance;

    /// <summary>Puts an actor on one of the three places; another name leaves it where it is.</summary>
    public void SetParentByPointName(GameObject child, string pointName)
    {
        if (PointOf(pointName) is not { } point)
            return;
        child.SetParent(point);
        child.Position = Vector2.Zero;
        child.Rotation = 0;
    }

    protected internal override bool IsSpent => true;

    public override bool OnBackKey()
    {
        ClickOnSkip();
        return true;
    }

    /// <summary>Fades the window out and closes it.</summary>
    internal void Disappear()
    {
        // A second call during the fade would restart the animation and add another closing task.
        if (IsClosing)
            return;
        BeginClosing();
        // Without this, a timed step could run out while the window fades.
        Timers.removeTask(ChapterJumpTimer);
        Node.GetOrAdd<Animator>().Play("disappear");
        Timers.addTask(DisappearSeconds, repeat: false, () => CloseWindowWithinUIMgr());
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        GetItem("Root/BgImg").Listen().On(PointerKind.Click, _ => ClickOnBG()).Lifts = false;
        BindClick("Root/skipBtn", ClickOnSkip, "Solitaire_Click02");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Without a step in the arguments, step stays null: ClickOnSkip then closes the window
        // directly, and OnCloseWindow has nothing to hand over.
        if (!Read(objs, out TableChapterConfig first))
            return;
        Model.SetStorageChapterDialogueEnter(first.chapterID, true);
        Show(first);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Timers.removeTask(ChapterJumpTimer);
        Timers.removeTask(ClickBgTimer);
        if (step is { } last)
            ChapterDialogueCtrl.Instance.End(last);
    }

    /// <summary>
    /// Names outside the three places give null, which callers take as "skip this one", so a wrong
    /// name in the table does not stop the step.
    /// </summary>
    private GameObject? PointOf(string name) => Points.Contains(name) ? GetItem("Root/DescPanel/" + name) : null;

    private GameObject PlateOf(string side) => GetItem($"Root/DescPanel/{side}NamePanel");

    /// <summary>
    /// The order counts: places are cleared before actors are set, and the shading comes after that
    /// so that it reaches actors made in this very step.
    /// </summary>
    private void Show(TableChapterConfig next)
    {
        // The second of two quick taps was for the line before.
        Pointer.Guard();
        step = next;
        Model.SetStorageChapterDialogueCurSort(next.chapterID, next.excuteSort);
        // Only the alpha changes, so the node that carries the click listener stays active behind
        // a step without a background.
        GetItem<Image>("Root/BgImg").Alpha = next.backGround.Length > 0 ? 1 : 0;
        SetJumpState(next);
        next.clearPoint.ForEach(point => PointOf(point)?.DestroyChildren());
        SetActorState(next);
        if (next.audio.Length > 0)
            AudioManager.Instance.PlaySound(next.audio);
        // Actors stay from step to step, so the tint is set both ways. If artGrays names an actor
        // in one step and is empty in the next, the actor turns to Shadow and then back to white.
        foreach (var actor in Points.SelectMany(point => PointOf(point)!.Children))
        foreach (var figure in actor.GetBelow<Character>())
        {
            var listens = next.artGrays.Contains(actor.Name);
            figure.Tint = listens ? DialogueSide.Shadow : Color.White;
            figure.Node.GetOrAdd<CalmFigure>().IsCalm = listens;
        }
        next.playOutAnimation.ForEach(point => Move(point, "Out"));
        GetItem<Label>("Root/DescPanel/BgImg/DescContentText").Key = next.desContent;
        foreach (var (plate, name) in new[] { (PlateOf("Left"), next.LName), (PlateOf("Right"), next.RName) })
        {
            plate.Active = name.Length > 0;
            GetItem<Label>("nameText", plate).Key = name;
        }
    }

    private void SetJumpState(TableChapterConfig next)
    {
        // A value other than 1 or 2 leaves the previous step's way of going on as it was.
        if (!Enum.IsDefined((ChapterJumpType)next.jumpType))
            return;
        // At most one jump is pending. With jumpType 2 and jumpParam 3 the step stays three
        // seconds and taps do not advance it; with jumpType 1 no timer is set.
        Timers.removeTask(ChapterJumpTimer);
        isClickJump = next.jumpType == (int)ChapterJumpType.Click;
        GetItem("Root/DescPanel/BgImg/More").Active = isClickJump;
        if (!isClickJump)
            Timers.addTask(next.jumpParam, repeat: false, ChapterJumpTimer);
    }

    private void SetActorState(TableChapterConfig next)
    {
        // A missing list means that the step leaves the actors as they are.
        if (
            next.artRes is not { } actors
            || next.artStates is not { } states
            || next.pointNames is not { } points
            || next.pointOffset is not { } offsets
            || next.isTurn is not { } turns
        )
            return;
        // The lists are read with one shared index. With two actors and one state, states[1] would
        // be out of range, so unequal lists change no actor at all.
        if (new[] { states, points, offsets, turns }.Any(list => list.Count != actors.Count))
            Log.Warning($"The lists of the chapter step {next.id} differ in length");
        else
            for (var i = 0; i < actors.Count; i++)
                InstantActor(actors[i], states[i], points[i], offsets[i], turns[i]);
    }

    private void InstantActor(string name, string state, string pointName, string offset, string turn)
    {
        if (PointOf(pointName) is not { } point)
            return;
        // The search covers this place alone. An actor already here is kept with its scale and
        // gets no second entrance; one that stands at another place is made anew here.
        if (point.TryFind(name) is not { } actor)
        {
            if (ChapterDialogueCtrl.Instance.GetChapterActorPrefabByResName(name) is not { } made)
                return;
            actor = made;
            SetParentByPointName(actor, pointName);
            actor.Scale = new Vector2(ActorScale);
            Move(pointName, "In");
        }
        // "20_-10" gives x = 20 and y = -10. A text without exactly two numeric parts leaves the
        // position alone, and the invariant culture keeps "0.5" readable on every device.
        if (
            offset.Split('_') is [var across, var up]
            && float.TryParse(across, CultureInfo.InvariantCulture, out var x)
            && float.TryParse(up, CultureInfo.InvariantCulture, out var y)
        )
            actor.Position = new Vector2(x, y);
        foreach (var figure in actor.GetBelow<Character>())
        {
            if (turn == "1")
                figure.Mirrored = true;
            figure.Play(state);
        }
    }

    // The actors at the sides move together with their name plates.
    private void Move(string side, string way)
    {
        // The centre has no plate and no such animation. For "Left" and "In" the states are
        // "leftIn_character" and "leftIn_name".
        if (side is not ("Left" or "Right"))
            return;
        var state = side.ToLowerInvariant() + way;
        PointOf(side)!.GetOrAdd<Animator>().Play(state + "_character");
        PlateOf(side).GetOrAdd<Animator>().Play(state + "_name");
    }

    private void ClickOnBG()
    {
        AudioManager.Instance.PlaySound("Solitair_ChapterClick");
        // The sound comes before this check, so ignored taps are heard too.
        if (!isClickJump || isClickBg)
            return;
        // After a tap that counts, one 0.3 seconds later is ignored and one 0.6 seconds later
        // counts again.
        isClickBg = true;
        Timers.addTask(TapLock, repeat: false, ClickBgTimer);
        CheckNextChapterDialogue();
    }

    private void ClickOnSkip()
    {
        if (step is null)
            Close();
        else
            ChapterDialogueCtrl.Instance.ExitChapterDialogue(step);
    }

    private void ClickBgTimer() => isClickBg = false;

    private void ChapterJumpTimer() => CheckNextChapterDialogue();

    private void CheckNextChapterDialogue()
    {
        // A timer or tap can still arrive while the window is closing, and must not draw another
        // step then.
        if (IsClosing || step is null)
            return;
        if (Model.GetNextTableChapterConfig(step.chapterID, step.excuteSort) is { } next)
        {
            Show(next);
            return;
        }
        // This window sets the complete mark here alone; ClickOnSkip exits without setting it.
        Model.SetStorageChapterDialogueComplete(step.chapterID, true);
        ChapterDialogueCtrl.Instance.ExitChapterDialogue(step);
    }
}

/*
 * Steps through the rows of a scene and shows each with its figures, background, sound and words.
 * OnOpenWindow reads the arguments and calls ShowNext, which picks the row and hands it to Show;
 * Show chooses the effect or clip, and its Enter starts the routine that types the words. A tap
 * comes to ClickOnBG, which finishes what is still running before it moves on. When the rows run
 * out, or on a skip, OnDialogueEnd takes over. The fields row, nextIndex, entry and transition
 * tell how far the scene has come.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Story;

/// <summary>
/// Plays one scene, a line for each tap. Its arguments: the scene's id, its rows, what is to follow, whether it closes by itself,
/// and the index of the first line.
/// </summary>
[WindowPath(UINameConst.DialogueUI)]
public sealed partial class DialogueController : UIWindow
{
    private const float RevealSeconds = 1;

    // The first scenes, whose taps are reported to the statistics.
    private static readonly Dictionary<int, string> TapEvents = new()
    {
        [1] = "GameEventFteGuide1",
        [2] = "GameEventFteGuide5",
        [3] = "GameEventFteGuide32",
    };

    private DialogueSide left = null!;
    private DialogueSide right = null!;
    private KeepsakeShow keepsakes = null!;
    private Label text = null!;
    private GameObject more = null!;
    private GameObject skip = null!;
    private List<Dialogue> rows = [];
    /// <summary>
    /// Null before the first line and again after a black out; Show then brings the whole stage in,
    /// as for a first line.
    /// </summary>
    private Dialogue? row;
    /// <summary>
    /// The routine that types the current line. Null once StopLine has run, which lets the next tap
    /// go on.
    /// </summary>
    private Routine? entry;
    private Tween? reveal;
    private DialoguePos speaking;
    private int chapterId;
    /// <summary>
    /// One past the line on screen, because ShowNext counts on before it calls Show.
    /// </summary>
    private int nextIndex;

    /// <summary>Raised when the line with this index is shown.</summary>
    public event Action<int>? LineShown;

    /// <summary>A text in the player's language, with her name in it if she has one.</summary>
    public static string Spoken(string key)
    {
        var name = StorageManager.Instance.GetStorage<StorageHotel>().GameProfileData.NickName;
        return QZ7Utils.ReplacePlayerName(
            Label.Translate(key),
            string.IsNullOrWhiteSpace(name) ? Label.Translate("UI_story_nameless") : Label.Escape(name)
        );
    }

    protected internal override bool IsSpent => true;

    /// <summary>
    /// Back goes through the skip button, so that it ends the scene in the same way as a tap there.
    /// During closing it does nothing, but still returns true.
    /// </summary>
    public override bool OnBackKey()
    {
        if (!isInClose)
            skip.Get<Button>()!.Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        left = new DialogueSide(GetItem("Root/Character/Left"), "L");
        right = new DialogueSide(GetItem("Root/Character/Right"), "R");
        keepsakes = GetItem<KeepsakeShow>("Root/Keepsakes");
        text = GetItem<Label>("Root/Dialog/DialogContent_Label");
        more = GetItem("Root/Dialog/More");
        skip = BindClick("Root/SkipButton", ClickOnSkip).Node;
        GetItem("Root/Culling_BG").Listen().On(PointerKind.Click, _ => ClickOnBG()).Lifts = false;
        // Last, because it records the places of the portraits, which belong to left and right.
        FindStage();
    }

    protected override void AddEventListener() => AddEvent(EventEnum.SCREEN_ORIENTATION_CHANGED, _ => FitProfiledScreen());

    protected override void OnOpenWindow(object[] objs)
    {
        ResetPos();
        FitProfiledScreen();
        if (!Read(objs, out int id, out List<Dialogue> lines))
            return;
        onDialogueEnd += Optional<Action>(objs, 2);
        chapterId = id;
        rows = lines;
        autoClose = Optional<bool>(objs, 3);
        var first = Optional<int>(objs, 4);
        // A start outside the rows falls back to the beginning: with 5 rows, 4 is kept, while 5 or
        // -1 gives 0.
        nextIndex = first > 0 && first < rows.Count ? first : 0;
        // Taken from the first row even if the scene starts at a later one. Without rows there is
        // no music, and ShowNext ends the scene at once.
        var music = rows.FirstOrDefault()?.Bgm;
        if (!string.IsNullOrEmpty(music))
            AudioManager.Instance.PlayMusic(music, loop: true);
        ShowNext();
    }

    /// <summary>
    /// Each tap does one thing, in this order: it completes a running transition, or shows the rest
    /// of the line, or goes on to the next. A closing scene ignores it.
    /// </summary>
    private void ClickOnBG()
    {
        if (isInClose)
            return;
        AudioManager.Instance.PlaySound("Solitair_ChapterClick");
        OnDialogueBi();
        if (transition is { IsActive: true })
            transition.Complete();
        else if (entry is { IsDone: false })
            ShowWholeLine();
        else
            ShowNext();
    }

    private void ClickOnSkip()
    {
        if (isInClose)
            return;
        OnDialogueBi();
        OnDialogueEnd();
    }

    private void OnDialogueBi()
    {
        if (row is not null && TapEvents.TryGetValue(chapterId, out var name))
            SolitaireBIManager.Instance.SendGameEvent(name);
    }

    private void ShowNext()
    {
        more.Active = false;
        if (row is { EffectType: (int)DialogueEffect.BlackOut })
        {
            // This method is also the callback of the effect. If row stayed, the callback would
            // find the same BlackOut again and never reach the next line.
            row = null;
            PlayBlackOutEffect(ShowNext);
        }
        else if (nextIndex < rows.Count)
        {
            var line = rows[nextIndex];
            nextIndex++;
            Show(line);
        }
        else
        {
            OnDialogueEnd();
        }
    }

    private void Show(Dialogue line)
    {
        // This and the side before must be read ahead of the assignments below, which overwrite
        // them.
        var isFirst = row is null;
        var before = speaking;
        row = line;
        speaking = line.SpeakerPosition == 0 ? DialoguePos.Left : DialoguePos.Right;
        var isNewSpeaker = speaking != before;
        EventDispatcher.Queue(EventEnum.OnDialogueContext, line.ChapterId, line.DialogueId);
        LineShown?.Invoke(nextIndex - 1);
        ShowBackgrounds(line.Background);
        text.Text = "";
        foreach (var side in Enum.GetValues<DialoguePos>())
            GetItem($"Root/Dialog/Dialog_{side}").Active = side == speaking;
        GetItem<Label>($"Root/Dialog/Dialog_{speaking}/Name_BG/Name_Label").Text = Spoken(line.ModleName);
        var isLeftNew = left.Show(line.ModleLeft, line.LeftAnima, speaks: speaking == DialoguePos.Left);
        var isRightNew = right.Show(line.ModleRight, line.RightAnima, speaks: speaking == DialoguePos.Right);
        // Name and words wait until the one who spoke there has left.
        var isNewFace = speaking == DialoguePos.Left ? isLeftNew : isRightNew;
        // The three effects stand before the test for a first line, so that a first line can have
        // one too. BlackOut is not among them: such a line enters like a plain one, and ShowNext
        // plays the effect when it is left.
        switch ((DialogueEffect)line.EffectType)
        {
            case DialogueEffect.WhiteIn:
                PlayColorInEffect(Color.White, Appear);
                break;
            case DialogueEffect.BlackIn:
                PlayColorInEffect(Color.Black, Appear);
                break;
            case DialogueEffect.Opening:
                PlayOpeningEffect(Appear);
                break;
            case var _ when isFirst:
                Appear();
                break;
            default:
                // If the left side spoke last and the right one answers with the same figures,
                // this is "appear". If the left figure also changes, the clip is the same, but the
                // words wait for the length of "Dialogues_Right_replace".
                var clip =
                    isNewFace ? "replace"
                    : isNewSpeaker ? "appear"
                    : "normal";
                // The words also wait while another one comes to listen.
                var comes = isLeftNew || isRightNew ? "replace" : clip;
                Enter($"Dialogues_{speaking}_{clip}", comes == "normal" ? 0 : animator.Length($"Dialogues_{speaking}_{comes}"));
                break;
        }

        void Appear()
        {
            PlayAppearEffect();
            // These bring in the figures too; "Dialogues_Left_appear" only moves the name.
            var clip = speaking == DialoguePos.Left ? "Dialogues_L_appear" : "Dialogues_R_appear";
            Enter(clip, animator.Length(clip));
        }

        void Enter(string clip, float wordsAfter)
        {
            animator.Play(clip);
            // The caption comes with the last line only, because it would give the joke away.
            keepsakes.Show(line.Keepsakes, withCaption: nextIndex == rows.Count);
            if (line.Audio.Length > 0)
                AudioManager.Instance.PlaySound(line.Audio);
            // Two routines at once would both write into the same label.
            entry?.Stop();
            entry = StartRoutine(TextAppear(Spoken(line.DialogueText), wordsAfter));
        }
    }

    /// <summary>
    /// Stopping the routine skips whatever is left of it. That is why StopLine ends the reveal and
    /// the mouths itself, and ShowWholeLine switches on the sign for more.
    /// </summary>
    private IEnumerator TextAppear(string content, float after)
    {
        if (after > 0)
            yield return Wait.Seconds(after);
        var speaker = speaking == DialoguePos.Left ? left : right;
        speaker.Speak();
        reveal = CommonUtils.DOText(text, content, RevealSeconds);
        yield return reveal;
        speaker.Hush();
        more.Active = true;
    }

    private void ShowWholeLine()
    {
        // The next tap leaves it: not before she can have read it.
        Pointer.Guard();
        // Must come before the text is set, or the reveal would go on writing over it.
        StopLine();
        animator.Play(animator.Current, from: animator.Length(animator.Current));
        left.Settle();
        right.Settle();
        text.Text = Spoken(row!.DialogueText);
        more.Active = true;
    }

    /// <summary>
    /// Also called by ResetPos before any line has been shown, so entry and reveal may be null
    /// here; left and right may not.
    /// </summary>
    private void StopLine()
    {
        entry?.Stop();
        reveal?.Kill();
        entry = null;
        left.Hush();
        right.Hush();
    }
}

using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Cards.Level;

// A streak builds: the pile counts and glows, trails grow, and the praise beside it gets bolder.
public sealed partial class CardPassWindows
{
    private Image streakCall = null!;
    private GameObject streakCount = null!, streakGlow = null!;
    private StreakStage? stageShown;
    private int streakShown;

    private int Streak => level.Counters.OnceCombineTotalCount;

    private void OpenStreak()
    {
        (streakCall, streakCount, streakGlow) = (GetItem<Image>("Table/Praise/Call"), GetItem("ContentPanel/Streak/Count"), GetItem("Table/Hand/StreakGlow"));
        (streakShown, stageShown) = (0, null);
        streakCall.Node.Active = streakCount.Active = streakGlow.Active = false;
    }

    /// <summary>The card that was played comes with the trail of its streak, and lands with its sparks.</summary>
    private void ShowStreakCard(CardView view)
    {
        var (streak, stage) = (Streak, StreakStage.Of(Streak));
        view.CueFlight = LevelFeel.Play with { Trail = stage.Trail, TrailLength = Math.Min(0.4f + 0.1f * streak, 1.6f) };
        After(cue + LevelFeel.Lands, () =>
        {
            if (stage.Call.Length > 0) Burst("Landing", solitairePoint.CanvasPosition, lasts: 0.6f)?.Find<Particles>("Bits")!.Emit(Math.Min(streak, 12));
            ShowStreak(Math.Min(streak, Streak));
        });
    }

    private void ShowStreak(int streak)
    {
        if (streak == streakShown) return;
        var (stage, grew) = (StreakStage.Of(streak), streak > streakShown);
        streakShown = streak;
        if (streak > 1) streakCount.Find<Label>("Text")!.Text = $"x{streak}";
        Spring(streakCount, streak > 1 ? 1 : 0, 1.5f);
        Spring(streakGlow, stage.Glow, 1.12f);
        if (stage != stageShown && grew && stage.Sound.Length > 0) Play(stage.Sound);
        if (stage.Call.Length > 0) CallOut(stage, stage.Call, stage == stageShown ? 1.07f : 0.3f);
        else Spring(streakCall.Node, 0, 1);
        stageShown = stage;
    }

    private void CallOut(StreakStage stage, string text, float from)
    {
        var label = streakCall.Node.Find<Label>("Text")!;
        streakCall.Show(stage.Banner);
        (label.Key, label.Style) = (text, stage.Style);
        Spring(streakCall.Node, stage.Size, from);
    }

    /// <summary>Praise for something else takes the streak's place until its next card.</summary>
    private void Cheer(string text, float after) => After(after, () =>
    {
        if (streakShown > 0) CallOut(StreakStage.Gold, text, 0.3f);
    });

    /// <summary>Springs to a size from a multiple of it; what shrinks to nothing is switched off.</summary>
    private static void Spring(GameObject node, float to, float from)
    {
        if (to == 0 && !node.Active) return;
        node.KillTweens();
        if (to == 0)
        {
            node.ScaleTo(0, 0.2f).SetEase(Ease.InQuad).OnComplete(() => node.Active = false);
            return;
        }
        (node.Active, node.Scale) = (true, new Vector2(to * from));
        node.ScaleTo(to, 0.3f).SetEase(Ease.OutBack);
    }
}

using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Cards.Level;

// A streak builds: the pile counts and glows, trails grow, and the praise beside it gets bolder.
public sealed partial class CardPassWindows
{
    private Image streakCall = null!;
    private GameObject streakCount = null!;
    private GameObject streakGlow = null!;
    private StreakStage? stageShown;
    private int streakShown;

    private int Streak => level.Counters.OnceCombineTotalCount;

    private void OpenStreak()
    {
        (streakCall, streakCount, streakGlow) = (
            GetItem<Image>("Table/Praise/Call"),
            GetItem("ContentPanel/Streak/Count"),
            GetItem("Table/Hand/StreakGlow")
        );
        (streakShown, stageShown) = (0, null);
        streakCall.Node.Active = streakCount.Active = streakGlow.Active = false;
    }

    /// <summary>The card that was played comes with the trail of its streak, and lands with its sparks.</summary>
    private void ShowStreakCard(CardNormal view)
    {
        var (streak, stage) = (Streak, StreakStage.Of(Streak));
        view.CueFlight = LevelFeel.Play with { Trail = stage.Trail, TrailLength = Math.Min(0.6f + 0.12f * streak, 1.9f) };
        After(cue + LevelFeel.Lands, () =>
        {
            if (stage.Call.Length > 0)
                GetItem<Particles>("Table/Hand/Sparks").Emit(Math.Min(streak + 1, 14));
            ShowStreak(Math.Min(streak, Streak));
        });
    }

    private void ShowStreak(int streak)
    {
        if (streak == streakShown)
            return;
        var (stage, grew) = (StreakStage.Of(streak), streak > streakShown);
        streakShown = streak;
        if (streak > 1)
            streakCount.Find<Label>("Text")!.Text = $"x{streak}";
        Spring(streakCount, streak > 1 ? 1 : 0, 1.5f);
        if (stage == stageShown)
            return;
        stageShown = stage;
        Spring(streakGlow, stage.Glow, 0.7f);
        if (stage.Call.Length == 0)
            Spring(streakCall.Node, 0, 1);
        else
            CallOut(stage, stage.Call);
        if (grew && stage.Sound.Length > 0)
            Play(stage.Sound);
    }

    private void CallOut(StreakStage stage, string text)
    {
        var label = streakCall.Node.Find<Label>("Text")!;
        streakCall.Show(stage.Banner);
        (label.Key, label.Style) = (text, stage.Style);
        Spring(streakCall.Node, stage.Size, 0.3f);
    }

    /// <summary>Praise for something else takes the streak's place until its next card.</summary>
    private void Cheer(string text, float after) => After(after, () =>
        {
            if (streakShown == 0)
                return;
            CallOut(StreakStage.Gold, text);
            stageShown = null;
        });

    /// <summary>Springs to a size from a multiple of it; what shrinks to nothing is switched off.</summary>
    private static void Spring(GameObject node, float to, float from)
    {
        if (to == 0 && !node.Active)
            return;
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

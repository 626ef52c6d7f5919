using Engine;
using Engine.UI;

namespace Game.Cards.Level;

/// <summary>The look of a streak: the pile counts and glows, trails grow, and the word of praise beside it gets bolder.</summary>
internal sealed class StreakShow(GameObject window, LevelEffects effects)
{
    private readonly Image call = window.Find<Image>("Table/Praise/Call")!;
    private readonly GameObject count = window.Find("ContentPanel/Streak/Count")!;
    private readonly GameObject glow = window.Find("Table/Hand/Streak/Glow")!;
    private readonly Particles sparks = window.Find<Particles>("Table/Hand/Sparks")!;
    private StreakStage? stage;
    private int shown;

    /// <summary>Removes what is left of the last level.</summary>
    public void Open()
    {
        shown = 0;
        stage = null;
        call.Node.Active = false;
        count.Active = false;
        glow.Active = false;
    }

    /// <summary>Adds the trail of the streak to a card's flight to the pile, and loads the pictures for the next card.</summary>
    public static CardFlight Fly(int streak, CardFlight how)
    {
        StreakStage.Of(streak + 1).Preload();
        return how with { Trail = StreakStage.Of(streak).Trail, TrailLength = Math.Min(0.6f + 0.12f * streak, 1.9f) };
    }

    /// <summary>A card lands with sparks, and the pile counts it, unless the streak has ended meanwhile.</summary>
    public void Land(int streak, int now)
    {
        if (StreakStage.Of(streak).Call.Length > 0)
            sparks.Emit(Math.Min(streak + 1, 14));
        // After an undo it may show a longer one already.
        var reached = Math.Min(streak, now);
        if (reached > shown)
            Show(reached, isHeard: true);
    }

    /// <summary>Shows a shorter streak at once, after a turned card or an undo.</summary>
    public void Shorten(int streak)
    {
        if (streak < shown)
            Show(streak);
    }

    /// <summary>Shows a streak. Only one that a card has made longer is heard, and none that an undo brings back.</summary>
    public void Show(int streak, bool isHeard = false)
    {
        if (streak == shown)
            return;
        var next = StreakStage.Of(streak);
        var isReached = streak > shown && next != StreakStage.Of(shown);
        shown = streak;
        if (streak > 1)
            count.Find<Label>("Text")!.Text = $"x{streak}";
        LevelEffects.Spring(count, streak > 1 ? 1 : 0, 1.5f);
        if (next == stage)
            return;
        stage = next;
        LevelEffects.Spring(glow, next.Glow, 0.7f);
        if (next.Call.Length == 0)
            LevelEffects.Spring(call.Node, 0, 1);
        else
            CallOut(next, next.Call);
        if (isHeard && isReached && next.Sound.Length > 0)
            effects.Play(next.Sound);
    }

    /// <summary>Hides the praise until the next card is played.</summary>
    public void Hush()
    {
        if (stage is null)
            return;
        stage = null;
        LevelEffects.Spring(call.Node, 0, 1);
    }

    /// <summary>Shows other praise in place of the streak's, until the next card is played.</summary>
    public void Cheer(string text, float after) => effects.Adorn(after, () =>
        {
            if (shown == 0)
                return;
            CallOut(StreakStage.Gold, text);
            stage = null;
        });

    private void CallOut(StreakStage how, string text)
    {
        var label = call.Node.Find<Label>("Text")!;
        call.Show(how.Banner);
        label.Key = text;
        label.Style = how.Style;
        LevelEffects.Spring(call.Node, how.Size, 0.3f);
    }
}

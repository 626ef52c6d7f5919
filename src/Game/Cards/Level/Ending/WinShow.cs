using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;

namespace Game.Cards.Level;

/// <summary>
/// The animation of a win before its result: the pile leaps off the table, and cards left over pay coins. It puts the parts of the
/// window away that leave when a level is over, and back when the next one begins.
/// </summary>
internal sealed class WinShow(GameObject window, CardTable table, LevelEffects effects)
{
    // These leave when the level is over, the others when the result comes.
    private static readonly string[] Tools =
    [
        "BtnList",
        "ContentPanel/RewardSlider",
        "ContentPanel/Streak",
        "Table/BalloonPanel",
        "BubblePanel",
        "LongFrontPanel",
        "Table/FlyBubblePanel",
        "Table/Praise",
        "Table/Hand/Streak",
        "Table/OutOfCards",
    ];
    private static readonly string[] Stage = ["Table", "SafeArea", "WinLight", "Cleared"];

    private readonly GameObject light = window.Find("WinLight")!;
    private readonly GameObject cleared = window.Find("Cleared")!;

    /// <summary>A level begins: everything is there again.</summary>
    public void Open()
    {
        foreach (var part in Tools.Concat(Stage))
        {
            var group = window.Find(part)!.GetOrAdd<Group>();
            group.Alpha = 1;
            group.Interactable = true;
        }
        light.Active = false;
        cleared.Active = false;
    }

    public void PutToolsAway(float seconds) => PutAway(Tools, seconds);

    public void PutStageAway() => PutAway(Stage, 0.05f);

    /// <summary>
    /// Lets the pile leap, this many seconds from now, when the last card has landed. Returns when it has left.
    /// </summary>
    public float Clear(IReadOnlyList<Card> pile, float after)
    {
        foreach (var image in cleared.GetBelow<Image>().Append(light.Get<Image>()!))
            image.Preload();
        effects.After(after, () =>
        {
            light.Active = true;
            cleared.Active = true;
            PutToolsAway(0.3f);
        });
        var count = Math.Min(pile.Count, LevelFeel.CascadeMost);
        foreach (var turn in Enumerable.Range(0, count))
            effects.After(after + LevelFeel.CascadeFor * turn / count, () => Leap(pile, turn, count));
        return after + LevelFeel.CascadeFor + LevelFeel.Leap.Seconds * 0.75f;
    }

    /// <summary>A card left over rises a little and is gone.</summary>
    public void PayFor(Card card, float after)
    {
        var view = table.ViewOf(card);
        effects.Play("Solitair_UpFlyCoin", after);
        effects.After(after, () =>
        {
            view.Node.Active = true;
            table.Send(view, new CardPose(view.Pose.At + new Vector2(0, 20)), LevelFeel.Bonus, 0);
        });
        effects.After(after + LevelFeel.Bonus.Seconds, () => view.Node.Active = false);
    }

    private void PutAway(string[] parts, float seconds)
    {
        // The table still hears taps when it has faded away: they hurry the result.
        foreach (var part in parts)
        {
            var node = window.Find(part)!;
            node.FadeTo(0, seconds).OnComplete(() => node.Get<Group>()!.Interactable = part == "Table");
        }
    }

    /// <summary>The pile is a fountain with two jets that swing outwards and back.</summary>
    private void Leap(IReadOnlyList<Card> pile, int turn, int count)
    {
        var share = (float)turn / count;
        var view = table.ViewOf(pile[^(turn + 1)]);
        view.Node.Active = true;
        // Of the cards below only the one that leaps next is shown; with the last leap the rest of the pile is gone.
        var rest = pile.Count - turn - 1;
        var next = turn < count - 1 ? rest - 1 : -1;
        for (var below = 0; below < rest; below++)
            table.ViewOf(pile[below]).Node.Active = below == next;
        var side = turn % 2 == 0 ? 1 : -1;
        var swing = MathF.Sin(share * MathF.PI);
        var room = Screen.Canvas / table.HandScale;
        var to = new Vector2(side * room.X * (0.42f + 0.26f * swing), -230);
        table.Send(view, new CardPose(to, -side * 170, 0.9f), LevelFeel.Leap with { Lift = room.Y * (0.9f - 0.14f * swing) }, 0);
    }
}

using Game.Cards.Rules;

namespace Levels;

/// <summary>
/// What each fifty levels are about: one kind of card leads in half of them and lies open in the finale, and one rests. The hard ones
/// differ: no kind is in more than a third of them.
/// </summary>
/// <param name="Leads">The kind that leads.</param>
/// <param name="Rests">The kind that stays away.</param>
/// <param name="New">What a player meets there for the first time.</param>
public sealed record Fifty(CardType Leads, CardType Rests, string New)
{
    /// <summary>From level 1 on.</summary>
    public static readonly IReadOnlyList<Fifty> All =
    [
        new(CardType.Ice, CardType.RopeCard, "ice, cards that count up or down, keys, bombs, big cards"),
        new(CardType.UpCard, CardType.Ice, "ropes, colours, fences, lightning, shovels; up to six open cards that count up"),
        new(CardType.LightningCard, CardType.UpCard, "thunderstorms: up to four flashes at once, each slower"),
        new(CardType.BigCard, CardType.LightningCard, "giants: tables of big cards, which fit twice"),
        new(CardType.KeyCard, CardType.BigCard, "vaults: open locks on what they guard, and keys on different ways"),
        new(CardType.RopeCard, CardType.KeyCard, "rope bridges: up to four pairs of open cards hang together"),
        new(CardType.CardColor, CardType.RopeCard, "suits: cards that ask for hearts, spades or diamonds, whatever the value"),
        new(CardType.BombCard, CardType.CardColor, "minefields: up to five slow bombs, to be taken in the right order"),
        new(CardType.ShovelCard, CardType.BombCard, "diggings: veins of ice, which a patient shovel digs up three at a time"),
        new(CardType.AddGold, CardType.ShovelCard, "gold: whole rows of coin cards for the ball"),
    ];

    /// <summary>A line on each fifty, and what does not follow this plan.</summary>
    public static (List<string> Lines, List<string> Faults) Of(IEnumerable<LevelDesign> levels)
    {
        var lines = new List<string>();
        var faults = new List<string>();
        foreach (
            var fifty in levels.Where(static level => !level.IsBranch).GroupBy(static level => (level.Number - 1) / Curve.Fifty)
        )
        {
            var plan = All[fifty.Key];
            var road = fifty.ToList();
            var name = $"Levels {road[0].Number} to {road[^1].Number}";
            var leading = road.Count(level => Has(level, plan.Leads));
            lines.Add($"{name}: {Word(plan.Leads)} in {leading}, no {Word(plan.Rests)}. New: {plan.New}.");
            if (leading * 2 < road.Count)
                faults.Add($"{name}: {Word(plan.Leads)} should lead, and is in only {leading}.");
            if (road.Find(level => Has(level, plan.Rests)) is { } restless)
                faults.Add($"{restless.Place}, level {restless.Number}: {Word(plan.Rests)} rests from {name}.");
            if (!road[^1].IsFinale || !IsOpen(road[^1], plan.Leads))
                faults.Add(
                    $"{road[^1].Place}, level {road[^1].Number}: a finale should stand here, with open {Word(plan.Leads)}."
                );
            var hard = road.FindAll(static level => level.IsHard);
            foreach (var kind in hard.SelectMany(static level => level.Kinds.Select(static order => order.Type)).Distinct())
                if (hard.Count(level => Has(level, kind)) is var many && many * 3 > hard.Count)
                    faults.Add($"{name}: {Word(kind)} is in {many} of {hard.Count} hard ones.");
        }
        return (lines, faults);
    }

    private static bool Has(LevelDesign level, CardType kind) => level.Kinds.Exists(order => order.Type == kind);

    private static bool IsOpen(LevelDesign level, CardType kind) =>
        LayoutMaker
            .Make(level, new LevelHand(Tuner.LeastStock))
            .CardDataList.Exists(card => card.CardType == kind && card.InitState == CardState.ReturnNormal);

    private static string Word(CardType kind) => CardKind.Of(kind).Word!;
}

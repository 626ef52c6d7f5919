/*
 * Collects the monkey's options from the command line. AddTo hands the parser callbacks that write
 * straight into the fields, so the fields are complete only after parsing. Monkey and Kills then
 * read them during the run.
 */
using Engine.Platform;

namespace Play;

/// <summary>The monkey's part of the command line.</summary>
internal sealed class MonkeySettings
{
    /// <summary>
    /// -1 means that the option was not given. 0 is a valid request: no random actions, but the run
    /// still starts, goes home and is judged.
    /// </summary>
    public int Actions = -1;
    public int Kills;
    public int RealKills;
    public bool SideDoors;
    public bool IsThrifty;
    public string? Diary;

    /// <summary>
    /// Kills or a diary alone do not ask for a monkey; they only shape one.
    /// </summary>
    public bool IsAsked => Actions >= 0 || RealKills > 0;

    public Options AddTo(Options options) =>
        options
            .With(
                "--monkey",
                "N",
                "so many random actions; fails on an error, no way home, a balance below zero or growing memory",
                value => TakeCount(value, out Actions)
            )
            .With(
                "--side-doors",
                "the monkey also visits what no road leads to: the hotel game, the level map, rare windows",
                () => SideDoors = true
            )
            .With("--thrifty", "the monkey pays no money, and so runs short of coins and meets adverts", () => IsThrifty = true)
            .With("--kills", "K", "kills the monkey's game so often; each restart must show a state that she really had", value =>
                TakeCount(value, out Kills)
            )
            .With("--real-kills", "K", "the same with monkeys in processes of their own, which the system kills", value =>
                TakeCount(value, out RealKills)
            )
            .WithText(
                "--diary",
                "FILE",
                "for those: holds the save against the states in this file, then writes its own there",
                value => Diary = value
            );

    /// <summary>
    /// Refuses text that is no number, too large for an int or negative. The field is written even
    /// then: "abc" leaves 0 and "-5" leaves -5, so the result must be heeded.
    /// </summary>
    private static bool TakeCount(string text, out int count) => int.TryParse(text, out count) && count >= 0;
}

/*
 * Checks how features plug their steps into Sockets and how those steps are put in a row. Most
 * tests fill Sockets of their own, so what they plug in stays apart from the running game.
 * Mistakes in a name or an order are collected as texts in a list instead of being thrown, and the
 * tests compare both the row and these texts.
 */
using Game.App;
using Game.Frame;
using Game.Homecoming;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.App;

public sealed class TurnTests
{
    [Fact]
    public void WhatFeaturesPlugInFitsTogether()
    {
        // Plugs the features into empty Sockets; the faults found become the message of the
        // assertion.
        var faults = Features.CheckPlugs(Features.Plug(new Sockets()));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void NothingOpensByItselfForANewPlayer()
    {
        using var player = new Player(meetsAll: true);
        Assert.True(
            UIManager.Instance.Stack.Count == 0,
            string.Join(", ", UIManager.Instance.Stack.Select(static window => window.GetType().Name))
                + " opens at home before she has played: let its step wait for a level, as CheckDailySign does."
        );
    }

    /// <summary>
    /// Steps are given out of order on purpose: Second names First before First exists. First and
    /// Third both name CheckDailySign and keep the order in which they were given, and Second goes
    /// directly behind First. All of them come before NewVersionReward, which has its place without
    /// being plugged in here. The faulty steps do not stop the others from being placed.
    /// </summary>
    [Fact]
    public void ANewStepAtHomeStandsBehindTheOneItNames()
    {
        var game = new Sockets();
        var faults = new List<string>();
        game.AtHome("CheckDailySign", static () => false);
        game.AtHome("Second", static () => false, after: "First");
        game.AtHome("First", static () => false, after: "CheckDailySign");
        game.AtHome("Third", static () => false, after: "CheckDailySign");
        game.AtHome("Homeless", static () => false);
        game.AtHome("Misspelt", static () => false, after: "CheckDailySing");
        game.AtHome("Hen", static () => false, after: "Egg");
        game.AtHome("Egg", static () => false, after: "Hen");

        var order = WorldCheckModel.OrderOf(game, faults);

        var sign = order.IndexOf("CheckDailySign");
        Assert.Equal(["CheckDailySign", "First", "Second", "Third", "NewVersionReward"], order[sign..(sign + 5)]);
        Assert.Equal(4, faults.Count);
        // Only this fault has a fixed place in the list; the others may come in any order.
        Assert.Contains("'Homeless' at home has no place", faults[0]);
        Assert.Contains(faults, static fault =>
            fault.Contains("'Misspelt'") && fault.Contains("'CheckDailySing', but there is no")
        );
        Assert.Contains(faults, static fault => fault.Contains("'Hen'") && fault.Contains("circle"));
    }

    /// <summary>
    /// Other steps refer to a step by its name, so one name for two steps would leave it open which
    /// is meant. They are reported even though they name different steps before them.
    /// </summary>
    [Fact]
    public void ANameThatTwoStepsShareIsReported()
    {
        var game = new Sockets();
        game.AtHome("CheckShell", static () => true, after: "CheckDailySign");
        game.AtHome("CheckShell", static () => false, after: "CheckDailyTask");
        Assert.Contains(Features.CheckPlugs(game), static fault => fault.Contains("two steps at home called 'CheckShell'"));
    }

    [Fact]
    public void WhoNamesAnotherComesAfterIt()
    {
        var after = new Dictionary<string, string[]>
        {
            ["Rooms"] = ["Cards"],
            ["Cards"] = [],
            ["Story"] = ["Rooms", "Rom"],
            ["Hen"] = ["Egg"],
            ["Egg"] = ["Hen"],
        };
        var faults = new List<string>();

        // The names go in as written above. Cards is drawn ahead of Rooms, Story keeps its place
        // although Rom is unknown, and Hen draws Egg ahead of itself, where the circle is cut. No
        // name is lost through a fault.
        var row = Turns.InOrder(after.Keys, static name => name, name => after[name], faults);

        Assert.Equal(["Cards", "Rooms", "Story", "Egg", "Hen"], row);
        Assert.Equal(
            ["'Story' comes after 'Rom', but there is no such name.", "These come after one another in a circle: Hen, Egg."],
            faults
        );
    }
}

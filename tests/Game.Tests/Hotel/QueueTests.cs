/*
 * Checks the waiting lines of guests, and with them refilled patience, delayed calls that belong
 * to one person, and a chance that extends the level. The tests make their settings first, call
 * Start, then let simulated time pass with Until, Await or Wait before they read the state. Floor,
 * Level, Waiter and these helpers are shared through FloorScene.
 */
using Game.Hotel;
using static Game.Tests.Hotel.Facilities;

namespace Game.Tests.Hotel;

public sealed class QueueTests : FloorScene
{
    [Fact]
    public void ALineKnowsWhoStandsWhereAndMovesUp()
    {
        const MapPointQueueType Line = MapPointQueueType.CheckInQueue;
        Guests(2);
        Start();
        var lines = Floor.Queues;
        Until(() => lines.GetAllGuestInQueue(Line).Count == 2);
        // Places count from 0 at the head, so with two guests the second has index 1 and stands on
        // the place right behind the head.
        var head = lines.GetPointQueue(Line)[0].PointId;
        var second = lines.GetAllGuestInQueue(Line)[1];
        var behind = lines.GetNextPointInfoInQueue(Line, head)!.PointId;
        var tail = lines.GetLastPointInfoOfQueue(Line)!.PointId;
        Assert.Equal(
            (1, second, true, false),
            (
                lines.GetIndexInQueue(Line, second),
                lines.GetGuestFromQueue(Line, behind),
                lines.IsQueuePoint(head),
                lines.IsQueuePoint(-1)
            )
        );
        // Asking for the place behind the tail gives null, so callers that walk along a line can
        // stop there.
        Assert.Equal(
            (false, true, null),
            (
                lines.IsLastPointOfQueue(Line, head),
                lines.IsLastPointOfQueue(Line, tail),
                lines.GetNextPointInfoInQueue(Line, tail)
            )
        );

        // A guest who is in no place of the line has a negative index. When the first leaves, the
        // second goes from index 1 to 0 and the place behind must be empty again.
        var first = CheckIn();
        Until(() => lines.GetIndexInQueue(Line, first) < 0);
        Assert.Equal((0, false), (lines.GetIndexInQueue(Line, second), lines.ExistGuestInQueue(Line, behind)));
    }

    [Fact]
    public void ATapOnTheDeskCountsWhileTheNextGuestStepsUp()
    {
        Guests(2);
        Start();
        Until(() => Floor.AllGuestsInMap.Count(static guest => guest.Status == GuestServiceState.WaitCheckIn) == 2);
        var first = CheckIn();
        // No time is given between check-in and this tap, so the second guest is still on the way
        // to the desk and must be selected all the same.
        Do(CheckInDesk);
        Assert.Same(Floor.AllGuestsInMap.Find(guest => guest != first), Floor.SelectGuest);
    }

    [Fact]
    public void NobodyJoinsALonelyTailAndWhoIsListedTwiceLeavesTwice()
    {
        const MapPointQueueType Line = MapPointQueueType.GuestExitQueue;
        Use(Hotels.Palace);
        Start();
        var lines = Floor.Queues;
        var guest = Await(GuestServiceState.WaitCheckIn);
        // Takes the guest out of the check-in line, so that the removals counted below concern the
        // exit line alone.
        lines.RemoveGuestFromAllQueue(guest);
        var places = lines.GetPointQueue(Line);
        // The last place holds any number of guests. A guest who stands only there does not make a line.
        lines.SetGuestInQueue(Line, places[^1].PointId, guest);
        lines.SetGuestInQueue(Line, places[^1].PointId, guest);
        // Two entries on the last place count as no line, so the offered place is the head. One
        // entry on the place before it makes a line, and the last place is offered.
        Assert.Same(places[0], lines.GetUseablePointFromQueueTail(Line));
        lines.SetGuestInQueue(Line, places[^2].PointId, guest);
        Assert.Same(places[^1], lines.GetUseablePointFromQueueTail(Line));

        var line = new List<MapPointQueueType>();
        // Three entries need three removals. The guest's queue type stays on the line until the
        // third one sets it to None, and the fourth call returns false and ends the loop.
        while (lines.RemoveGuestFromQueue(Line, guest))
            line.Add(guest.InQueueTypeNow);
        Assert.Equal([Line, Line, MapPointQueueType.None], line);
    }

    [Fact]
    public void AllGuestsGetTheirPatienceBack()
    {
        Start();
        var guest = Await(GuestServiceState.WaitCheckIn);
        // Patience must have dropped first, or the check after the reset would prove nothing.
        Until(() => guest.CurPatience < Guest.MaxPatience);
        Floor.ResetPatience();
        Assert.Equal(Guest.MaxPatience, guest.CurPatience);
    }

    [Fact]
    public void WhatOnePersonWaitsForIsDoneAtOnceAndNotAgain()
    {
        Start();
        var done = "";
        // The later call is registered first, so "ab" shows that completion follows the due time.
        // "c" hangs on the floor's clock, not on the waiter, and comes only with the wait, which
        // would also reveal a second "a" or "b".
        Waiter.DelayedCall(2, () => done += "b");
        Waiter.DelayedCall(1, () => done += "a");
        Floor.Clock.After(1, () => done += "c");
        Waiter.CompleteAllDelayCallTweens();
        Assert.Equal("ab", done);
        Wait(3);
        Assert.Equal("abc", done);
    }

    [Fact]
    public void AFreeChanceBringsOneMoreGuest()
    {
        Start();
        var guests = Level.RemainGuestCount;
        var time = Level.LastTime;
        Level.TakeWeakenChance(LevelChanceType.GuestOver);
        Assert.Equal((guests + 1, time + 60), (Level.RemainGuestCount, Level.LastTime));
    }
}

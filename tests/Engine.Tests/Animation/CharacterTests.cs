/*
 * Checks Character, which poses a tree of bones from clips on several tracks. The constructor
 * builds one small figure whose "breathe" starts by itself on track 5 and moves the head all
 * through the tests. Each test plays "nod" or "lean" over it, moves time on through Host and reads
 * the rotation and place of the head, or whether the hat shows. The inherited Lines holds what the
 * engine reports.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Prefabs;

namespace Engine.Tests.Animation;

public class CharacterTests : Scene
{
    private readonly Character figure;

    public CharacterTests() =>
        figure = GameObject
            .Instantiate(
                Prefab.Read(
                    """
                    <Character size="100 200">
                      <Bone name="Figure" joint="50 200" anchor="bottom">
                        <Bone name="Body" joint="50 120"><Bone name="Head" joint="60 40"><Bone name="Hat" joint="60 10" hidden="true" /></Bone></Bone>
                      </Bone>
                      <Clip name="breathe" auto="true" loop="true" track="5" length="1"><Key node="Head" at="0:0,0 0.5:0,4 1:0,0" /></Clip>
                      <Clip name="nod" length="0.5"><Key node="Hat" active="0:true" /><Key node="Head" rotation="0:0 0.5:20:Linear" /></Clip>
                      <Clip name="lean" length="0.5"><Key node="Body" rotation="0:40" /><Key node="Head" rotation="0:-10" /></Clip>
                    </Character>
                    """,
                    "Figure.xml"
                )
            )
            .Get<Character>()!;

    private GameObject Head => figure.Node.FindDeep("Head")!;

    /// <summary>
    /// Joints count downwards from the top left, places upwards. The head's joint (60, 40) seen
    /// from the body's (50, 120) gives (10, 80), and from the figure's middle (50, 100) it gives
    /// (10, 60).
    /// </summary>
    [Fact]
    public void PartsHangInTheirJointsAndLookTheOtherWay()
    {
        // From the joint of the body.
        Assert.Equal(new(10, 80), Head.Anchored);
        // From the middle of the whole figure.
        Assert.Equal(new(10, 60), Head.CanvasPosition);
        figure.Mirrored = true;
        Assert.Equal(new(-10, 60), Head.CanvasPosition);
        Assert.Empty(Lines);
    }

    [Fact]
    public void TracksLieOverEachOtherAndTellTheirLoops()
    {
        var loops = 0;
        // Without mixing, a new clip shows at once, so the rotations below can be foretold.
        figure.MixTime = 0;
        figure.Play("nod", onLoop: () => loops++);
        Host.Step(0.25f);
        Assert.Equal(10, Head.Rotation, 0.1f);
        // It breathes all the while, and so rises by up to 4.
        Assert.InRange(Head.Anchored.Y, 80.5f, 84);
        Host.Step(1);
        // After 1.25 seconds, the clip of 0.5 seconds has gone round twice.
        Assert.Equal(2, loops);
        figure.Play("lean", track: 1);
        Host.Frame(0.01f);
        // The higher track wins: "nod" still runs below and turns the head too, but only the value
        // of "lean" shows.
        Assert.Equal(-10, Head.Rotation);
        figure.Stop(1);
        // Ten, so that its end is told from the two loops before.
        figure.Play("nod", loop: false, onLoop: () => loops += 10);
        figure.Queue("lean");
        Host.Step(0.45f);
        // 0.45 of 0.5 seconds is nine tenths of 20 degrees.
        Assert.Equal(18, Head.Rotation, 0.1f);
        Host.Step(0.1f);
        // At 0.55 seconds "nod" is over, which adds 10 to the two loops, and the queued "lean" has
        // taken its place.
        Assert.Equal((12, "lean", -10), (loops, figure.Current(), Head.Rotation));
    }

    [Fact]
    public void ACopyStartsFromRest()
    {
        figure.Play("nod");
        Host.Step(0.3f);
        Assert.True(Head.Find("Hat")!.Active);
        var copy = GameObject.Instantiate(figure.Node).FindDeep("Head")!;
        // The copy takes the rest pose of the prefab, not the pose of the moment: no turn, no hat,
        // and no rise from breathing.
        Assert.Equal((0, false, new Vector2(10, 80)), (copy.Rotation, copy.Find("Hat")!.Active, copy.Anchored));
        figure.Play("lean");
        Host.Frame(0.01f);
        // "lean" has no key for the hat, so the hat goes back to its hidden rest state.
        Assert.False(Head.Find("Hat")!.Active);
    }

    [Fact]
    public void AChangeOfClipsNeverJumps()
    {
        // MixTime keeps its default here, because the mixing is what is tested.
        figure.Play("nod");
        Host.Step(0.45f);
        var before = Head.Rotation;
        figure.Play("lean");
        for (var i = 0; i < 40; i++)
        {
            Host.Frame(1 / 60f);
            // The head has to go from 18 to -10 degrees. Without mixing, one frame would show the
            // whole step of -28.
            Assert.InRange(Head.Rotation - before, -6, 2);
            before = Head.Rotation;
        }
        Assert.Equal(-10, before, 0.1f);
    }

    [Fact]
    public void AFigureThatHidesHoldsUpNoOther()
    {
        var other = GameObject.Instantiate(figure.Node);
        // The callback hides the figure while the figures are being updated. The other must still
        // get its full 0.5 seconds and reach 20.
        figure.Play("nod", onLoop: () => figure.Node.Active = false);
        other.Get<Character>()!.Play("nod", loop: false);
        for (var i = 0; i < 5; i++)
            Host.Frame(0.1f);
        Assert.Equal((false, 20f), (figure.Node.Active, other.FindDeep("Head")!.Rotation));
    }

    [Fact]
    public void FiguresMoveWithoutGarbage()
    {
        figure.Play("nod");
        // Two rounds beforehand take the first-time allocations. The 60 measured frames are
        // another second, so they include the change from one round to the next.
        Host.Step(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++)
            Host.Frame(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void AMissingClipStillEnds()
    {
        var ends = 0;
        figure.Play("dance", onLoop: () => ends++);
        figure.Play("dance");
        Host.Step(0.1f);
        // Only the first Play has a callback. It runs although there is no clip, and the second
        // Play adds no second report.
        Assert.Equal(1, ends);
        Assert.Contains("'dance'", Assert.Single(Lines));
    }
}

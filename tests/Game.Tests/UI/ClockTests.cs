/*
 * Checks the time functions of CommonUtils and some small helpers beside them, which parse text
 * and colours or run an action later. The scene is started with a server because the server time,
 * and the time away that is measured against it, come from its answer. Stamps are in milliseconds,
 * while SecondsAway answers in seconds.
 */
using Engine;
using Game.UI;
using Sdk.Network;
using Sdk.Plugins;

namespace Game.Tests.UI;

public sealed class ClockTests() : Scene(withServer: true)
{
    [Fact]
    public void TheGamesOwnServerTellsItsTime()
    {
        // The stamp is from the last sync, so it may lie up to a minute back, but hardly ahead.
        Assert.InRange(
            (long)CommonUtils.GetLastSyncServerTime(),
            CommonUtils.GetUtcNow() - 60_000,
            CommonUtils.GetUtcNow() + 1000
        );
    }

    [Fact]
    public void AskingInEveryFrameSendsOneHeartBeat()
    {
        // Drops what starting the scene has recorded, so that only the five calls below count.
        PlatformRecorder.Instance.Clear();
        for (var i = 0; i < 5; i++)
            APIManager.Instance.AskForTime();
        Assert.Single(PlatformRecorder.Instance.Of(SDK.Attribution), static call => call.Name == "heart_beat");
    }

    [Fact]
    public void WhoHasSignedInSinceTheServerLastToldItsTimeWasNotAway()
    {
        var profile = PlayerPropertiesManager.Instance.PlayerProperties;
        // A sign-in five seconds after the server's stamp gives 0 and not -5. A date of 0 means no
        // sign-in is known and gives null.
        Assert.Equal((90, 0, 0), (Away(90), Away(0), Away(-5)));
        profile.LastLoginDate = 0;
        Assert.Null(CommonUtils.SecondsAway());

        long? Away(long seconds)
        {
            // The server time is cast to long first, as C# does not subtract a long from a ulong
            // variable.
            profile.LastLoginDate = (ulong)((long)CommonUtils.GetLastSyncServerTime() - seconds * 1000);
            return CommonUtils.SecondsAway();
        }
    }

    [Fact]
    public void StampsAndDatesGoBothWays()
    {
        Host.Zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(2), null, null);
        // 86,400,007 is one day and 7 milliseconds. Read as local time two hours ahead of UTC, the
        // same date lies 7,200,000 earlier, at 79,200,007.
        var date = CommonUtils.ConvertFromUnixTimestamp(86_400_007);
        Assert.Equal(new DateTime(1970, 1, 2, 0, 0, 0, 7), date);
        Assert.Equal(
            (86_400_007, 79_200_007),
            (CommonUtils.ConvertDateTimeToTimeStamp(date), CommonUtils.ConvertDateTimeToTimeStampWithZone(date))
        );
    }

    [Fact]
    public void ShortTextsAreFilledUpOrRefused()
    {
        // Text that is no number yields the given default, 4.
        Assert.Equal(
            ("07", "12", 4),
            (CommonUtils.ConvertDateNumber(7), CommonUtils.ConvertDateNumber(12), CommonUtils.ToInt32("x", 4))
        );
        // Colour parts missing from the text are filled in: "FF" sets red alone and stays opaque.
        Assert.Equal(
            (new Color(255, 0, 0), new Color(1, 2, 3, 4)),
            (CommonUtils.HexToColor("FF"), CommonUtils.HexToColor("01020304"))
        );
        CommonUtils.GetStartAndEndValue("[3, 7]", out var start, out var end);
        Assert.Equal((3, 7), (start, end));
        Assert.Throws<FormatException>(static () => CommonUtils.GetStartAndEndValue("[3]", out _, out _));
    }

    [Fact]
    public void AClipThatIsMissingLastsASecond()
    {
        var animator = new GameObject("Figure").Add<Engine.Animation.Animator>();
        var done = 0;
        animator.StartRoutine(CommonUtils.PlayAnimation(animator, "wave", action: () => done++));
        // Without the clip there is no length to wait for, so one second is used: nothing at 0.9,
        // and a single call by 1.1.
        Host.Step(0.9f);
        Assert.Equal(0, done);
        Host.Step(0.2f);
        Assert.Equal(1, done);
    }

    [Fact]
    public void ARoutineWithNothingLeftToDoEndsAtOnce()
    {
        var animator = new GameObject("Figure").Add<Engine.Animation.Animator>();
        // With no clip and no action, the first MoveNext must already return false, whatever delay
        // is asked for.
        Assert.False(CommonUtils.PlayAnimation(animator, "wave").MoveNext());
        Assert.False(CommonUtils.DelayWork(9, null).MoveNext());
        Assert.False(CommonUtils.EndOfFrameWork(null).MoveNext());
        Assert.False(CommonUtils.DelayFrameWork(9, null).MoveNext());
    }
}

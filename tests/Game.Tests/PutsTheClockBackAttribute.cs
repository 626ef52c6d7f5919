using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Xunit.Sdk;

[assembly: Game.Tests.PutsTheClockBack]

namespace Game.Tests;

/// <summary>
/// The clock is one for the process: what a test makes of it must not reach the next.
/// Each begins at the same hour of the same day, since the calendar decides which events and sales a player meets.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class PutsTheClockBackAttribute : BeforeAfterTestAttribute
{
    private static readonly DateTime Start = new(2026, 12, 26, 15, 0, 0, DateTimeKind.Utc);

    public override void After(MethodInfo methodUnderTest) => Set();

    [ModuleInitializer]
    internal static void Set()
    {
        var since = Stopwatch.StartNew();
        Host.Clock = () => Start + since.Elapsed;
        Host.Zone = TimeZoneInfo.Utc;
    }
}

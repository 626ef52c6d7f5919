using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Xunit.Sdk;

[assembly: Game.Tests.PutsTheClockBack]

namespace Game.Tests;

/// <summary>
/// The clock is one for the process: tests may set it as they like, and it is put back after each.
/// Each begins at the same hour of the same day, since the calendar decides which events and sales a player meets.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class PutsTheClockBackAttribute : BeforeAfterTestAttribute
{
    private static readonly DateTime Start = new(2026, 12, 26, 15, 0, 0, DateTimeKind.Utc);

    public override void After(MethodInfo methodUnderTest) => PutBack();

    [ModuleInitializer]
    internal static void PutBack()
    {
        var since = Stopwatch.StartNew();
        Host.Clock = () => Start + since.Elapsed;
        Host.Zone = TimeZoneInfo.Utc;
    }
}

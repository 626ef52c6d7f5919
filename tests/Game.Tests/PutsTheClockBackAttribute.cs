using System.Reflection;
using Engine;
using Xunit.Sdk;

[assembly: Game.Tests.PutsTheClockBack]

namespace Game.Tests;

/// <summary>The clock is one for the process: what a test makes of it must not reach the next.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class PutsTheClockBackAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest) => Host.Clock = static () => DateTime.UtcNow;
}

using Engine;
using Engine.Tests;

namespace Game.Tests.Config;

/// <summary>Resources of a test's own, with a log to read.</summary>
internal sealed class ResourceFolder : OwnResources
{
    private readonly Action<LogLevel, string>? log = Log.Sink;

    public ResourceFolder() => Log.Sink = (_, line) => Lines.Add(line);

    public List<string> Lines { get; } = [];

    public override void Dispose()
    {
        Log.Sink = log;
        base.Dispose();
    }
}

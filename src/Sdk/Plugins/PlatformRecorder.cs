using Engine;
using Sdk.Core;

namespace Sdk.Plugins;

/// <summary>
/// Records the calls that would go to a phone or another company's service, and keeps the latest for developers. Nothing leaves
/// the machine.
/// </summary>
public sealed class PlatformRecorder : Singletion<PlatformRecorder>
{
    public const int Kept = 200;

    private readonly Queue<Call> calls = new();

    /// <summary>The calls, the oldest first.</summary>
    public IReadOnlyList<Call> Calls
    {
        get
        {
            lock (calls)
                return [.. calls];
        }
    }

    /// <summary>Records a call; from any thread. Details never hold a token or a secret.</summary>
    public void Record(string service, string name, string details = "")
    {
        lock (calls)
        {
            if (calls.Count == Kept)
                calls.Dequeue();
            calls.Enqueue(new Call(Host.Clock(), service, name, details));
        }
    }

    /// <summary>The calls to one service.</summary>
    public List<Call> Of(string service) => [.. Calls.Where(call => call.Service == service)];

    public void Clear()
    {
        lock (calls)
            calls.Clear();
    }

    /// <summary>One call, with its time in UTC.</summary>
    public sealed record Call(DateTime At, string Service, string Name, string Details)
    {
        public override string ToString() => $"{At:HH:mm:ss} {Service}: {Name} {Details}".TrimEnd();
    }
}

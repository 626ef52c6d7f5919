using Engine;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Tests.Storage;

/// <summary>A game without a disk until the test opens a folder, at a time that the test sets.</summary>
public abstract class SaveFixture : IDisposable
{
    private readonly Func<DateTime> clock = Host.Clock;
    private readonly Action<LogLevel, string>? sink = Log.Sink;

    // In memory where there is such a place: thousands of writes would each wait for the disk.
    private readonly Lazy<string> folder = new(static () =>
        Directory
            .CreateDirectory(
                Path.Combine(Directory.Exists("/dev/shm") ? "/dev/shm" : Path.GetTempPath(), $"player-{Guid.NewGuid():N}")
            )
            .FullName
    );

    protected SaveFixture()
    {
        Host.Clock = () => Now;
        Log.Sink = (_, text) => Lines.Add(text);
        PlayerFolder.Open(null);
        Singletons.Reset();
    }

    protected DateTime Now { get; set; } = new(2024, 5, 17, 12, 0, 0, DateTimeKind.Utc);

    protected List<string> Lines { get; } = [];

    /// <summary>A folder for whatever the test keeps on the disk. It goes with the test.</summary>
    protected string Folder => folder.Value;

    protected static StorageManager Manager => StorageManager.Instance;

    protected static StorageBase[] NewRoots() =>
        [
            new StorageCommon(),
            new StorageGame(),
            new StorageHotel(),
            new StorageHome(),
            new StorageCardPassData(),
            new StorageSolitaire(),
        ];

    /// <summary>Forgets everything in memory and starts the game again from what was saved.</summary>
    protected static void Restart()
    {
        Singletons.Reset();
        Manager.Init(NewRoots());
    }

    /// <summary>
    /// Runs frames until other threads have done something. The game's time stands meanwhile, so that a slow machine runs into no
    /// time-out.
    /// </summary>
    protected void Until(Func<bool> done) =>
        Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    Host.Frame(0);
                    return done();
                },
                20_000
            ),
            string.Join('\n', Lines.TakeLast(8))
        );

    protected virtual void CleanUp() { }

    public void Dispose()
    {
        CleanUp();
        PlayerFolder.Open(null);
        if (folder.IsValueCreated)
            Directory.Delete(Folder, recursive: true);
        Host.Clock = clock;
        Log.Sink = sink;
        GC.SuppressFinalize(this);
    }
}

namespace Server.Tests;

/// <summary>A server with a clock that the test moves, a log that it reads, and a folder for its file and content.</summary>
public sealed class World : IDisposable
{
    public const string Secret = "a secret of the tests";

    private readonly bool onDisk;
    private GameServer? server;

    public World(bool onDisk = false) => this.onDisk = onDisk;

    public string Folder { get; } = Directory.CreateTempSubdirectory("server-test").FullName;
    public DateTimeOffset Now { get; set; } = new(2027, 1, 8, 10, 0, 0, TimeSpan.Zero);
    public List<string> Log { get; } = [];

    public GameServer Server =>
        server ??= new(
            new()
            {
                Folder = onDisk ? Folder : null,
                ContentFolder = Folder,
                Secret = Secret,
                Clock = () => Now,
                Log = Log.Add,
                WaitForDisk = false,
            }
        );

    /// <summary>Replaces a file of the built-in content.</summary>
    public void Content(string name, string json) => File.WriteAllText(Path.Combine(Folder, name), json);

    public Device Device(string id) =>
        new(id, () => new HttpClient(new ServerHandler(Server) { Inline = true }) { BaseAddress = new("http://game") });

    public Device Guest(string id)
    {
        var device = Device(id);
        device.SignIn();
        return device;
    }

    /// <summary>A player signed in by the social account of this name.</summary>
    public Device Friend(string name)
    {
        var device = Device(name + "'s device");
        device.SignIn(new() { FacebookToken = StandInAccount.Of(StandInAccount.Social, name).Token });
        return device;
    }

    /// <summary>The next request meets a new server on the same folder.</summary>
    public void Stop()
    {
        server?.Dispose();
        server = null;
    }

    public void Dispose()
    {
        Stop();
        Directory.Delete(Folder, recursive: true);
    }
}

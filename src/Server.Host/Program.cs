/*
 * Turns command-line options and environment variables into a running game server and returns the
 * exit code of the process. The options are gathered in pairs, checked, and handed to one
 * GameServer, which WebServer then offers over HTTP until a shutdown is requested. The exit code
 * is 0 after a normal stop or for --help, 2 for other arguments that do not fit, and 1 for a bad
 * value or a failed start.
 */
using System.Net;
using System.Net.Sockets;
using Microsoft.Extensions.Hosting;
using Protocol;
using Server;
using Server.Host;

const string Help = $"""
    The game server of Pelican Peaks, for several computers. The game takes --server URL.

      --listen IP:PORT   where it listens; 127.0.0.1:5710 unless told, 0.0.0.0:5710 is for the whole network
      --data FOLDER      where its file lies; or PELICAN_SERVER_DATA; else "PelicanPeaksServer" among your program data
      --secret TEXT      the API secret, the same as the game's; or {BodyCodec.SecretVariable}, which others cannot see
      --content FOLDER   content files that take the place of the built-in ones
      --resources FOLDER what tools/Pack has written, served below /resources
    """;

var given = new Dictionary<string, string>();
foreach (var pair in args.Chunk(2))
{
    // Chunk leaves a last array of one element when the count is odd, so "--data" without a value
    // fails the pattern, as an empty value does.
    if (pair is not ["--listen" or "--data" or "--secret" or "--content" or "--resources", { Length: > 0 }])
    {
        Console.WriteLine(Help);
        return pair[0] == "--help" ? 0 : 2;
    }
    // An option given twice keeps its last value.
    given[pair[0]] = pair[1];
}

if (!IPEndPoint.TryParse(given.GetValueOrDefault("--listen", "127.0.0.1:5710"), out var listen))
    return Fail("--listen takes an IP address and a port, as 127.0.0.1:5710.");
var content = given.GetValueOrDefault("--content");
var resources = given.GetValueOrDefault("--resources");
// Options that were not given are null and skipped. The data folder is not checked here, because
// it is created below.
if (Array.Find([content, resources], static each => each != null && !Directory.Exists(each)) is { } missing)
    return Fail($"There is no folder {missing}.");
// Without DoNotVerify the path would come back empty when the folder does not exist yet, and the
// data would land below the working directory.
var programData = Environment.GetFolderPath(
    Environment.SpecialFolder.LocalApplicationData,
    Environment.SpecialFolderOption.DoNotVerify
);
var folder = Path.GetFullPath(Setting("--data", "PELICAN_SERVER_DATA") ?? Path.Combine(programData, "PelicanPeaksServer"));

using var server = new GameServer(
    new()
    {
        Folder = folder,
        Secret = Setting("--secret", BodyCodec.SecretVariable) ?? BodyCodec.DefaultSecret,
        ContentFolder = content,
        WaitForDisk = false,
        Log = Console.Error.WriteLine,
    }
);
try
{
    // The folder must exist before the data in it are checked, and the web server starts last, so
    // no request arrives before the checks and the warm-up are over.
    Directory.CreateDirectory(folder);
    server.CheckContent();
    server.CheckData();
    await server.WarmUp();
    await using var app = await WebServer.Start(server, $"http://{listen}", resources);
    Console.WriteLine($"Listening on {app.Urls.First()}");
    Console.WriteLine($"The data lie in {folder}. Ctrl+C stops.");
    await app.WaitForShutdownAsync();
    return 0;
}
catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException or SocketException)
{
    return Fail($"The server cannot start: {error.Message}");
}

// The option wins over the variable, and an empty variable counts as not set.
string? Setting(string option, string variable) =>
    given.GetValueOrDefault(option) ?? (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value ? value : null);

static int Fail(string text)
{
    Console.Error.WriteLine(text);
    return 1;
}

/*
 * Starts the server as a process of its own on a temporary folder and lets 200 simulated players
 * send it requests at once. Each Player signs in and uploads a save, then sends one request after
 * another, waiting for each answer. A first round of three seconds warms the server up, and the
 * waits of a second one give the throughput and the 99th percentile. An error in any answer ends
 * the bench with an exception, and the server is still stopped and its folder deleted.
 */
using System.Diagnostics;
using Engine;
using Google.Protobuf;
using Protocol;

namespace Bench;

/// <summary>The server as a program of its own, with 200 players asking over loopback as fast as it answers.</summary>
public static class ServerBench
{
    private const int Players = 200;
    /// <summary>
    /// Shared by all players. It is built from the same word that the server gets with its options.
    /// </summary>
    private static readonly BodyCodec Codec = new("bench");

    // About the size of the save of a player of some weeks.
    private static readonly string Save =
        "{"
        + string.Join(',', Enumerable.Range(0, 500).Select(n => $$"""  "level{{n}}":{"stars":{{n % 3}},"best":{{n * 7919}}}"""))
        + "}";

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("bench");
        // Port 0 lets the system choose a free one, so the address is known only from the server's
        // output.
        using var server = StartHost("--listen", "127.0.0.1:0", "--secret", "bench", "--data", folder.FullName);
        try
        {
            // The address is the last word of the first line. ReadLine gives null if the server
            // ended without writing one.
            var address = server.StandardOutput.ReadLine()?.Split(' ')[^1] ?? throw new IOException("The server did not start.");
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new(address) };
            var players = Enumerable.Range(0, Players).Select(n => new Player(http, n)).ToList();
            // All must hold a token and a profile before the play begins.
            Task.WaitAll(players.Select(player => player.SignIn()));

            Play(players, seconds: 3); // Until the code is compiled for speed.
            var start = Stopwatch.GetTimestamp();
            var waits = Play(players, seconds: 5);
            // Divides by the time that really passed, since the last answers come in after the
            // five seconds: 50,000 answers in 5.02 s are about 9,960 a second.
            Figure.Print("server.requests", waits.Count / Stopwatch.GetElapsedTime(start).TotalSeconds, "/s");
            Figure.Print("server.wait.99", Figure.Share(waits, 0.99), "ms");
        }
        finally
        {
            // The server must have ended before its folder is deleted, as it may hold files open
            // there.
            server.Kill();
            server.WaitForExit();
            folder.Delete(true);
        }
    }

    /// <summary>The server as it is run for many players, built for release. Its first line of output has the address.</summary>
    internal static Process StartHost(params string[] options)
    {
        var program = Path.Combine(Resources.Folder, "../src/Server.Host/bin/Release/net10.0/Server.Host.dll");
        return Process.Start(new ProcessStartInfo("dotnet", [program, .. options]) { RedirectStandardOutput = true })!;
    }

    /// <summary>
    /// Blocks until all players have finished and joins their waits into one list.
    /// </summary>
    private static List<double> Play(List<Player> players, int seconds) =>
        [.. Task.WhenAll(players.Select(player => player.Play(TimeSpan.FromSeconds(seconds)))).Result.SelectMany(waits => waits)];

    /// <summary>
    /// A player has one request under way at a time, so its fields need no lock.
    /// </summary>
    private sealed class Player(HttpClient http, int number)
    {
        private string token = "";
        private ulong version = 1;
        private readonly string device = $"device {number}";
        /// <summary>
        /// Starting at the player's number spreads the kinds of request, so that the players do not
        /// all send the same one at once.
        /// </summary>
        private int turn = number;

        public async Task SignIn()
        {
            // The login goes out with the empty token, and later requests carry the one it
            // returns.
            token = ((SLogin)await Ask(new CLogin { DeviceId = device, Checksum = Codec.LoginChecksum(device) })).Token;
            await Ask(
                new CCreateProfile
                {
                    Profile = new() { Json = Save, Version = version },
                }
            );
        }

        public async Task<List<double>> Play(TimeSpan length)
        {
            var waits = new List<double>();
            // The time is checked only between requests, so one that has begun is still finished
            // and counted.
            for (var all = Stopwatch.StartNew(); all.Elapsed < length; )
            {
                var start = Stopwatch.GetTimestamp();
                await Ask(Next());
                waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            return waits;
        }

        // Half of them write.
        private IMessage Next()
        {
            // Ten kinds in a circle: player 13 begins with kind 3, the mail list, and comes back
            // to it ten requests later.
            var kind = turn % 10;
            turn++;
            return kind switch
            {
                0 => NextSave(),
                1 => new CGetProfile { OldVersion = version },
                2 => new CSendEvents
                {
                    BiEvents = { Enumerable.Repeat(new BiEvent { Payload = ByteString.CopyFrom(new byte[200]) }, 10) },
                },
                3 => new CListMail(),
                4 => new CPreparePayment { ProductId = "coins" },
                5 => new CGetPersonas(),
                6 => new CUpdatePersonas { Personas = new() { InstalledAt = (ulong)turn } },
                7 => new CGetResActivities(),
                8 => new CUpdateLeaderboard { LeaderboardId = "race", Score = $"{turn}" },
                _ => new CHeartBeat(),
            };
        }

        private CUpdateProfile NextSave()
        {
            // Raised before the message is built, so the first save after signing in names 1 as
            // the old version and 2 as the new.
            version++;
            return new()
            {
                OldVersion = version - 1,
                Profile = new() { Json = Save, Version = version },
            };
        }

        /// <summary>
        /// Finds address, method and packing by the message's type name, which also selects the
        /// type of the reply.
        /// </summary>
        private async Task<IMessage> Ask(IMessage message)
        {
            var name = message.GetType().Name;
            var entry = APIConfig.APIEntries[name];
            using var request = new HttpRequestMessage(HttpMethod.Post, entry.uri)
            {
                Content = new ByteArrayContent(Codec.Encode(message, entry.gzip, out var packed)),
                Headers =
                {
                    { ApiHeaders.Method, entry.method },
                    { ApiHeaders.Token, token },
                    { ApiHeaders.AcceptGzip, "1" },
                },
            };
            // Encode reports whether it packed the body, and the header must tell the server so.
            if (packed)
                request.Headers.Add(ApiHeaders.Gzip, "1");
            using var response = await http.SendAsync(request);
            // Single throws unless the header has exactly one value.
            var errno = response.Headers.GetValues(ApiHeaders.Errno).Single();
            if (errno != "0")
                throw new IOException($"{name} was answered with the error {errno}.");
            var body = await response.Content.ReadAsByteArrayAsync();
            return Codec.Decode(Messages.CreateReply(name)!, body, response.Headers.Contains(ApiHeaders.Gzip));
        }
    }
}

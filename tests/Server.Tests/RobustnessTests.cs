/*
 * Puts the server under oversized, forged, damaged and simultaneous input, and checks what its
 * data file holds and how it survives. Most tests talk to a World that keeps its data on disk:
 * they stop it, look at or change server.db, and the next request is answered by a server that
 * starts from that file. The later tests go over real HTTP through WebServer, or through
 * ServerHandler beneath an HttpClient. The test framework makes a new instance for each test, so
 * each works in a World of its own.
 */
using System.Text;
using Google.Protobuf;
using Server.Host;
using static Protocol.ErrorCode;

namespace Server.Tests;

public sealed class RobustnessTests : IDisposable
{
    /// <summary>
    /// Version 5 is what later requests name as OldVersion. The message is shared by the tests, so
    /// one that needs another version copies the profile first.
    /// </summary>
    private static readonly CCreateProfile Save = new()
    {
        Profile = new() { Json = $$"""{"a":"{{new string('x', 3000)}}"}""", Version = 5 },
    };
    private readonly World world = new(onDisk: true);

    private string ServerFile => Path.Combine(world.Folder, "server.db");

    public void Dispose() => world.Dispose();

    [Fact]
    public void ASmallBodyCannotUnfoldIntoAMillionObjects()
    {
        // Equal entries pack to very little but would unfold into two objects each, so the request
        // must be refused in spite of its small size on the wire.
        var flood = new CSendEvents { BiEvents = { Enumerable.Repeat(new BiEvent { Common = new() }, 100_000) } };
        Assert.Equal(ErrorCode.ParameterError, world.Device("stranger").Try(flood));
    }

    [Fact]
    public void EveryEndpointAnswersAndAllButFourNeedAToken()
    {
        var player = world.Friend("Ann");
        var stranger = world.Device("stranger");
        var forger = world.Device("forger");
        // A refresh token offered as the session token must count for no more than having none.
        forger.Login = new() { Token = player.Login.RefreshToken };
        string[] open = ["CGetConfig", "CSendEvents", "CLogin", "CListAnnouncements"];

        Assert.All(APIConfig.APIEntries.Keys, name =>
        {
            var request = Messages.Create(name)!;
            // The requests are empty, so a refusal of their content is fine; only an internal
            // error, an unknown endpoint or a rejected token fails for the signed-in player.
            Assert.DoesNotContain(player.Try(request), (ErrorCode[])[UnknownError, ApiNotExistsError, TokenExpireError]);
            // For both outsiders the token error must come exactly at the endpoints that are not
            // open, so this also notices an endpoint that is opened by mistake.
            Assert.All([stranger, forger], other => Assert.Equal(open.Contains(name), other.Try(request) != TokenExpireError));
        });
    }

    [Fact]
    public void BodiesAreCappedPackedOrNot()
    {
        var device = world.Guest("one");
        var huge = new CCreateProfile
        {
            Profile = new() { Json = "{}" + new string(' ', BodyCodec.MaxBytes), Version = 1 },
        };

        Assert.Equal(ParameterError, device.Try(huge));
        // Try packs the body where the endpoint allows it; here the same message is sent plain, so
        // the cap is checked on both ways in.
        Assert.Equal(ParameterError, device.Send("CCreateProfile", Device.Codec.Encode(huge, false, out _), false).Code);
        Assert.Equal(ParameterError, device.Try(new CGetConfig { Route = new('x', 70_000) }));
    }

    [Fact]
    public void AFloodOfAnalyticsDoesNotFillTheDisk()
    {
        // Forty batches of 500,000 bytes make 20 million, and each is answered with Success. The
        // file must still end between 3 and 6 MiB: the upper bound shows that events are dropped,
        // the lower one that some are kept.
        var batch = new CSendEvents { BiEvents = { new BiEvent { Payload = ByteString.CopyFrom(new byte[500_000]) } } };
        for (var n = 0; n < 40; n++)
            world.Device("stranger").Do(batch);
        world.Stop();
        Assert.InRange(new FileInfo(ServerFile).Length, 3 << 20, 6 << 20);
    }

    [Fact]
    public void TheFileOutlastsARestartIsPrivateAndOpensNoAccount()
    {
        var device = world.Guest("the id of the device");
        device.Do(Save);
        device.Do(new CBindEmail { Email = "ann@example.org", Password = "her password" });
        world.Stop();

        // Latin-1 turns each byte into one character, so an ordinal search finds a plain secret
        // anywhere in the binary file.
        var stored = Encoding.Latin1.GetString(File.ReadAllBytes(ServerFile));
        Assert.All(
            [device.Login.Token, device.Login.RefreshToken, "the id of the device", "her password", World.Secret],
            secret => Assert.DoesNotContain(secret, stored, StringComparison.Ordinal)
        );
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(ServerFile));
        // The token from before the stop still works without a new sign-in, although the file does
        // not contain it in readable form.
        Assert.Equal(Save.Profile, device.Ask<SGetProfile>(new CGetProfile { OldVersion = 5 }).Profile);
    }

    [Theory]
    [InlineData("head")]
    [InlineData("middle")]
    [InlineData("cut")]
    public void ADamagedFileIsSetAsideAndTheDevicesSaveIsTakenAgain(string where)
    {
        var device = world.Guest("one");
        var player = device.Login.PlayerId;
        device.Do(Save);
        world.Stop();
        var bytes = File.ReadAllBytes(ServerFile);
        // Either half of the file is missing, or 8192 seeded random bytes overwrite its start or
        // its middle.
        if (where == "cut")
            bytes = bytes[..(bytes.Length / 2)];
        else
            new Random(1).NextBytes(bytes.AsSpan(where == "head" ? 0 : bytes.Length / 2, 8192));
        File.WriteAllBytes(ServerFile, bytes);

        // With the data gone, neither the session token nor the refresh token is known any more.
        // Signing in by device id still leads to the same player id, so the client can go on and
        // upload its save anew.
        Assert.Equal(TokenExpireError, device.Try(new CHeartBeat()));
        Assert.Equal(TokenExpireError, device.Try(device.ByRefresh));
        Assert.Equal(player, device.SignIn().PlayerId);
        Assert.Equal(ProfileNotExistsError, device.Try(new CGetProfile { OldVersion = 5 }));
        device.Do(Save);
        // The damaged file is kept byte for byte under another name, and the whole recovery leaves
        // a single log entry.
        Assert.Equal(bytes, File.ReadAllBytes(ServerFile + ".damaged-1"));
        Assert.Single(world.Log);
    }

    [Fact]
    public void AFileThatCannotBeOpenedIsAnErrorUntilItCan()
    {
        var device = world.Device("the id of the device");
        // A folder in the file's place makes opening it fail on each platform.
        Directory.CreateDirectory(ServerFile);
        Assert.Equal(UnknownError, device.Try(device.ByDevice));
        Assert.DoesNotContain("the id of the device", world.Log.Single());
        Assert.Contains(ServerFile, Assert.ThrowsAny<Exception>(world.Server.CheckData).Message);

        Directory.Delete(ServerFile);
        // Once the obstacle is gone the same server must work without a restart, so the failure
        // must not be remembered.
        device.SignIn();
    }

    [Fact]
    public async Task OfManyUploadsAtOnceOverHttpOneWins()
    {
        // Port 0 lets the system choose a free port, which is then read from app.Urls.
        await using var app = await WebServer.Start(world.Server, "http://127.0.0.1:0");
        var device = new Device("one", () =>
            new(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new(app.Urls.Single()) }
        );
        device.SignIn();
        device.Do(Save);

        // Eight uploads with versions 6 to 13 all claim to follow version 5. The first one stored
        // moves the profile on, so the other seven must conflict.
        var codes = await Task.WhenAll(Enumerable.Range(6, 8).Select(Upload));

        // The order of arrival is open, so the codes are sorted; Success has the lowest number and
        // comes first.
        Assert.Equal([Success, .. Enumerable.Repeat(ProfileVersionConflictionError, 7)], codes.Order());
        Assert.Null(device.Download("/files/../server.db"));

        // On a thread of its own: the pool would start them one after another.
        Task<ErrorCode> Upload(int version)
        {
            var update = new CUpdateProfile
            {
                Profile = new(Save.Profile) { Version = (ulong)version },
                OldVersion = 5,
            };
            return Task.Factory.StartNew(() => device.Try(update), TaskCreationOptions.LongRunning);
        }
    }

    [Fact]
    public async Task ALinkAmongTheResourcesIsServedWhole()
    {
        if (OperatingSystem.IsWindows())
            return;
        var folder = Directory.CreateTempSubdirectory("links").FullName;
        // The length of a link itself is that of its target's name, four bytes for file. A server
        // that took this for the size would not deliver the 5000 characters.
        var content = new string('x', 5000);
        File.WriteAllText(Path.Combine(folder, "file"), content);
        File.CreateSymbolicLink(Path.Combine(folder, "link"), "file");
        File.CreateSymbolicLink(Path.Combine(folder, "lost"), "nothing");
        await using var app = await WebServer.Start(world.Server, "http://127.0.0.1:0", folder);
        using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new(app.Urls.Single()) };

        Assert.Equal(content, await http.GetStringAsync("resources/link"));
        Assert.False((await http.GetAsync("resources/lost")).IsSuccessStatusCode);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task TheHandlerLeavesTheCallersThreadFree()
    {
        // The server asks for the time while it answers, and so waits until the caller goes on.
        using var go = new ManualResetEventSlim();
        // If the handler answered on the caller's thread, PostAsync would not return and Set would
        // not be reached. The wait would then give up after ten seconds and yield the default
        // time, which the check of x-server-time below would notice.
        using var server = new GameServer(new() { Clock = () => go.Wait(10_000) ? world.Now : default });
        using var http = new HttpClient(new ServerHandler(server));

        var pending = http.PostAsync("http://game/nowhere", null);
        go.Set();
        var headers = (await pending).Headers;

        Assert.Equal($"{world.Now.ToUnixTimeMilliseconds()}", headers.GetValues("x-server-time").Single());
        Assert.Equal($"{(int)ApiNotExistsError}", headers.GetValues("x-errno").Single());
    }
}

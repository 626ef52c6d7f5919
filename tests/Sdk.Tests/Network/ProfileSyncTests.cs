/*
 * Plays the saving and syncing of the player's profile against a test server and checks which save
 * survives on each side. A test usually signs in, changes Level, lets game time pass with Run and
 * then reads the server's copy through LevelOnServer, which sends a request of its own.
 * RemoteVersionSYN, RemoteVersionACK and LocalVersion carry the state that decides between an
 * upload, a recognised answer and a conflict. Tamper stands between client and server and can
 * lose, alter or delay an answer. AnotherDeviceWrites puts a foreign save on the server, which is
 * how several tests bring a conflict about.
 */
using System.Net;
using System.Text.Json.Nodes;
using Protocol;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Tests.Network;

public sealed class ProfileSyncTests : NetworkFixture
{
    [Fact]
    public void AChangeReachesTheServerWithinHalfAMinuteAndOnlyOnce()
    {
        SignIn();
        Level = 3;
        Run(33);
        Assert.Equal(3, LevelOnServer());
        // The log is emptied after the first upload has been confirmed, so the 70 quiet seconds,
        // more than two upload intervals, must not show another PUT.
        Requests.Clear();
        Run(70);
        Assert.DoesNotContain("PUT /api/profile", Requests);
    }

    [Fact]
    public void TheProfileNamesTheFieldsThatTheSaveLeavesOut()
    {
        SignIn();
        // The braces and the non-ASCII letters stand inside strings, so handling the save as plain
        // text instead of as JSON would show in the comparison at the end.
        Common.ConfigHub["первый {"] = new() { Module = "ü{" };
        Assert.Null(Manager.GetStorage<StorageHotel>().CommonData.LastPopupRateUs);
        Common.FacebookName = null!;
        Manager.SaveToLocal();
        // The text is taken before the upload and Level moves to 9 after it. The server must
        // therefore hold the save as it stood when UploadProfile was called, with its null fields
        // written out.
        var whole = Manager.ToJson();
        Manager.UploadProfile();
        Level = 9;
        Manager.SaveToLocal();
        Run(1);
        Assert.Contains("\"lastPopupRateUs\":null,", whole, StringComparison.Ordinal);
        Assert.Contains("\"facebookName\":null,", whole, StringComparison.Ordinal);
        Assert.Equal(whole, JsonOnServer());
    }

    [Fact]
    public void WhatChangesWhileTheSaveIsWrittenGoesUpWithTheNextOne()
    {
        SignIn();
        // Until nothing else changes the save.
        Run(70);
        Level = 3;
        // The handler changes Level while the save is being written, so the running upload may
        // carry 3. The change to 4 must still count as unsent and go up within the next interval.
        Manager.Saving += static () => Level = 4;
        Manager.UploadProfile();
        Run(33);
        Assert.Equal(4, LevelOnServer());
    }

    [Fact]
    public void AnUploadThatHadToWaitForANewTokenCounts()
    {
        SignIn();
        Level = 3;
        // Two days are enough for the token to run out, so the upload first has to obtain a new
        // one.
        Now = Now.AddDays(2);
        Manager.UploadProfile();
        Run(1);
        // Equal SYN and ACK mean that the last version sent is also the last one confirmed. A lock
        // left closed would hold back later uploads.
        Assert.Equal((Manager.RemoteVersionSYN, false, false), (Manager.RemoteVersionACK, Manager.syncLock, Manager.InConflict));
    }

    [Fact]
    public void AnyOfSeveralUnansweredUploadsIsKnownAgainEvenAfterARestart()
    {
        SignIn();
        // Level goes 1, 2, 3, and only the upload with 2 reaches the server, without its answer
        // getting back. After the restart the device is at 3 and finds 2 on the server, which it
        // must recognise as its own earlier upload and not as another device's save.
        foreach (var arrives in new[] { false, true, false })
        {
            Tamper = (_, pass) =>
            {
                // Passing the request on before throwing lets the server store the upload while
                // the client sees only a lost connection.
                if (arrives)
                    pass();
                throw new HttpRequestException("lost");
            };
            Level++;
            Manager.UploadProfile();
            Run(1);
        }
        Tamper = null;
        Start();
        Assert.True(Answer(Manager.GetOrCreateProfile));
        Run(33);
        Assert.Equal(3, LevelOnServer());
        Assert.DoesNotContain(Lines, static line => line.Contains("profile conflict", StringComparison.Ordinal));
    }

    [Fact]
    public void AnUploadIsKnownAgainHoweverTheServerWritesItOut()
    {
        SignIn();
        Level = 3;
        Common.Marketing.Campaign = "ü/{";
        Manager.UploadProfile();
        Tamper = static (_, _) => throw new HttpRequestException("lost");
        Run(1);
        // Written turns the order of the properties round and writes 3 as 3.0, so the text differs
        // while the content is the same. Recognition must therefore compare content, and the
        // NotEqual below proves that the texts really differ.
        var sent = new Profile
        {
            Version = Manager.RemoteVersionSYN,
            Json = Written(JsonNode.Parse(Manager.ToJson()))!.ToJsonString(),
        };
        Assert.NotEqual(Manager.ToJson(), sent.Json);
        bool? answer = null;
        Manager.OnServerProfileConfict(sent, success => answer = success);
        Assert.Equal((true, false, sent.Version), (answer, Manager.InConflict, Manager.RemoteVersionACK));

        // Now one value differs: the level is 4 where 5 was uploaded. The confirmed version goes
        // back to 0 because a match with it would settle the question without a look at the
        // content. The version equals the local one, so only the content can reveal the conflict.
        sent.Json = sent.Json.Replace("\"maxLevel\":3.0", "\"maxLevel\":4.0", StringComparison.Ordinal);
        Manager.RemoteVersionACK = 0;
        Level = 5;
        Manager.UploadProfile();
        sent.Version = Manager.LocalVersion;
        Manager.OnServerProfileConfict(sent, null);
        Assert.True(Manager.InConflict);

        // From back to front, and whole numbers with a point.
        static JsonNode? Written(JsonNode? node) =>
            node switch
            {
                JsonObject all => new JsonObject(
                    all.Reverse().Select(static each => KeyValuePair.Create(each.Key, Written(each.Value)))
                ),
                JsonArray all => new JsonArray([.. all.Select(Written)]),
                JsonValue value when value.TryGetValue(out int whole) => JsonNode.Parse($"{whole}.0"),
                _ => node?.DeepClone(),
            };
    }

    /// <summary>
    /// The server's own number is adopted whether it is small or far ahead. Level changes to 4
    /// between the upload and its answer, so LocalVersion has to end above the adopted number, or
    /// that change would look as if it had been sent.
    /// </summary>
    [Theory]
    [InlineData(7)]
    [InlineData(1_000_000)]
    public void AServerMayCountVersionsItself(ulong counted)
    {
        SignIn();
        Level = 3;
        Manager.RemoteVersionACK = 1;
        Reply(new SUpdateProfile { Profile = new() { Version = counted } });
        Manager.UploadProfile();
        Level = 4;
        Run(1);
        Assert.Equal(counted, Manager.RemoteVersionACK);
        // The change that came meanwhile still has to go up.
        Assert.True(Manager.LocalVersion > counted);
    }

    [Theory]
    [InlineData(true, 40)]
    [InlineData(false, 5)]
    public void AConflictHoldsTheAnswerAndTheUploadsUntilEitherSaveIsKept(bool useServer, int level)
    {
        SignIn();
        AnotherDeviceWrites(Manager.LocalVersion + 100);
        Level = 5;
        // The push id and the device id belong to this device and survive even when the server's
        // save is taken. The name belongs to the save: the other save has none, so it becomes
        // empty in that case.
        Common.FirebaseInstanceId = "push";
        Common.Name = "Ada";
        var device = Common.DeviceId;
        var answers = new List<bool>();
        var replaced = Heard<ProfileReplacedEvent>();
        Manager.GetOrCreateProfile(answers.Add);
        // Forty seconds are longer than an upload interval, yet the server still has 40 and the
        // caller has no answer. Both wait for ResolveProfileConfict.
        Run(40);
        Assert.Equal((true, 0, 40), (Manager.InConflict, answers.Count, LevelOnServer()));

        Manager.ResolveProfileConfict(Manager.InConflictProfile!, useServer);
        Assert.Equal([true], answers);
        Assert.Equal(
            (useServer ? "" : "Ada", useServer ? 1 : 0, "push", device),
            (Common.Name, replaced.Count, Common.FirebaseInstanceId, Common.DeviceId)
        );
        // The kept save gets three seconds to go up before the restart. With the server's save
        // both sides end at 40, with the device's at 5.
        Run(3);
        Start();
        Assert.True(Answer(Manager.GetOrCreateProfile));
        Assert.Equal((level, level), (Level, LevelOnServer()));
    }

    [Fact]
    public void AnotherDeviceThatCountedToTheSameNumberIsStillAConflict()
    {
        SignIn();
        Level = 5;
        // The version is the same as the local one but the content is not, so equal numbers alone
        // must not pass as agreement.
        AnotherDeviceWrites(Manager.LocalVersion);
        Manager.UploadProfile();
        Run(1);
        Assert.True(Manager.InConflict);
    }

    /// <summary>
    /// The texts are empty, without sections, of the wrong kind, with a null section and cut off
    /// before the end.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("[1]")]
    [InlineData("""{"StorageGame": null}""")]
    [InlineData("""{"StorageGame": {"maxLevel": 4""")]
    public void AProfileThatIsNoSaveNeverReplacesThisOne(string json)
    {
        Level = 5;
        var profile = new Profile
        {
            Json = json,
            Version = 99,
            Force = true,
        };
        // Even Force does not let an unreadable profile in. The first one raises no conflict, the
        // second does, and resolving in its favour is refused, so Level stays 5 and no version is
        // confirmed.
        Manager.OnServerProfileConfict(profile, null);
        Assert.False(Manager.InConflict);
        Manager.OnServerProfileConfict(profile, null);
        Assert.False(Manager.ResolveProfileConfict(profile, true));
        Assert.Equal((5, true, 0ul), (Level, Manager.InConflict, Manager.RemoteVersionACK));
    }

    [Fact]
    public void TheVersionThatTheServerConfirmedIsNoConflictEvenWhenItsTextIsDamaged()
    {
        SignIn();
        Level = 3;
        Manager.UploadProfile();
        Run(1);
        bool? answer = null;
        // The version equals the confirmed one, which is enough for a success. The text, a lone
        // brace, does not matter then.
        Manager.OnServerProfileConfict(new() { Version = Manager.RemoteVersionACK, Json = "{" }, success => answer = success);
        Assert.Equal((true, false), (answer, Manager.InConflict));
    }

    [Fact]
    public void AForcedProfileIsTakenUnasked()
    {
        Level = 5;
        var conflicts = Heard<ProfileConflictEvent>();
        // Force replaces the save without a ProfileConflictEvent, although the level drops from 5
        // to 2. Both version numbers are taken from the profile.
        Manager.OnServerProfileConfict(
            new()
            {
                Json = """{"StorageGame": {"maxLevel": 2}}""",
                Version = 1,
                Force = true,
            },
            null
        );
        Assert.Equal((2, 1ul, 1ul, 0), (Level, Manager.LocalVersion, Manager.RemoteVersionACK, conflicts.Count));
    }

    [Fact]
    public void TheGameCatchesUpWithAServerThatWasGoneAndHasLostEverything()
    {
        SignIn();
        var thrownOut = Heard<AccountLoginOtherDeviceEvent>();
        Tamper = static (_, _) => throw new HttpRequestException("refused");
        Level = 9;
        Run(200);
        Tamper = null;
        // The new server knows neither the player nor the token. Within 95 seconds the client has
        // to sign in again and upload level 9, without reporting that another device took over the
        // account.
        Server = NewServer();
        Run(95);
        Assert.Equal((9, 9, false, 0), (Level, LevelOnServer(), Manager.InConflict, thrownOut.Count));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NoBadLineCostsProgressOrAsksAQuestion(int seed)
    {
        // The seed fixes the order of faults and pauses, so a failing case can be repeated.
        var random = new Random(seed);
        var held = new Queue<Action>();
        Tamper = Spoil;
        var conflicts = Heard<ProfileConflictEvent>();
        Account.Login(null);
        for (var level = 1; level <= 300; level++)
        {
            // Checked before each step, so a save replaced by an older one is noticed in the round
            // after it happened.
            Assert.Equal(level - 1, Level);
            Level = level;
            Manager.SyncForceRemote = true;
            Run(random.Next(2, 30));
            // At most one late answer is delivered per round, the oldest first, so it may come
            // long after its request has ended.
            if (held.TryDequeue(out var deliver))
                deliver();
            if (level % 25 == 0)
                Now = Now.AddDays(1);
        }
        Tamper = null;
        // With the line clean again, the last level has time to reach the server.
        Run(200);
        Assert.Empty(conflicts);
        Assert.Equal((300, 300), (Level, LevelOnServer()));
        // Guards against a client that stops sending after a fault, which would leave the test
        // with little to prove.
        Assert.True(Requests.Count > 150, $"only {Requests.Count} requests");

        Task<HttpResponseMessage> Spoil(HttpRequestMessage request, Func<HttpResponseMessage> pass)
        {
            // Numbers 0 to 7 each cause one fault, 8 and 9 let the exchange through unharmed. From
            // 2 on the server has already handled the request, so only its answer suffers.
            var fault = random.Next(10);
            // The request never arrives, or it arrives twice.
            if (fault == 0)
                return Never;
            if (fault == 1)
                pass();
            var response = pass();
            var body = BytesOf(response.Content);
            // The answer is lost, cut, noise, from somebody else, without its headers, or late.
            switch (fault)
            {
                case 2:
                    return Never;
                case 3:
                    response.Content = new ByteArrayContent(body[..random.Next(body.Length)]);
                    break;
                case 4:
                    var noise = new byte[random.Next(40)];
                    random.NextBytes(noise);
                    response.Content = new ByteArrayContent(noise);
                    break;
                case 5:
                    response.StatusCode = HttpStatusCode.BadGateway;
                    break;
                case 6:
                    response.Headers.Clear();
                    break;
                case 7:
                    var late = new TaskCompletionSource<HttpResponseMessage>();
                    held.Enqueue(() => late.SetResult(response));
                    return late.Task;
            }
            return Task.FromResult(response);
        }
    }

    [Fact]
    public void TheServersSaveIsTakenOnlyWhileThereIsAConflict()
    {
        SignIn();
        AnotherDeviceWrites(Manager.LocalVersion + 100);
        Level = 5;
        // Without a conflict the call must leave the save alone, although a foreign save already
        // lies on the server. Only GetOrCreateProfile discovers it, and then the same call takes
        // level 40.
        Manager.ResolveProfileConfictWithServer();
        Assert.Equal(5, Level);
        Manager.GetOrCreateProfile(static _ => { });
        Run(1);
        Manager.ResolveProfileConfictWithServer();
        Assert.Equal((40, false), (Level, Manager.InConflict));
    }

    /// <summary>
    /// Writes a save for the same player under another device id. The request goes through Api
    /// directly and without callbacks, so Manager learns nothing of it and meets the foreign save
    /// only at its next exchange.
    /// </summary>
    private void AnotherDeviceWrites(ulong version)
    {
        var json =
            $$"""{"StorageCommon": {"playerId": {{Common.PlayerId}}, "deviceId": "other"}, "StorageGame": {"maxLevel": 40} }""";
        Api.Send<CUpdateProfile, SUpdateProfile>(
            new()
            {
                Profile = new() { Json = json, Version = version },
                OldVersion = Manager.RemoteVersionACK,
            },
            null,
            null
        );
    }

    private int LevelOnServer() =>
        System.Text.Json.JsonElement.Parse(JsonOnServer()).GetProperty(nameof(StorageGame)).GetProperty("maxLevel").GetInt32();

    /// <summary>
    /// Fetches the profile past Manager, so reading does not disturb the sync state. The 0.3
    /// seconds let the answer be delivered; without one the text stays empty and LevelOnServer
    /// fails while parsing it.
    /// </summary>
    private string JsonOnServer()
    {
        var json = "";
        Api.Send<CGetProfile, SGetProfile>(new(), null, (_, _, reply) => json = reply!.Profile.Json);
        Run(0.3f);
        return json;
    }
}

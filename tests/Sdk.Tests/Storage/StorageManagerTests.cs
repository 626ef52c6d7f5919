/*
 * Drives StorageManager by hand through saving, loading, uploading and refreshing. Restart, from
 * the fixture, drops the singletons and loads again from Preferences, so a value that is still
 * there afterwards was saved. Time reaches the manager as the seconds given to Tick, and the sums
 * of those seconds decide what is due. Tests set LocalVersion and RemoteVersionACK directly to
 * reach states that would otherwise need a server.
 */
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Sdk.Tests.Storage;

public class StorageManagerTests : SaveFixture
{
    private const string Data = "StorageData";
    private const string Version = "StorageVersion";
    private const string Ack = "RemoteStorageVersion";

    /// <summary>
    /// Preferences holds encoded text, so it is read through Utils. The fallback "nothing" makes a
    /// missing key show up in a failed comparison.
    /// </summary>
    private static string Decoded(string key) => Utils.ReadFromLocal(key, "nothing");

    [Fact]
    public void ASaveComesBackAtTheNextStart()
    {
        Restart();
        Assert.Equal("0", Decoded(Ack));
        Manager.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = 12;
        Manager.GetStorage<StorageGame>().CoinData.Add(1, new());
        Manager.GetStorage<StorageGame>().CoinData[1].SetValue(5000);
        var version = Manager.LocalVersion;
        Manager.SaveToLocal();

        // Saving must not count as a change itself, or the local version would run ahead of the
        // server with nothing new to send.
        Assert.Equal(version, Manager.LocalVersion);
        Assert.Equal($"{version}", Decoded(Version));
        Assert.StartsWith("{\"StorageCommon\":{\"playerId\":0,", Decoded(Data), StringComparison.Ordinal);
        Restart();
        Assert.Equal(12, Manager.GetStorage<StorageSolitaire>().CurrentSolitaireLevel);
        Assert.Equal(5000, Manager.GetStorage<StorageGame>().CoinData[1].GetValue());
        Assert.Equal((ulong)Utils.TotalMilliseconds(), Manager.GetStorage<StorageCommon>().UpdatedAt);
        Assert.Equal(version, Manager.LocalVersion);
    }

    [Fact]
    public void ChangesAreSavedWithinASecondAndForcedOnesAtOnce()
    {
        Restart();
        var game = Manager.GetStorage<StorageGame>();
        // Deletes the saved data before the tick, so that finding the key afterwards proves that
        // this very tick wrote it.
        bool SavedAfter(float dt)
        {
            Preferences.DeleteKey(Data);
            Manager.Tick(dt);
            return Preferences.HasKey(Data);
        }

        game.MaxLevel = 1;
        // The wait has to be exceeded: 1 second is not enough, 1.1 is. It runs on without changes,
        // so the second change is saved at 0.5 + 0.4 + 0.2 = 1.1 seconds after the last save, only
        // 0.6 after it was made.
        Assert.False(SavedAfter(1));
        Assert.True(SavedAfter(0.1f));
        Assert.False(SavedAfter(0.5f));
        game.MaxLevel = 2;
        Assert.False(SavedAfter(0.4f));
        Assert.True(SavedAfter(0.2f));
        Manager.Tick(0.1f);
        // The table of records marks this field for the next frame.
        game.MaxWorld = 10001;
        Assert.True(SavedAfter(0.01f));
        Assert.False(SavedAfter(0.9f));
    }

    [Fact]
    public void AnUnreadableSaveIsKeptAndDoesNotStopTheStart()
    {
        Restart();
        Manager.GetStorage<StorageGame>().MaxLevel = 9;
        Manager.RemoteVersionACK = 5;
        Manager.LocalVersion = 7;
        Manager.SaveToLocal();
        var data = Preferences.GetString(Data);
        var version = Preferences.GetString(Version);

        // Only the version is lost: the save goes on above what the server has.
        Preferences.SetString(Version, "???");
        Restart();
        // The lost version becomes one more than the acknowledged one, 5 + 1 = 6, not the 7 that
        // was saved.
        Assert.Equal((9, 6ul, 5ul), (Manager.GetStorage<StorageGame>().MaxLevel, Manager.LocalVersion, Manager.RemoteVersionACK));

        // The records are lost: the server must not take the empty ones for newer.
        foreach (var damaged in new[] { "???", data[..^8], Text("{\"a"), Text("[]") })
        {
            // Put back in each round, because the save at the end of the round before has
            // overwritten it. The zeros below then show that even a readable version is dropped
            // along with its records.
            Preferences.SetString(Version, version);
            Preferences.SetString(Data, damaged);
            Restart();
            Assert.Equal(
                (0, 0ul, 0ul, 0ul),
                (
                    Manager.GetStorage<StorageGame>().MaxLevel,
                    Manager.LocalVersion,
                    Manager.RemoteVersionACK,
                    Manager.RemoteVersionSYN
                )
            );
            // The new save comes first, to show that it leaves the damaged text in place under one
            // of the numbered keys.
            Manager.SaveToLocal();
            Assert.Contains(
                damaged,
                new[] { "", "2", "3", "4" }.Select(number => Preferences.GetString($"{Data}.damaged{number}"))
            );
        }

        static string Text(string json) => Convert.ToBase64String(RijndaelManager.Instance.EncryptStringToBytes(json));
    }

    [Fact]
    public void UploadsWaitForTheirTime()
    {
        Restart();
        var starts = 0;
        var online = false;
        // The result tells the manager whether the upload began. While it is false,
        // SyncForceRemote stays set and a later tick tries again.
        Manager.StartUpload = () =>
        {
            if (online)
                starts++;
            return online;
        };
        // A change that wants to be uploaded waits for the connection, and then goes once.
        Manager.GetStorage<StorageCommon>().Extensions["a"] = "b";
        Manager.Tick(0.1f);
        Assert.True(Manager.SyncForceRemote);
        online = true;
        Manager.Tick(0.1f);
        Manager.Tick(0.1f);
        Assert.Equal(1, starts);
        // Half a minute later the next is due, but not in a conflict, nor when the server has it all.
        Manager.Tick(30);
        Assert.Equal(2, starts);
        Manager.InConflict = true;
        Manager.Tick(31);
        Manager.InConflict = false;
        Manager.RemoteVersionACK = Manager.LocalVersion;
        Manager.Tick(31);
        Assert.Equal(2, starts);
    }

    [Fact]
    public void DeviceFactsAreRefreshedEverMoreRarely()
    {
        Restart();
        var times = new List<int>();
        var second = 0;
        Manager.RefreshAttribution = _ => times.Add(second);
        // A little more than a second each, since the waits must be exceeded.
        for (second = 1; second <= 260; second++)
            Manager.Tick(1.0001f);
        // The gaps double from 2 to 64 seconds and then stay there: 63 + 64 = 127, 127 + 64 = 191,
        // 191 + 64 = 255. The callback reads the loop variable when it is called, hence the
        // numbers.
        Assert.Equal([1, 3, 7, 15, 31, 63, 127, 191, 255], times);
        Assert.Equal((int)Platform.Google, Manager.GetStorage<StorageCommon>().Platform);
    }

    [Fact]
    public void ANewVersionOfTheGameIsToldOnce()
    {
        Restart();
        var changes = new List<string>();
        EventManager.Instance.Subscribe<NativeVersionChanged>(change => changes.Add($"{change.OldVersion} {change.NewVersion}"));
        BIManager.Instance.Queued += message =>
        {
            if (((BiEventCommon)message).CommonGameEvent is { } told)
                changes.AddRange([$"{told.CommonGameEventType}", .. told.Params]);
        };
        Manager.GetStorage<StorageCommon>().NaviveVersion = "7";
        Manager.UpdateStorageCommon();
        Manager.UpdateStorageCommon();
        var now = $"{DeviceHelper.GetVersionCode()}";
        // The subscriber hears of the change before the analytics message is queued. The second
        // update adds nothing, since the stored version is current by then.
        Assert.Equal(["7 " + now, "NativeVersionChanged", "7", now], changes);
    }

    [Fact]
    public void TheOldMainRecordIsNeverSaved()
    {
        Restart();
        // StorageMain is not among the roots that the fixture registers, so it can't be looked up.
        // StorageManager.Main still gives a record to write to, but the next read shows nothing of
        // it.
        Assert.Throws<KeyNotFoundException>(Manager.GetStorage<StorageMain>);
        Assert.Null(Manager.TryGetStorage<StorageMain>());
        StorageManager.Main.CommonData.RateUs = true;
        Assert.False(StorageManager.Main.CommonData.RateUs);
        Manager.FromJson("""{"StorageMain":{"removeAd":true},"StorageGame":{"maxLevel":3}}""");
        Assert.Equal(3, Manager.GetStorage<StorageGame>().MaxLevel);
        Assert.DoesNotContain("StorageMain", Manager.ToJson(), StringComparison.Ordinal);
    }

    [Fact]
    public void ANewPlayerIsSeededOnceUntilAllIsCleared()
    {
        Restart();
        Assert.True(StorageManager.RunOnce(() => Manager.GetStorage<StorageGame>().MaxLevel = 1));
        Assert.False(StorageManager.RunOnce(() => Assert.Fail("again")));
        Manager.ClearAll();
        Assert.Equal((0, 0ul), (Manager.GetStorage<StorageGame>().MaxLevel, Manager.LocalVersion));
        // Starting again shows that the saved copy is cleared too, not just the records in memory,
        // and that RunOnce has forgotten its first run.
        Restart();
        Assert.Equal(0, Manager.GetStorage<StorageGame>().MaxLevel);
        Assert.True(StorageManager.RunOnce(() => { }));
    }
}

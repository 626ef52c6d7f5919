using Engine;
using Engine.Data;
using Engine.UI;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Tests.Home;

/// <summary>The player's progress after a kill or a disk error, and the message that she gets.</summary>
public sealed class SavedProgressTests : IDisposable
{
    private readonly Player player;

    public SavedProgressTests()
    {
        // The errors that these tests cause are expected.
        Log.Sink = null;
        player = new Player();
    }

    private static string Notice =>
        UIManager
            .Instance.GetOpenedWindowByPath(WindowClasses.PathOf<NoticeController>())
            ?.Node.Find<Label>("Root/MiddleGroup/Title")!
            .Text
        ?? "";

    public void Dispose() => player.Dispose();

    [Fact]
    public void AWinIsOnDiskWhollyOrNotAtAll()
    {
        player.Enter();
        StorageManager.Instance.SaveToDisk();
        var before = Player.Owns;
        // A save as soon as the coins come in must already contain the whole win.
        BIManager.Instance.Queued += static _ => StorageManager.Instance.SaveToDisk();
        EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass);
        var after = Player.Owns with { Level = before.Level + 1 };
        Assert.True(after.Coins > before.Coins && after.Stars > before.Stars);

        // After a kill the disk holds one of the last two writes.
        var last = File.ReadAllBytes(player.PathOf(Preferences.FileName));
        var earlier = File.ReadAllBytes(player.PathOf(Preferences.FileName + ".old"));
        foreach (var (onDisk, expected) in new[] { (earlier, before), (last, after) })
        {
            // The game that still runs must not write any more.
            Preferences.Use(new PreferenceStore());
            File.WriteAllBytes(player.PathOf(Preferences.FileName), onDisk);
            File.Delete(player.PathOf(Preferences.FileName + ".old"));
            player.Start();
            Assert.Equal(expected, Player.Owns);
            player.Restart();
            Assert.Equal(expected, Player.Owns);
        }
    }

    [Theory]
    [InlineData("keys.json*")]
    [InlineData("preferences.json*")]
    [InlineData("*.json*")]
    public void ASaveThatOnlyTheServerStillHoldsComesBack(string files)
    {
        StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = 4;
        CardPlayerModle.Instance.AddPlayerCoin(4321, null);
        // Every thirty seconds the save is sent.
        player.Do("wait 33");
        var before = Player.Owns;
        player.Quit();
        Lose(files);
        Assert.Equal(before, Player.Owns);
        Assert.Contains("restored", Notice, StringComparison.Ordinal);
        player.Do("tap YesButton\nwait 1");
        Assert.Empty(Notice);
        player.Restart();
        Assert.Equal((before, ""), (Player.Owns, Notice));
    }

    [Fact]
    public void AResetIsToldUntilItWasRead()
    {
        player.Quit();
        Lose("keys.json*", "server.db*");
        Assert.Contains("a new one begins", Notice, StringComparison.Ordinal);
        UIManager.Instance.CloseAllOpenWindows();
        player.Do("wait 0.5\ntap YesButton\nwait 1");
        Assert.Empty(Notice);
    }

    [Fact]
    public void AFullDiskIsTold()
    {
        if (!File.Exists("/dev/full"))
            return;
        StorageManager.Instance.SaveToDisk();
        File.CreateSymbolicLink(player.PathOf(Preferences.FileName + ".new"), "/dev/full");
        StorageManager.Instance.SaveToDisk();
        player.Do("wait 0.1");
        Assert.Contains("disk is full", Notice, StringComparison.Ordinal);
    }

    /// <summary>Deletes these files, and starts the game again.</summary>
    private void Lose(params string[] patterns)
    {
        Preferences.Flush();
        Preferences.Use(new PreferenceStore());
        foreach (var file in patterns.SelectMany(pattern => Directory.GetFiles(player.Folder, pattern)))
            File.Delete(file);
        player.Start("tap AgreeButton");
    }
}

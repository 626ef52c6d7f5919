/*
 * Damages the files of a player's folder in many ways and checks which copy the next start plays
 * on, what news it gives and what stays on the disk. The constructor plays two games and keeps the
 * bytes of their files: a foreign one, and then the player's own, which is left in the folder for
 * the test. A test changes files, calls Start to open the folder and load again, and reads Level,
 * whose number tells which copy was taken. News empties the queue of messages, so a second call
 * shows only what came later.
 */
using Engine.Data;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Tests.Storage;

/// <summary>
/// Whatever happens to the files of the player's folder, the best copy is played on and nothing strange is written over.
/// </summary>
public sealed class RecoveryTests : SaveFixture
{
    private const string Save = "preferences.json";
    private const string OldSave = "preferences.json.old";
    private const string Keys = "keys.json";
    private const string OldKeys = "keys.json.old";
    /// <summary>
    /// Level in the newest own save. The older copy holds one less, because PlayTo saves twice, and
    /// Before must follow if this changes.
    /// </summary>
    private const int Newest = 12;
    private const int Before = 11;
    /// <summary>
    /// Far enough from the own levels that 3 or 2 can only come from a foreign copy.
    /// </summary>
    private const int Strangers = 3;

    /// <summary>
    /// The order matters: harms are matched by position, and each save lies two places before its
    /// keys.
    /// </summary>
    private static readonly string[] Files = [Save, OldSave, Keys, OldKeys];

    private readonly Dictionary<string, byte[]> own;
    private readonly Dictionary<string, byte[]> foreign;

    public RecoveryTests()
    {
        // The foreign game comes first, since PlayTo empties the folder and the tests expect to
        // begin with the player's own files.
        foreign = PlayTo(Strangers);
        own = PlayTo(Newest);
    }

    private enum Harm
    {
        None,
        Missing,
        Cut,
        Foreign,

        /// <summary>Keys lie where the save belongs, or the other way round.</summary>
        Swapped,
    }

    private static int Level
    {
        get => Manager.GetStorage<StorageSolitaire>().CurrentSolitaireLevel;
        set => Manager.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = value;
    }

    [Fact]
    public void EveryMixOfHarmLeavesTheBestCopyInPlay()
    {
        // Five kinds of harm on four files give 625 mixes.
        var kinds = Enum.GetValues<Harm>();
        // One harm for each of the four files.
        foreach (var harms in from a in kinds from b in kinds from c in kinds from d in kinds select new[] { a, b, c, d })
        {
            var name = string.Join(' ', harms);
            var strange = Damage(harms);
            var ownLevel = OwnLevel(harms);
            // The player's own copy goes before a foreign one, even if the foreign one is in
            // better order.
            var expected = ownLevel > 0 ? ownLevel : ForeignLevel(harms);

            Start();
            Assert.Equal((name, expected), (name, Level));
            // A reset is told only if there was something to lose; a folder with no files at all
            // is just a new player.
            var hasLostAll = expected == 0 && harms.Any(harm => harm != Harm.Missing);
            Assert.Equal((name, hasLostAll), (name, News().Contains(SaveNews.Reset)));
            // Two saves, so that the older copy is renewed as well as the newest.
            SaveAt(20);
            SaveAt(21);
            // Compares contents and not names, so a file may be set aside under any name in the
            // folder.
            var left = Directory.GetFiles(Folder).Select(File.ReadAllBytes).ToList();
            // What was strange lies aside, unless the game plays on with it.
            if (expected == ownLevel)
                Assert.True(strange.TrueForAll(bytes => left.Exists(kept => kept.SequenceEqual(bytes))), name);

            // Both keys are whole again, so either may go.
            File.Delete(In(harms[0] == Harm.None ? Keys : OldKeys));
            Start();
            // With one of the two keys gone, the start still finds level 21 and has nothing to
            // report.
            Assert.Equal((name, 21, 0), (name, Level, News().Count));
        }
    }

    [Theory]
    [InlineData(Keys)]
    [InlineData(Keys, OldKeys)]
    public void ASaveComesBackWithItsKeys(params string[] returned)
    {
        // Without either of its keys the save cannot be read, so the start begins anew and says
        // so.
        File.Delete(In(Keys));
        File.Delete(In(OldKeys));
        Start();
        Assert.Equal([SaveNews.Reset], News());
        // Nine saves of the new game must not push out the old save that was set aside.
        for (var save = 0; save < 9; save++)
            SaveAt(save % 3);

        foreach (var name in returned)
            File.WriteAllBytes(In(name), own[name]);
        Start();
        Assert.Equal(Newest, Level);
        Assert.Equal([SaveNews.Restored], News());

        // The game that lost does not come back when the winner starts over.
        Manager.ClearAll();
        Start();
        Assert.Equal(0, Level);
    }

    [Theory]
    [InlineData(OldSave, Save)]
    [InlineData(Save + ".new", Save)]
    [InlineData(Save + ".new", OldSave)]
    public void TheLaterCopyWinsWhereverItLies(string later, string earlier)
    {
        // The newest bytes go to one place and the older ones to another, so the choice has to
        // rest on the contents and not on the file name.
        File.Delete(In(Save));
        File.WriteAllBytes(In(later), own[Save]);
        File.WriteAllBytes(In(earlier), own[OldSave]);
        Start();
        Assert.Equal(Newest, Level);
    }

    [Fact]
    public void KeysWithABrokenSealAreBetterThanNone()
    {
        // The extra line break leaves the keys readable but no longer matching their seal, and
        // there is no second copy to turn to.
        File.AppendAllText(In(Keys), "\n");
        File.Delete(In(OldKeys));
        Start();
        Assert.Equal(Newest, Level);
    }

    [Theory]
    [InlineData(Save)]
    [InlineData(OldKeys)]
    public void AnUnreadableFileStopsTheStartAndNothingIsWritten(string name)
    {
        // The open handle shares nothing, so Start cannot read the file and must name it in its
        // message.
        using (File.Open(In(name), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Contains(name, Assert.Throws<UnreadableFileException>(Start).Message, StringComparison.Ordinal);
        // The lock is gone by now, so a write could succeed; the folder must still hold exactly
        // the bytes from before.
        Preferences.SetInt("late", 1);
        Preferences.Flush();
        Assert.Equal(own, Contents());
    }

    [Fact]
    public void AFolderInTheFilesPlaceIsNoMissingFile()
    {
        File.Delete(In(Save));
        // File.Exists is false for a folder, so a start that relied on it would take the save for
        // missing.
        Directory.CreateDirectory(In(Save));
        Assert.Throws<UnreadableFileException>(Start);
    }

    [Fact]
    public void ALockThatGoesAwayIsWaitedFor()
    {
        var held = File.Open(In(Save), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        // The lock is let go after 150 milliseconds, while Start is already trying, and no news
        // may come of it.
        new Thread(() =>
        {
            Thread.Sleep(150);
            held.Dispose();
        }).Start();
        Start();
        Assert.Equal((Newest, 0), (Level, News().Count));
    }

    [Fact]
    public void ADiskThatTakesNothingIsToldOnceAndTheSaveFollowsLater()
    {
        Start();
        // A folder where the new save is first written makes every write fail until it is deleted.
        var blocker = Directory.CreateDirectory(In(Save + ".new"));
        SaveAt(13);
        Assert.Equal([SaveNews.CannotWrite], News());
        SaveAt(14);
        // The second failure is not told again; level 14 is only in memory so far.
        Assert.Empty(News());
        blocker.Delete();
        // Nothing changes any more, and the game is killed a little later.
        StorageManager.Instance.Tick(10);
        // Tick has to have written the save by itself, without any new change, because this ends
        // the game before the next start.
        Preferences.Abandon();
        Start();
        Assert.Equal(14, Level);
    }

    [Fact]
    public void AWriteThatFailsInTheBackgroundIsNoSuccessForWhoeverWaits()
    {
        Start();
        Directory.CreateDirectory(In(Save + ".new"));
        using var failing = new ManualResetEventSlim();
        // The handler keeps the failing write busy for a while after its signal, so that Flush
        // comes while it is still under way and has to return its failure.
        SafeFile.Failed += Linger;
        StorageManager.Instance.SaveToLocal();
        Assert.True(failing.Wait(10_000));
        // The event is static and would otherwise still call the handler in later tests.
        SafeFile.Failed -= Linger;
        Assert.False(Preferences.Flush());

        void Linger(string path, Exception error)
        {
            failing.Set();
            Thread.Sleep(100);
        }
    }

    [Fact]
    public void WithinOneWriteNoPreferenceReachesTheDiskWithoutItsSave()
    {
        Start();
        SaveAt(Newest);
        var before = Contents()[Save];
        Manager.InOneWrite(() =>
        {
            Level++;
            Preferences.SetInt("PaidFor", Level);
            // Inside the action a save is refused and the file keeps its bytes, so level and
            // preference can only arrive together.
            Assert.False(Manager.SaveToDisk());
            Assert.Equal(before, Contents()[Save]);
        });
        Assert.True(Manager.SaveToDisk());
        Start();
        // Both have become 13 with the one write after the action.
        Assert.Equal((Newest + 1, Newest + 1), (Level, Preferences.GetInt("PaidFor")));
    }

    /// <summary>The level of the best copy that the player's own files still hold; 0 for none.</summary>
    private static int OwnLevel(Harm[] harms)
    {
        // Either of the two keys opens the saves; with neither, no save counts.
        if (!HasOwn(Keys) && !HasOwn(OldKeys))
            return 0;
        if (HasOwn(Save))
            return Newest;
        return HasOwn(OldSave) ? Before : 0;

        // A file also survives in its partner's place: if keys.json is Swapped, it holds the bytes
        // of the save, even when the save itself is missing. The pairs are 0 with 2 and 1 with 3.
        bool HasOwn(string name)
        {
            var file = Array.IndexOf(Files, name);
            return harms[file] == Harm.None || harms[Swapped(file)] == Harm.Swapped;
        }
    }

    private static int ForeignLevel(Harm[] harms)
    {
        if (!IsForeign(Keys) && !IsForeign(OldKeys))
            return 0;
        if (IsForeign(Save))
            return Strangers;
        return IsForeign(OldSave) ? Strangers - 1 : 0;

        // Foreign files are only ever put in their own places, so one look is enough here.
        bool IsForeign(string name) => harms[Array.IndexOf(Files, name)] == Harm.Foreign;
    }

    /// <summary>The place of the keys for that of their save, and the other way round.</summary>
    private static int Swapped(int file) => (file + 2) % Files.Length;

    /// <summary>Makes the folder anew with one harm for each file, and returns what it holds of cut and foreign files.</summary>
    private List<byte[]> Damage(Harm[] harms)
    {
        Empty();
        var strange = new List<byte[]>();
        for (var i = 0; i < Files.Length; i++)
        {
            var whole = own[Files[i]];
            if (harms[i] == Harm.Missing)
                continue;
            // A cut file keeps its first half and a few bytes more, depending on its place.
            var bytes = harms[i] switch
            {
                Harm.Cut => whole[..(whole.Length / 2 + i)],
                Harm.Foreign => foreign[Files[i]],
                Harm.Swapped => own[Files[Swapped(i)]],
                _ => whole,
            };
            File.WriteAllBytes(In(Files[i]), bytes);
            // Swapped files are the player's own, so they are not among those that must be kept
            // aside.
            if (harms[i] is Harm.Cut or Harm.Foreign)
                strange.Add(bytes);
        }
        return strange;
    }

    private static List<SaveNews> News()
    {
        var all = new List<SaveNews>();
        while (PlayerFolder.TryTakeNews(out var news))
            all.Add(news);
        return all;
    }

    private static void SaveAt(int level)
    {
        Level = level;
        Manager.SaveToDisk();
    }

    private Dictionary<string, byte[]> PlayTo(int level)
    {
        // Emptying first takes the keys of the game before away, so the two games do not share
        // any.
        Empty();
        Start();
        SaveAt(level - 1);
        SaveAt(level);
        // The folder is closed before its files are read, so the copies are of a finished game.
        PlayerFolder.Open(null);
        return Contents();
    }

    private void Start()
    {
        // The folder must be open before the restart, which loads the save from it.
        PlayerFolder.Open(Folder);
        Restart();
    }

    private void Empty()
    {
        // Closed first, so that the game no longer works in the folder while its files are
        // deleted.
        PlayerFolder.Open(null);
        Array.ForEach(Directory.GetFiles(Folder), File.Delete);
    }

    private Dictionary<string, byte[]> Contents() =>
        Directory.GetFiles(Folder).ToDictionary(path => Path.GetFileName(path), File.ReadAllBytes);

    private string In(string name) => Path.Combine(Folder, name);
}

/*
 * Checks on a real disk that preferences and saved files survive abandonment, failed writes,
 * damage and killed processes, and that a folder has one owner at a time. Each test gets a
 * temporary folder of its own, deleted in Dispose. The kill test starts KillableWriter as separate
 * processes and uses its Content and VersionOf to judge what they left behind.
 */
using System.Diagnostics;
using System.Text;
using Engine.Data;

namespace Engine.Tests.Data;

public sealed class UserDataTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("user-data-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The value 1 shows that neither the 2, set but not saved before Abandon, nor the 3, set and
    /// flushed after it, reached the file. A new store reads it, so nothing comes from memory.
    /// </summary>
    [Fact]
    public void AbandonedPreferencesKeepWhatWasSavedAndNothingAfterIt()
    {
        Preferences.Open(folder);
        Preferences.SetInt("coins", 1);
        Preferences.Save();
        Preferences.SetInt("coins", 2);
        Preferences.Abandon();
        Preferences.SetInt("coins", 3);
        Preferences.Flush();
        Preferences.Open(null);
        Assert.Equal(1, new PreferenceStore(Path.Combine(folder, Preferences.FileName)).GetInt("coins"));
    }

    [Fact]
    public async Task AKillAtAnyMomentLeavesOneCompleteVersion()
    {
        // Each lane has its own file and its own seed, so the lanes kill 6 x 17 = 102 writers
        // without sharing any state.
        const int lanes = 6;
        await Task.WhenAll(Enumerable.Range(0, lanes).Select(lane => Task.Run(() => KillWriters(lane))));
        Assert.Empty(Directory.GetFiles(folder, "*.damaged*"));
    }

    private void KillWriters(int lane)
    {
        var file = Path.Combine(folder, $"save{lane}");
        var random = new Random(lane);
        var newest = 0;
        for (var kill = 0; kill < 17; kill++)
        {
            // The test runs under the dotnet host, whose "exec" starts this same assembly at
            // KillableWriter.Main with the file as its argument.
            using var writer = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!)
                {
                    ArgumentList = { "exec", typeof(KillableWriter).Assembly.Location, file },
                }
            )!;
            var wait = Stopwatch.StartNew();
            // The kill must come after this writer has saved something newer, or the check for
            // progress below would fail. The random 0 to 3 milliseconds then move the kill to
            // different points of a later write.
            while (VersionOnDisk(file) <= newest && wait.ElapsedMilliseconds < 20_000)
                Thread.Sleep(1);
            Thread.Sleep(random.Next(4));
            writer.Kill();
            writer.WaitForExit();

            var content = SafeFile.Read(file);
            Assert.NotNull(content);
            var version = KillableWriter.VersionOf(content);
            Assert.True(version > newest, $"version {version} came after {newest}");
            Assert.Equal(KillableWriter.Content(version), content);
            newest = version;
        }
    }

    /// <summary>
    /// Peeks at the first line only, without SafeFile.Read, which would set a damaged file aside.
    /// The wide sharing lets the writer replace the file meanwhile; a missing, busy or unreadable
    /// file counts as version 0.
    /// </summary>
    private static int VersionOnDisk(string file)
    {
        try
        {
            using var reader = new StreamReader(
                new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete)
            );
            return int.TryParse(reader.ReadLine(), out var version) ? version : 0;
        }
        catch (IOException)
        {
            return 0;
        }
    }

    [Fact]
    public void ADamagedFileIsSetAsideAndTheVersionBeforeUsed()
    {
        var file = Path.Combine(folder, "save");
        SafeFile.Write(file, "first"u8);
        SafeFile.Write(file, "second"u8);
        // An empty file, one cut short and one with a changed letter. Each is set aside by the
        // read, so the next damage is written to a new file, and "first" must survive all of them.
        foreach (var damage in new[] { "", "sec", "seconx\n#0011223344556677" })
        {
            File.WriteAllText(file, damage);
            Assert.Equal("first", Encoding.UTF8.GetString(SafeFile.Read(file)!));
        }
        // Longer than memory; the disk holds nothing of it.
        using (var endless = File.Create(file))
            endless.SetLength(3L << 30);
        Assert.Equal("first", Encoding.UTF8.GetString(SafeFile.Read(file)!));
        // Three damaged texts and the file of 3 GiB, which is more than one byte array can hold.
        Assert.Equal(4, Directory.GetFiles(folder, "save.damaged*").Length);

        SafeFile.Write(file, "third"u8);
        Assert.Equal("third", Encoding.UTF8.GetString(SafeFile.Read(file)!));
        Assert.Null(SafeFile.Read(Path.Combine(folder, "missing")));
    }

    [Fact]
    public void AFailedWriteSaysSoAndKeepsTheOldVersion()
    {
        var store = new PreferenceStore(Path.Combine(folder, "preferences.json"));
        store.SetInt("coins", 1);
        Assert.True(store.Flush());

        // A folder with this name stands where the store wants to write its new file, so the flush
        // fails before the old one is touched. Once it is gone, the same store must still know
        // that 2 is unsaved.
        var blocker = Directory.CreateDirectory(Path.Combine(folder, "preferences.json.new"));
        store.SetInt("coins", 2);
        Assert.False(store.Flush());
        Assert.Equal(1, new PreferenceStore(Path.Combine(folder, "preferences.json")).GetInt("coins"));

        blocker.Delete();
        Assert.True(store.Flush());
        Assert.Equal(2, new PreferenceStore(Path.Combine(folder, "preferences.json")).GetInt("coins"));
    }

    [Fact]
    public void PreferencesComeBackAsTheyWereKept()
    {
        var path = Path.Combine(folder, "preferences.json");
        var store = new PreferenceStore(path);
        // The bird has two halves, and somewhere a piece ends between them.
        var diary = "." + string.Concat(Enumerable.Repeat("\"🐦", 9999)) + string.Concat(Enumerable.Repeat("🐦", 9999));
        store.SetString("diary", diary);
        store.SetString("name", "Pélican \"+/=\" \n🐦");
        store.SetInt("level", int.MinValue);
        store.SetFloat("volume", 0.1f);
        store.SetFloat("whole", 2);
        store.SetString("gone", "x");
        store.DeleteKey("gone");
        store.Flush();

        store = new PreferenceStore(path);
        Assert.Equal(diary, store.GetString("diary"));
        Assert.Equal("Pélican \"+/=\" \n🐦", store.GetString("name"));
        Assert.Equal(int.MinValue, store.GetInt("level"));
        Assert.Equal(0.1f, store.GetFloat("volume"));
        Assert.Equal(2f, store.GetFloat("whole"));
        // A text asked for as a number gives the fallback, not an exception.
        Assert.Equal(7, store.GetInt("name", 7));
        Assert.False(store.HasKey("gone"));

        store.DeleteAll();
        store.Flush();
        Assert.False(new PreferenceStore(path).HasKey("name"));
    }

    [Fact]
    public void ASecondGameCannotOpenTheSameFolder()
    {
        // The folder stays taken until the first owner is disposed at the end of this block; after
        // that it must open again.
        using (var first = UserFolder.TryOpen(folder, out _))
        {
            Assert.NotNull(first);
            Assert.Null(UserFolder.TryOpen(folder, out var problem));
            Assert.Contains("already running", problem, StringComparison.Ordinal);
        }
        using var later = UserFolder.TryOpen(folder, out _);
        Assert.NotNull(later);
    }
}

/*
 * Checks how NetworkFileIOManager shares, reports and keeps downloads, in memory and on disk. The
 * constructor answers each request itself and leaves the server out: the picture comes with status
 * 200, any other address with 404, both with three bytes. Note makes callbacks that write their
 * result into `heard`, and Requests shows how often the network was really used. Downloads end
 * during Run.
 */
using System.Net;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Tests.Network;

public sealed class DownloadTests : NetworkFixture
{
    private const string Picture = Url + "/picture";
    private const string Missing = Url + "/missing";

    private readonly List<string> heard = [];

    public DownloadTests() =>
        Tamper = static (request, _) =>
            Task.FromResult(
                new HttpResponseMessage(request.RequestUri == new Uri(Picture) ? HttpStatusCode.OK : HttpStatusCode.NotFound)
                {
                    Content = new ByteArrayContent([1, 2, 3]),
                }
            );

    private static NetworkFileIOManager Files => NetworkFileIOManager.Instance;

    [Fact]
    public void CallersShareADownloadAndEachCanLeaveAlone()
    {
        // Kept in a variable because Note makes a new delegate on each call, and leaving needs the
        // very one that was registered.
        var leaving = Note("b");
        // The first caller asks again from within its own callback. The answer comes at once,
        // which is why "inner" is heard before "c".
        Files.GetFileBytesWithUrl(Picture, (_, _, _) => Files.GetFileBytesWithUrl(Picture, Note("inner")));
        Files.GetFileBytesWithUrl(Picture, leaving);
        Files.GetFileBytesWithUrl(Picture, Note("c"));
        Files.RemoveGetFileBytesResponse(Picture, leaving);
        Run(0.2f);
        // Without a status: the inner call is answered from memory.
        Assert.Equal(["inner True 3 0", "c True 3 200"], heard);
        Assert.Single(Requests);
    }

    [Fact]
    public void AnErrorPageIsNeverServedAsAFile()
    {
        for (var i = 0; i < 2; i++)
        {
            Files.GetFileBytesWithUrl(Missing, Note("a"));
            Run(0.2f);
        }
        // The bytes of the error page are handed over, but as a failure. The second 404 shows that
        // the network was asked again; an answer from memory would have status 0.
        Assert.Equal(["a False 3 404", "a False 3 404"], heard);
    }

    [Fact]
    public void ABrokenDownloadHandsOverWhatArrived()
    {
        Tamper = (_, _) => Task.FromResult(new HttpResponseMessage { Content = new StreamContent(new BrokenStream()) });
        Files.GetFileBytesWithUrl(Picture, Note("a"));
        Run(0.2f);
        // The two bytes before the break arrive, with status 0 although the response had begun
        // with 200.
        Assert.Equal(["a False 2 0"], heard);
        Assert.False(Files.IsImageDownloaded(Picture));
    }

    [Fact]
    public void TheDiskKeepsAFileForAWeek()
    {
        PlayerFolder.Open(Folder);
        // The days add up to 0, 6 and 8. On day 6 the disk answers; on day 8 the file is fetched
        // again, though it was used two days before, so its age counts from the download.
        foreach (var (days, requests) in new[] { (0, 1), (6, 1), (2, 2) })
        {
            Now = Now.AddDays(days);
            Start();
            Files.GetFileBytesWithUrl(Picture, null);
            Run(0.2f);
            Assert.Equal((true, requests), (Files.IsImageDownloaded(Picture), Requests.Count));
        }
    }

    [Fact]
    public void MemoryDropsWhatWasUsedLongestAgo()
    {
        var cache = FileMemoryCacheManager.Instance;
        var file = new byte[5_000_000];
        for (var i = 0; i < 10; i++)
            cache.AddDataToMemoryCache($"{i}", file);
        // Reading "0" makes "1" the one that was used longest ago.
        cache.GetDataFromMemoryCache("0");
        // 5,242,880 bytes are too many for one file, so it is turned away and pushes nothing out.
        cache.AddDataToMemoryCache("too large", new byte[5 << 20]);
        // Ten files make 50,000,000 bytes and three million more are too many. Dropping "1" leaves
        // nine files and the new one, 48,000,000.
        cache.AddDataToMemoryCache("new", new byte[3_000_000]);
        Assert.Equal(
            (48_000_000, file, null),
            (cache.CurrentMemoryCacheSize, cache.GetDataFromMemoryCache("0"), cache.GetDataFromMemoryCache("1"))
        );
    }

    [Fact]
    public void AFileThatNobodyWaitsForStillArrivesAndStaysUntilMemoryIsCleared()
    {
        Files.GetFileBytesWithUrl(Picture, Note("a"));
        // Without a callback this removes all who wait, but the download itself goes on.
        Files.RemoveGetFileBytesResponse(Picture);
        Run(0.2f);
        Assert.Equal((0, true), (heard.Count, Files.IsImageDownloaded(Picture)));
        FileMemoryCacheManager.Instance.ClearMemoryCache();
        Assert.Equal((0, false), (FileMemoryCacheManager.Instance.CurrentMemoryCacheSize, Files.IsImageDownloaded(Picture)));

        // Who asks after the others have left starts a download of her own, and hears of the first to end.
        Files.GetFileBytesWithUrl(Picture, Note("a"));
        Files.RemoveGetFileBytesResponse(Picture);
        Files.GetFileBytesWithUrl(Picture, Note("b"));
        Run(0.2f);
        Assert.Equal(["b True 3 200"], heard);
        // One request from the first part and two from the second, since "b" could not join the
        // download that "a" had left.
        Assert.Equal(3, Requests.Count);
    }

    /// <summary>
    /// Writes name, success, number of bytes and status, as in "a False 3 404".
    /// </summary>
    private NetworkFileIOManager.Callback Note(string who) =>
        (success, bytes, status) => heard.Add($"{who} {success} {bytes.Length} {status}");

    private sealed class BrokenStream() : MemoryStream([1, 2])
    {
        /// <summary>
        /// Gives its two bytes and then throws where a whole stream would report its end with zero.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
            Position < Length ? base.ReadAsync(buffer, cancellationToken) : throw new IOException("The connection broke.");
    }
}

using System.Text;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Assets;

/// <summary>The way to the server of bundles. Without an address nothing is downloaded, and the resources folder holds.</summary>
public sealed class ResourceServer : Singletion<ResourceServer>
{
    // What is read whole into memory: version files, checksums, pictures.
    private const int LargestAnswer = 32 << 20;

    private static readonly TimeSpan ConnectTime = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan AnswerTime = TimeSpan.FromSeconds(10);

    private readonly CancellationTokenSource ended = new();
    private readonly Lazy<HttpClient> client;
    private ServerLink? link;

    public ResourceServer()
    {
        client = new(() =>
            new(link?.Connect() ?? Handler()) { Timeout = AnswerTime, MaxResponseContentBufferSize = LargestAnswer }
        );
        Singletons.OnReset(ended.Cancel);
    }

    public bool IsSet => link is not null;

    /// <summary>With a "/" at its end; empty for none.</summary>
    public string Url => link is null ? "" : link.Url.TrimEnd('/') + "/";

    internal HttpClient Client => client.Value;

    /// <summary>The game has ended, and another may begin in the same process.</summary>
    internal CancellationToken Ended => ended.Token;

    /// <param name="inStep">The frames run faster than a clock, and wait for each transfer.</param>
    public static ServerLink LinkTo(string url, bool inStep = false) => new(url, Handler) { InStep = inStep };

    /// <summary>Before the first request. Without a link, the address of the settings holds, if they have one.</summary>
    public void Connect(ServerLink? to)
    {
        link = to ?? (ConfigurationController.Instance.ResServerURL is { Length: > 0 } url ? LinkTo(url) : null);
        AssetConfigController.Instance.UseAssetBundle = IsSet;
    }

    /// <summary>A small file, whole; null and one log line when it does not come.</summary>
    public Task<Reply?> Get(string url) =>
        Aside(async () =>
        {
            try
            {
                using var answer = await Client.GetAsync(url, Ended);
                if (answer.IsSuccessStatusCode)
                    return new Reply(await answer.Content.ReadAsByteArrayAsync(Ended));
                DebugUtil.LogWarning($"Unexpected response from server: {url}, StatusCode = {(int)answer.StatusCode}");
            }
            catch (Exception error) when (IsOfLine(error))
            {
                DebugUtil.LogWarning($"Response null. Server unreachable? Try again later. {url}");
            }
            return null;
        });

    /// <summary>Does work on files or the network beside the frame.</summary>
    public Task<T> Aside<T>(Func<T> work) => Aside(() => Task.FromResult(work()));

    /// <inheritdoc cref="Aside{T}(Func{T})"/>
    public Task<T> Aside<T>(Func<Task<T>> work)
    {
        var task = Task.Run(work);
        if (link is { InStep: true })
            Task.WaitAny(task);
        return task;
    }

    /// <summary>No answer came, or the address is none.</summary>
    internal static bool IsOfLine(Exception error) =>
        error
            is HttpRequestException
                or IOException
                or OperationCanceledException
                or UriFormatException
                or InvalidOperationException
                or NotSupportedException;

    private static SocketsHttpHandler Handler() => new() { ConnectTimeout = ConnectTime, UseCookies = false };

    public sealed record Reply(byte[] Data)
    {
        public string Text => Encoding.UTF8.GetString(Data).TrimStart('\uFEFF');
    }
}

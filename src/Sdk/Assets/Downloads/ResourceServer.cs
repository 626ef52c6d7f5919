using System.Text;
using Engine;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Assets;

/// <summary>
/// Requests to the server of bundles. Without an address nothing is downloaded, and the resources folder is used.
/// </summary>
public sealed class ResourceServer : Singletion<ResourceServer>
{
    // The most bytes read into memory at once: version files, checksums, pictures.
    private const int LargestAnswer = 32 << 20;

    private static readonly TimeSpan ConnectTime = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan AnswerTime = TimeSpan.FromSeconds(20);
    private static readonly TimeSpan SmallFileTime = TimeSpan.FromSeconds(10);

    private readonly CancellationTokenSource ended = new();
    private readonly Lazy<HttpClient> client;
    private ServerLink? link;

    public ResourceServer()
    {
        client = new(Open);
        Singletons.OnReset(ended.Cancel);
    }

    public bool IsSet => link is not null;

    /// <summary>The address with a "/" at its end; empty when there is none.</summary>
    public string Url => link is null ? "" : link.Url.TrimEnd('/') + "/";

    internal HttpClient Client => client.Value;

    /// <summary>Cancelled when the game ends; another game may begin in the same process.</summary>
    internal CancellationToken Ended => ended.Token;

    /// <summary>
    /// Unlike <see cref="ServerLink.To"/>, which carries the player's token, this follows the server to another address.
    /// </summary>
    /// <param name="inStep">In tests the frames run faster than the clock, so they wait for each transfer.</param>
    public static ServerLink LinkTo(string url, bool inStep = false) => new(url, Handler) { InStep = inStep };

    /// <summary>Called before the first request. Without a link, the address in the settings is used, if there is one.</summary>
    public void Connect(ServerLink? to)
    {
        link = to ?? LinkOfSettings();
        AssetConfigController.Instance.UseAssetBundle = IsSet;
    }

    /// <summary>Downloads a small file as a whole. Null, with one log line, when that fails.</summary>
    /// <param name="failed">Gets that line, in the background.</param>
    public Task<Reply?> Get(string url, Action<string>? failed = null) =>
        Aside(async () =>
        {
            string fault;
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(Ended);
            limit.CancelAfter(SmallFileTime);
            try
            {
                using var answer = await Client.GetAsync(url, limit.Token);
                if (answer.IsSuccessStatusCode)
                    return new Reply(await answer.Content.ReadAsByteArrayAsync(limit.Token));
                fault = $"Unexpected response from server: {url}, StatusCode = {(int)answer.StatusCode}";
            }
            catch (Exception error) when (IsOfNetwork(error))
            {
                fault = $"Response null. Server unreachable? Try again later. {url}";
            }
            Log.Warning(fault);
            failed?.Invoke(fault);
            return null;
        });

    /// <summary>Does work on files or the network in the background.</summary>
    public Task<T> Aside<T>(Func<T> work) => Aside(() => Task.FromResult(work()));

    /// <inheritdoc cref="Aside{T}(Func{T})"/>
    public Task Aside(Action work) =>
        Aside(() =>
        {
            work();
            return true;
        });

    /// <inheritdoc cref="Aside{T}(Func{T})"/>
    public Task<T> Aside<T>(Func<Task<T>> work)
    {
        var task = Task.Run(work);
        if (link is { InStep: true })
            Task.WaitAny(task); // Unlike Wait, this leaves an error to whoever reads the result.
        return task;
    }

    /// <summary>Whether no answer came, or the address is invalid.</summary>
    internal static bool IsOfNetwork(Exception error) =>
        error
            is HttpRequestException
                or IOException
                or OperationCanceledException
                or UriFormatException
                or InvalidOperationException
                or NotSupportedException;

    private HttpClient Open()
    {
        var http = new HttpClient(link?.Connect() ?? Handler())
        {
            Timeout = AnswerTime,
            MaxResponseContentBufferSize = LargestAnswer,
        };
        http.DefaultRequestHeaders.TryAddWithoutValidation("User-Agent", DeviceHelper.GetUserAgent());
        return http;
    }

    private static ServerLink? LinkOfSettings() =>
        ConfigurationController.Instance.ResServerURL is { Length: > 0 } url ? LinkTo(url) : null;

    private static SocketsHttpHandler Handler() => new() { ConnectTimeout = ConnectTime, UseCookies = false };

    public sealed record Reply(byte[] Data)
    {
        public string Text => Encoding.UTF8.GetString(Data).TrimStart('\uFEFF');
    }
}

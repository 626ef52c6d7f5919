using Engine;
using Engine.Platform;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Server;

namespace Desktop;

/// <summary>
/// Which server the game plays with: its own unless the command line or the settings name another, or none. Tools and tests share
/// this file.
/// </summary>
sealed class ServerChoice : IDisposable
{
    // This name is never looked up: the handler answers every request itself.
    private const string InsideUrl = "http://inside-the-game.internal";

    private string url = "";
    private string resourcesUrl = "";
    private bool offline;
    private Lazy<GameServer>? own;

    public Options AddTo(Options options) =>
        options
            .With("--server", "URL", "plays with that server, as http://127.0.0.1:5710, in place of the game's own", value =>
            {
                url = value;
                return IsAddress(value);
            })
            .With("--resources", "URL", "fetches newer resources from there, as http://127.0.0.1:5710/resources", value =>
            {
                resourcesUrl = value;
                return IsAddress(value);
            })
            .With("--offline", "plays without any server", () => offline = true);

    public ServerLink? Resources(bool inStep) => resourcesUrl.Length > 0 ? ResourceServer.LinkTo(resourcesUrl, inStep) : null;

    /// <summary>
    /// The link for one start of the game. The game's own server keeps its file in the folder; without a folder it keeps nothing.
    /// </summary>
    /// <param name="inStep">The frames run faster than a clock: see <see cref="ServerLink.InStep"/>.</param>
    public ServerLink? Open(string? folder, bool inStep)
    {
        // The server of the last start lets go of its file first.
        Dispose();
        var settings = ConfigurationController.Instance;
        if (offline)
            return null;
        var address = url.Length > 0 ? url : settings.APIServerURL;
        if (!string.IsNullOrEmpty(address))
            return ServerLink.To(address, inStep);
        var server = new Lazy<GameServer>(() =>
            new GameServer(
                new ServerOptions
                {
                    Folder = folder,
                    HasOneDevice = true,
                    Secret = settings.APIServerSecret,
                    Clock = static () => DateTime.SpecifyKind(Host.Clock(), DateTimeKind.Utc),
                    Log = Log.Warning,
                }
            )
        );
        own = server;
        return new ServerLink(InsideUrl, () => new ServerHandler(server.Value) { Inline = true })
        {
            IsInside = true,
            InStep = inStep,
        };
    }

    public void Dispose()
    {
        if (own is { IsValueCreated: true })
            own.Value.Dispose();
        own = null;
    }

    private static bool IsAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";
}

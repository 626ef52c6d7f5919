using System.Text;
using System.Text.Json;
using Engine;
using Engine.Data;
using Protocol;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Assets;

/// <summary>
/// The texts that the game server keeps under its route "remoteConfig", by key. The last ones fetched stay on the disk, so that
/// they hold from the first table of the next start. Readable from any thread.
/// </summary>
internal sealed class RemoteConfig
{
    private const string Route = "remoteConfig";
    private const string FetchedKey = "RemoteConfigTime";

    private readonly string? file = PlayerFolder.Location is { } folder ? Path.Combine(folder, "remote-config.json") : null;
    private volatile Dictionary<string, string> values = [];
    private TaskCompletionSource<bool>? fetch;

    public RemoteConfig()
    {
        try
        {
            if (File.Exists(file) && SafeFile.Read(file) is { } kept)
                values = Parse(Encoding.UTF8.GetString(kept)) ?? [];
        }
        catch (UnreadableFileException error)
        {
            Log.Warning(error.Message);
        }
    }

    /// <summary>The server inside the game has no other texts than the shipped tables, so it is not asked.</summary>
    public static bool IsAvailable => APIManager.Instance is { HasNetwork: true, Link.IsInside: false };

    /// <summary>The text of a key; empty when there is none.</summary>
    public string this[string key] => values.GetValueOrDefault(key, "");

    /// <summary>
    /// Asks the server, unless the last answer is younger than the expiry. Calls back on the main thread, before the task ends.
    /// </summary>
    public Task<bool> Fetch(TimeSpan expiry, Action fetched)
    {
        if (fetch is { Task.IsCompleted: false })
            return fetch.Task;
        var asked = new TaskCompletionSource<bool>();
        fetch = asked;
        var now = (int)(Host.Clock() - DateTime.UnixEpoch).TotalMinutes;
        var age = now - Preferences.GetInt(FetchedKey);
        if (age >= 0 && age < expiry.TotalMinutes)
            End(true);
        else
            APIManager.Instance.Send<CGetConfig, SGetConfig>(
                new() { Route = Route },
                reply =>
                {
                    var json = reply.Config?.Json is { Length: > 0 } text ? text : "{}";
                    if (Parse(json) is not { } read)
                    {
                        End(false);
                        return;
                    }
                    // Without texts, now as before, no file is needed.
                    var hasTexts = read.Count > 0 || values.Count > 0;
                    if (file is not null && hasTexts)
                        SafeFile.Write(file, Encoding.UTF8.GetBytes(json));
                    values = read;
                    Preferences.SetInt(FetchedKey, now);
                    End(true);
                },
                (_, _, _) => End(false)
            );
        return asked.Task;

        void End(bool success)
        {
            if (success)
                fetched.Run();
            else
                Log.Info("Fetch failed for unknown reason");
            asked.SetResult(success);
        }
    }

    // A value is a text, or JSON, which is kept as its text.
    private static Dictionary<string, string>? Parse(string json)
    {
        try
        {
            return JsonSerializer
                .Deserialize<Dictionary<string, JsonElement>>(json)
                ?.ToDictionary(static each => each.Key, static each => each.Value.ToString());
        }
        catch (JsonException error)
        {
            Log.Warning($"The remote configuration cannot be read: {error.Message}");
            return null;
        }
    }
}

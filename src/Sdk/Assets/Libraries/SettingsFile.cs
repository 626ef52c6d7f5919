using System.Text.Json;
using Engine;
using Sdk.Core;

namespace Sdk.Assets;

/// <summary>Settings in a file of <c>resources/Settings</c> that is named like the class; without it the defaults hold.</summary>
public abstract class SettingsFile<T>
    where T : SettingsFile<T>, new()
{
    private static T? instance;

    public static string AssetConfigPath => "Settings/" + typeof(T).Name;

    /// <summary>The settings of this run; tests set their own.</summary>
    public static T Instance
    {
        get =>
            instance
            ?? (
                Instance = (
                    Resources.Has<string>(AssetConfigPath)
                        ? JsonSerializer.Deserialize<T>(Resources.Load<string>(AssetConfigPath)!)
                        : null
                ) ?? new()
            );
        set
        {
            Singletons.OnReset(static () => instance = null);
            instance = value;
        }
    }
}

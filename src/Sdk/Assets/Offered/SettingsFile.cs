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
        get
        {
            if (instance is null)
                Instance = Utils.ReadResource<T>(AssetConfigPath) ?? new();
            return instance!;
        }
        set
        {
            Singletons.OnReset(static () => instance = null);
            instance = value;
        }
    }
}

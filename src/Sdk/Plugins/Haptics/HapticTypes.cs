namespace Sdk.Plugins;

/// <summary>What a vibration says.</summary>
public enum HapticTypes
{
    Selection,
    Success,
    Warning,
    Failure,
    Light,
    Medium,
    Heavy,
    None,
}

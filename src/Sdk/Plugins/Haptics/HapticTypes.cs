namespace Sdk.Plugins;

/// <summary>The meaning of a vibration.</summary>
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

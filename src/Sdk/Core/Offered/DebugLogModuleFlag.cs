namespace Sdk.Core;

/// <summary>Says to which module lines in the log belong.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class DebugLogModuleFlag(string moduleFlag) : Attribute
{
    public string ModuleFlag { get; } = moduleFlag;
}

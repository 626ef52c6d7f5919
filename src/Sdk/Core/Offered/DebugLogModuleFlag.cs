namespace Sdk.Core;

/// <summary>Says to which module a class's lines in the log belong.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DebugLogModuleFlag(string moduleFlag) : Attribute
{
    public string ModuleFlag { get; } = moduleFlag;
}

namespace Sdk.Core;

/// <summary>Numbers for trying things out, from a file that only a developer's build has.</summary>
public sealed record DebugConfigController(int _maxEnergy = 5)
{
    public const string DebugConfigControllerPath = "Settings/DebugConfigController";

    /// <summary>Null without that file.</summary>
    public static DebugConfigController? Instance =>
        field ??= Utils.ReadResource<DebugConfigController>(DebugConfigControllerPath);
}

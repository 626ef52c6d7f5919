using Sdk.Assets;

namespace Game.Common;

/// <summary>Data of the decoration screens for the whole run.</summary>
public static class GlobalData
{
    public static PathFile g_pathFile => PathFile.g_pathFile;

    /// <summary>Designs show their ids, for those who write the tables.</summary>
    public static bool g_ShowId { get; set; }
}

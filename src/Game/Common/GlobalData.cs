namespace Game.Common;

/// <summary>Data of the decoration screens for the whole run.</summary>
public static partial class GlobalData
{
    /// <summary>Designs show their ids, for those who write the tables.</summary>
    public static bool g_ShowId { get; set; }
}

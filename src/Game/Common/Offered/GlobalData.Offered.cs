using Sdk.Assets;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class GlobalData
{
    public static PathFile g_pathFile => PathFile.g_pathFile;
}

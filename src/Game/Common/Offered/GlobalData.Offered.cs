/*
 * Reads PathFile's own g_pathFile at each access, keeping no copy.
 */
using Sdk.Assets;

namespace Game.Common;

public static partial class GlobalData
{
    public static PathFile g_pathFile => PathFile.g_pathFile;
}

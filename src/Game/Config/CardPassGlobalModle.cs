using Engine;
using Game.Config.Global;

namespace Game.Config;

/// <summary>The card game's global tables as they are loaded now.</summary>
public static class CardPassGlobalModle
{
    private static readonly CardGlobalConfig Absent = new();

    /// <summary>All values are 0 when the table has no row.</summary>
    public static CardGlobalConfig Settings => QZ7Utils.GetGlobalConfigList() is [var first, ..] ? first : Absent;

    /// <summary>False when the table of sprites has no rows.</summary>
    public static bool InitSpriteAtlasConfigPre()
    {
        if (QZ7Utils.GetSpriteAtlasUseNameList().Count > 0)
            return true;
        Log.Warning("have not spriteatlasusename json data");
        return false;
    }

    /// <summary>The sprite that the table gives for a use; a name without a row is itself the sprite's name.</summary>
    public static string GetSpriteNameByUseName(string useName) =>
        QZ7Utils.GetSpriteAtlasUseNameList().Find(row => row.UseName == useName)?.SpriteName ?? useName;
}

using Engine.Data;
using Game.Frame;

namespace Game.Downloads;

// Loading ahead stands on the shelf Offered. The game itself uses only this mark.
public sealed partial class PreloadSubSystem : GlobalSystem<PreloadSubSystem>, IInitable
{
    private const string PlayerPrefs_TimeLimit_ExceptTag = "PlayerPrefs_TimeLimit_ExceptTag";

    /// <summary>A mark of partners in the preferences, which coming home clears. Nothing in the game sets it.</summary>
    public int ExceptTag
    {
        get => Preferences.GetInt(PlayerPrefs_TimeLimit_ExceptTag);
        set => Preferences.SetInt(PlayerPrefs_TimeLimit_ExceptTag, value);
    }
}

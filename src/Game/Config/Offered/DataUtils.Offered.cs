/*
 * Counts only ids above 0 as valid, so both 0 and GetInvalidId's -1 fail IsIdValid.
 */
namespace Game.Config.Rooms;

public static partial class DataUtils
{
    public static bool IsIdValid(long id) => id > 0;

    public static int GetInvalidId() => -1;
}

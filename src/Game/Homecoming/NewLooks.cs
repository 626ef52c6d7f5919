using Sdk.Core;

namespace Game.Homecoming;

/// <summary>
/// Shows portraits and card skins that the player has just got, as a step at home. If she starts a level first, they are shown on
/// her return.
/// </summary>
public sealed class NewLooks : Singletion<NewLooks>
{
    private readonly Dictionary<string, List<int>> unseenByKind = [];

    /// <summary>False when there are none. The window gets their item ids.</summary>
    public static bool Show(string kind, List<int> itemIds, Action<List<int>> open)
    {
        var waiting = Instance.unseenByKind;
        List<int> unseen = [.. waiting.GetValueOrDefault(kind, []), .. itemIds];
        waiting[kind] = unseen;
        if (unseen.Count == 0)
            return false;
        return WorldCheckModel.Instance.OpenAfterWinnings(() =>
        {
            waiting.Remove(kind);
            open(unseen);
            return true;
        });
    }
}

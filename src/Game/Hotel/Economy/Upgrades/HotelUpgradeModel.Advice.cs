using Engine;
using Game.Config.Hotel;
using Sdk.Storage;

namespace Game.Hotel;

// Which upgrade the player is advised to buy next.
public sealed partial class HotelUpgradeModel
{
    private const int None = -1;

    // All rows that can be advised, the first to buy first.
    private readonly List<HotelUpgradeConfig> queue;

    /// <summary>The id of the advised row, or -1.</summary>
    public int CurRecommendUpgradeID { get; private set; } = None;

    /// <summary>True when the last win has made the advised upgrade affordable.</summary>
    public bool NeedRecommend { get; set; }

    /// <summary>Rows that are not advised again.</summary>
    public StorageList<int> FilterIds => map.FilterRecommendUpgradeID;

    /// <summary>The advised facility, or -1.</summary>
    public int GetRecommendID() => queue.Find(row => row.Id == CurRecommendUpgradeID)?.ItemId ?? None;

    public void UpdateRecommend()
    {
        // When all were advised once, the last one stays.
        if (FilterIds.Count >= queue.Count)
            return;
        CurRecommendUpgradeID = FindAdvice();
        // What comes before it and cannot go higher is left out from now on.
        foreach (var row in queue.TakeWhile(row => row.Id != CurRecommendUpgradeID))
            if (!FilterIds.Contains(row.Id) && GetUpgradeItemByID(row.ItemId) is { IsMax: true, IsUpgrading: false })
                AddFilter(row.Id);
    }

    public void AddFilter(int id)
    {
        if (FilterIds.Contains(id))
            Log.Error($"The upgrade {id} was advised before");
        else
            FilterIds.Add(id);
    }

    /// <summary>Sets <see cref="NeedRecommend"/>, which stays false after the levels that the table names.</summary>
    public void CheckUpgradeRecommendUpgradeID() =>
        NeedRecommend =
            !HotelConfigManager.Instance.HotelGlobalConfig.HideUpgradeLevel.Contains(ClientMgr.Instance.CurLevelId)
            && GetUpgradeItemByID(GetRecommendID())?.CanUpgrade() == true;

    private int FindAdvice() =>
        queue
            .Find(row => !FilterIds.Contains(row.Id) && GetUpgradeItemByID(row.ItemId) is { IsMax: false, IsUpgrading: false })
            ?.Id
        ?? None;
}

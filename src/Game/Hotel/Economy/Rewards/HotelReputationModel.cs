using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.Story;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// Each hotel's reputation: furniture brings experience, and each level of it pays a reward and attracts better guests.
/// </summary>
public sealed partial class HotelReputationModel : Singletion<HotelReputationModel>, IReputation
{
    public bool IsUnlockReputation => StorageHotel.IsReputationUnlock;

    public StorageHotel StorageHotel => StorageManager.Instance.GetStorage<StorageHotel>();

    public Reputation.Standing Now
    {
        get
        {
            var map = CurMap;
            var level = GetCurLv(map);
            var next = Rows(map).Find(row => row.Level == level + 1);
            return new(level, GetCurLvExp(map), next is null ? 0 : GetToNextLvExp(map), next is { RewardIds.Count: > 0 });
        }
    }

    private static int CurMap => ClientMgr.Instance.CurMapId;

    private static int CurRoom => RoomManager.Instance.CurrentInOrStrorageRoom?.Id ?? 0;

    /// <summary>The hotel's record, made when it is first asked for. So is that of each room.</summary>
    public StorageReputation GetHotelReputation(int mapId) =>
        StorageHotel.MapReputationData.GetOrAdd(mapId, static id => new() { MapId = id });

    public StorageRoomReputation GetRoomReputation(int mapId, int roomId) =>
        GetHotelReputation(mapId).RoomReputationData.GetOrAdd(roomId, static id => new() { RoomId = id });

    public int GetCurLv(int mapId) => GetHotelReputation(mapId).Level;

    /// <summary>-1 for a map without rows.</summary>
    public int GetMaxLevel(int mapId) => Rows(mapId).Select(static row => row.Level).DefaultIfEmpty(-1).Max();

    public HotelReputation? GetReputationConfig(int mapId, int lv)
    {
        if (Rows(mapId).Count == 0)
            Log.Error($"The hotel map {mapId} has no reputation");
        return Rows(mapId).Find(row => row.Level == lv);
    }

    public HotelReputation? GetMapCurReputationConfig(int mapId) => GetReputationConfig(mapId, GetCurLv(mapId));

    public int GetMapTotalExp(int mapId) =>
        GetHotelReputation(mapId).RoomReputationData.Values.Sum(static room => room.NodeReputationData.Values.Sum());

    /// <summary>The reputation gathered since the last level.</summary>
    public int GetCurLvExp(int mapId) => Rows(mapId).Count == 0 ? 0 : GetMapTotalExp(mapId) - ExpToReach(mapId, GetCurLv(mapId));

    public int GetToNextLvExp(int mapId) => GetTotalExpToNextLv(mapId) - ExpToReach(mapId, GetCurLv(mapId));

    public int GetTotalExpToNextLv(int mapId) => ExpToReach(mapId, GetCurLv(mapId) + 1);

    public bool CanAddExp(int mapId, int roomId, long nodeId, int newExp) =>
        GetRoomReputation(mapId, roomId).NodeReputationData.GetValueOrDefault($"{nodeId}") < newExp;

    public bool ShouldAddItemExp(RoomItem item) =>
        IsUnlockReputation && CanAddExp(item.room.Data.MapId, item.room.Id, item.Node.Id, item.Exp);

    /// <summary>A place is worth its best design, not the sum of them.</summary>
    public bool SetMapRoomNodeExp(int mapId, int roomId, long nodeId, int newExp) => Earn(mapId, roomId, $"{nodeId}", newExp);

    void IReputation.OnUnlockRoomItem(RoomItem item) =>
        SetMapRoomNodeExp(item.room.Data.MapId, item.room.Id, item.Node.Id, item.Exp);

    /// <summary>
    /// Notes experience that comes from no furniture, raises the level and pays it. For furniture the caller does the last two.
    /// </summary>
    public void SetOtherReputationExp(int mapId, int roomId, string code, int exp)
    {
        if (!IsUnlockReputation)
            return;
        var hasEarned = Earn(mapId, roomId, $"{roomId}{code}", exp);
        if (hasEarned)
            RefreshReputationUIAndReward(mapId, null);
    }

    /// <summary>Raises at most one level; experience left over counts at the next call.</summary>
    public bool TryUpdateLv(int mapId)
    {
        if (GetCurLv(mapId) >= GetMaxLevel(mapId) || GetCurLvExp(mapId) < GetToNextLvExp(mapId))
            return false;
        GetHotelReputation(mapId).Level++;
        RedPointCenter.Instance.Set("reputation", 1);
        return true;
    }

    public void RefreshReputationUIAndReward(int mapId, Action? onEnd)
    {
        var reached = LevelUp(mapId);
        var isTold = false;
        if (reached is not null)
            isTold = DialogueModel.Instance.TryShowDialogue(
                (int)DialogueTriggerType.OnReputationLvUp,
                $"{mapId}_{reached.Level}",
                onEnd
            );
        // A dialogue calls back itself when it is over.
        if (!isTold)
            onEnd?.Invoke();
        // The caller may have blocked the screen until now.
        CommonUtils.CloseGlobalMask();
        Announce(mapId, reached);
    }

    /// <summary>Switches reputation on, with the first level as a welcome; false when it was on.</summary>
    public bool OnUnlockReputationCheck()
    {
        if (IsUnlockReputation)
            return false;
        StorageManager.Instance.InOneWrite(() =>
        {
            StorageHotel.IsReputationUnlock = true;
            SetOtherReputationExp(CurMap, CurRoom, "OnUnlockReputation", GetToNextLvExp(CurMap));
        });
        EventDispatcher.Queue(EventEnum.OnUnlockReputation);
        return true;
    }

    public void ClearReputation()
    {
        StorageHotel.MapReputationData.Clear();
        UIDecorationExpBarController.GetInstance()?.UpdateExp(animate: true);
    }

    public void DebugAndExp(int exp)
    {
        Earn(CurMap, CurRoom, $"{Guid.NewGuid()}", exp);
        RefreshReputationUIAndReward(CurMap, null);
    }

    // A level and its reward are saved together. Null when no level was reached.
    private HotelReputation? LevelUp(int mapId)
    {
        HotelReputation? reached = null;
        StorageManager.Instance.InOneWrite(() =>
        {
            if (TryUpdateLv(mapId))
                reached = PayLevel(mapId);
        });
        return reached;
    }

    // Pays the level that was just reached, and answers its row.
    private HotelReputation? PayLevel(int mapId)
    {
        var row = GetMapCurReputationConfig(mapId);
        HotelItemModel.Instance.AddItems(row?.RewardInfoMap ?? [], new(ItemChangeReason.Prestige));
        return row;
    }

    // Others hear of a level after the caller has.
    private static void Announce(int mapId, HotelReputation? reached)
    {
        if (reached is not null)
            EventDispatcher.Queue(EventEnum.OnReputationUpLv, mapId, reached.Level);
    }

    // Each source counts with the most that it has ever brought. False when that is no more than before.
    private bool Earn(int mapId, int roomId, string source, int exp)
    {
        var earned = GetRoomReputation(mapId, roomId).NodeReputationData;
        if (earned.TryGetValue(source, out var had) && had >= exp)
            return false;
        earned[source] = exp;
        return true;
    }

    private static int ExpToReach(int mapId, int level) =>
        Rows(mapId).Where(row => row.Level < level).Sum(static row => row.ExpToNextLv);

    private static List<HotelReputation> Rows(int mapId) =>
        HotelConfigManager.Instance.HotelReputationMap.GetValueOrDefault(mapId) ?? [];
}

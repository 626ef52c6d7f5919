using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>For statistics: the hotel level that is being played, and what is told only once in a player's life.</summary>
public sealed partial class GameBIManager : Singletion<GameBIManager>
{
    public LevelInfo LevelInfo { get; private set; } = new();

    private static StorageDictionary<int, bool> Sent => StorageManager.Instance.GetStorage<StorageHotel>().FteBiMap;

    /// <summary>
    /// Notes and counts the level that begins. This also ends the player's wish to try a lost one again: home does not open it
    /// any more.
    /// </summary>
    public void EnterLevel(int levelId, bool isRetry)
    {
        LevelInfo = new LevelInfo
        {
            LevelId = (uint)levelId,
            LevelConfigId = (uint)HotelConfigManager.Instance.GetLoopLevelId(levelId),
            EnterMode = isRetry ? "retry" : "entry",
        };
        GameStaticMemberManager.Instance.SecondChanceBoostTime = 0;
        GameStaticMemberManager.Instance.IsRetryUINow = false;
        GameHelper.Instance.AddLevelEnterTime(levelId);
    }

    public bool IsAlreadySendBI(GameEventType eventType) => Sent.ContainsKey((int)eventType);

    public void SendOneTimeBI(
        GameEventType eventType,
        string? data1 = null,
        string? data2 = null,
        string? data3 = null,
        string? status = null,
        ulong duration = 0,
        bool isAuto = false
    )
    {
        if (Sent.TryAdd((int)eventType, true))
            HotelBI.Instance.SendGameEvent(eventType, data1, data2, data3, status, duration, isAuto);
    }
}

/*
 * Keeps the player's name, current portrait and unlocked portraits in the hotel's save, and
 * announces each change as a queued event. Init prepares the save: it binds the behaviour
 * counters, gives a first name, switches the profile on and hands out free portraits. Later calls
 * to TryUnlockPortrait compare the hotel table's conditions with the counters, rooms, maps and
 * levels, and unlock what has been earned. Every unlock goes through UnlockPortrait, which writes
 * the save, raises the event and reports it.
 */
using System.Globalization;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Config;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.Hotel;
using Game.Rooms;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Profile;

/// <summary>The player's name, her portrait, and the portraits she may choose from.</summary>
public sealed class UserProfileModel : Manager<UserProfileModel>
{
    private const string FirstName = "Boss";

    public UserBehaviourModel BehaviourModel { get; } = new();

    /// <summary>
    /// Looked up on each use, whereas BehaviourModel holds on to the record it got in Init. If the
    /// storage object is replaced, Init has to run again.
    /// </summary>
    private static StorageGameProfile Saved => StorageManager.Instance.GetStorage<StorageHotel>().GameProfileData;

    // Two tables hold the same portraits. This one says how they look and which are free; the hotel's, how the others are earned.
    private static List<UserPortrait> Rows => QZ7CfgGameConfigManager.Instance.UserPortraitList;

    private static IEnumerable<UserPortrait> HotelRows => HotelConfigManager.Instance.PortraitConfigMap.Values;

    public void Init()
    {
        Dispose();
        // Comes before anything that starts listening, so that the first counted event already
        // lands in the save.
        BehaviourModel.Init(Saved.BehaviourData);
        if (string.IsNullOrEmpty(Saved.NickName))
            SetNickName(FirstName);
        TryUnlockPortraitModel();
        FixNoNeedUnlockPortrait();
        // Needed for a save whose profile was on already: there TryUnlockPortraitModel returns
        // early and starts nothing. After a fresh switch-on this call has no effect, since the
        // counters are listening by then.
        if (IsProfileUnlocked())
            BehaviourModel.StartListenBehaviour();
    }

    public void Dispose() => BehaviourModel.StopListenBehaviour();

    public string GetNickName() => Saved.NickName;

    public void SetNickName(string? nickName)
    {
        // An empty name is ignored and the old one stays. Other rules for names are not checked
        // here; the caller does that.
        if (string.IsNullOrEmpty(nickName))
            return;
        Saved.NickName = nickName;
        EventDispatcher.Queue(EventEnum.ChangeNickName, nickName);
    }

    public bool IsProfileUnlocked() => Saved.PortraitUnlock;

    public bool IsPortraitUnlocked(int portraitId) => Saved.UnlockIconMap.ContainsKey(portraitId);

    public int GetCurPortraitId() => Saved.CurIconId;

    /// <summary>
    /// Does not check that the portrait is unlocked or exists; the caller must pass one she may
    /// use.
    /// </summary>
    public void SetCurPortrait(int portraitId)
    {
        Saved.CurIconId = portraitId;
        EventDispatcher.Queue(EventEnum.ChangePortrait, portraitId);
    }

    public Sprite GetPortraitSprite(int portraitId) => Sprites.Get(RowOrFirst(portraitId).Image);

    public Sprite GetCurPortraitSprite() => GetPortraitSprite(GetCurPortraitId());

    /// <summary>The portrait that an item gives; the first one for an item that is no portrait.</summary>
    public UserPortrait GetPortraitConfig(int itemId) => RowOrFirst(Rows.Find(row => row.ItemId == itemId)?.Id ?? 0);

    /// <summary>
    /// Draws from all rows, including those the player has not unlocked. The table must not be
    /// empty.
    /// </summary>
    public int RandomPortraitId() => Rows[Host.Random.Next(Rows.Count)].Id;

    /// <summary>The player's own portraits first.</summary>
    public List<UserPortrait> InOrder(IEnumerable<UserPortrait> rows) =>
        [.. rows.OrderBy(row => !IsPortraitUnlocked(row.Id)).ThenBy(static row => row.SortOrder)];

    /// <summary>Switches the profile on; true the one time that it does.</summary>
    public bool TryUnlockPortraitModel()
    {
        if (IsProfileUnlocked())
            return false;
        SwitchOn(Rows, "initialization");
        return true;
    }

    /// <summary>Gives an older save the free portraits that are new since.</summary>
    public void FixNoNeedUnlockPortrait() => UnlockFree(Rows, "fix_data");

    /// <summary>Unlocks earned portraits; true when a window shows them.</summary>
    public bool TryUnlockPortrait()
    {
        if (!IsProfileUnlocked())
            return false;
        // ToList fixes the result before anything is unlocked. Left lazy, the filter would run
        // again afterwards and find none of these rows, as they would all be unlocked by then.
        var earned = HotelRows.Where(row => !IsPortraitUnlocked(row.Id) && IsEarned(row)).ToList();
        earned.ForEach(row => UnlockPortrait(row.Id, ""));
        // The window takes item ids, not portrait ids, with an amount of 1 each. ToDictionary
        // throws on a repeated key, so the ids that reach it must be distinct.
        return NewLooks.Show("portraits", earned.ConvertAll(static row => row.ItemId), static ids =>
            GiftBagOpenController.Show(ids.ToDictionary(static id => id, static _ => 1), ClaimRewardWindow.BlueType)
        );
    }

    public void UnlockPortrait(int portraitId, string? reason)
    {
        // Makes repeated calls harmless: the event and the report go out once per portrait, and
        // callers such as UnlockFree need not check first.
        if (IsPortraitUnlocked(portraitId))
            return;
        // Only the key matters, since IsPortraitUnlocked asks ContainsKey and does not read the
        // value.
        Saved.UnlockIconMap[portraitId] = true;
        EventDispatcher.Queue(EventEnum.UnlockPortrait, portraitId);
        SolitaireBIManager.Instance.SendGameEvent(
            "GameEventPortraitGet",
            "",
            ("portrait_id", portraitId.ToString(CultureInfo.InvariantCulture)),
            ("reason", reason ?? "")
        );
    }

    public void UnlockPortraitWithItemId(int itemId, string? reason)
    {
        if (Rows.Find(row => row.ItemId == itemId) is { } portrait)
            UnlockPortrait(portrait.Id, reason);
        else
            Log.Warning($"The item {itemId} is no portrait");
    }

    /// <summary>Tells how a portrait is earned; empty when there is nothing to tell.</summary>
    public string HintOf(UserPortrait row)
    {
        // Gathers the values for the tip's text, in the order the text expects them. With 12 of 50
        // levels finished, a behaviour row gives 12 and 50; a level row gives the map's name and
        // then the level's count. Kinds not listed give no values, but their tip is still shown.
        object[] values = (PortraitUnlockType)row.UnlockType switch
        {
            PortraitUnlockType.UserBehaviour =>
            [
                BehaviourModel.GetBehaciourCnt((UserBehaviourType)row.UnlockBehaviourType),
                row.UnlockParam,
            ],
            PortraitUnlockType.MapUnlock => [NameOfMap(row.UnlockParam)],
            PortraitUnlockType.LevelUnlock =>
            [
                NameOfMap(HotelUtils.GetMapIdByLevelId(row.UnlockParam)),
                HotelUtils.GetLevelCntByLevelId(row.UnlockParam),
            ],
            _ => [],
        };
        return row.UnlockTip.Length > 0 ? LocalizationManager.Say(row.UnlockTip, values) : "";

        // A map that is not in the table yields an empty name instead of an exception.
        string NameOfMap(int id) =>
            Label.Translate(HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(id)?.MapName ?? "");
    }

    /// <summary>
    /// Takes the free rows from the hotel's table, unlike the normal switch-on, and does so even if
    /// the profile is on already.
    /// </summary>
    public void DebugUnlockPortraitModel() => SwitchOn(HotelRows, "");

    public void DebugClearPortrait() => Saved.Clear();

    /// <summary>
    /// Listening starts here as well as in Init, so that counting also begins when the profile is
    /// switched on outside Init.
    /// </summary>
    private void SwitchOn(IEnumerable<UserPortrait> rows, string reason)
    {
        BehaviourModel.StartListenBehaviour();
        Saved.PortraitUnlock = true;
        UnlockFree(rows, reason);
    }

    private void UnlockFree(IEnumerable<UserPortrait> rows, string reason)
    {
        foreach (var row in rows.Where(static row => row.UnlockType == (int)PortraitUnlockType.None))
        {
            UnlockPortrait(row.Id, reason);
            // Portrait id 0 in the save means none is chosen yet. With free rows 3 and 5, row 3
            // becomes the current one and row 5 leaves it alone. This also runs for rows she
            // already owns, so a save without a current portrait gets one.
            if (GetCurPortraitId() == 0)
                SetCurPortrait(row.Id);
        }
    }

    /// <summary>
    /// Reaching the number is enough: with UnlockParam 50, a count of 49 is false and 50 is true.
    /// What UnlockParam refers to depends on the type: a count, a node, a map or a level. An
    /// unknown type is not earned, so a new one needs a case here, and one in HintOf if its tip
    /// takes values.
    /// </summary>
    private bool IsEarned(UserPortrait row) =>
        (PortraitUnlockType)row.UnlockType switch
        {
            PortraitUnlockType.None => true,
            PortraitUnlockType.UserBehaviour => BehaviourModel.GetBehaciourCnt((UserBehaviourType)row.UnlockBehaviourType)
                >= row.UnlockParam,
            PortraitUnlockType.DecoNodeUnlock => RoomManager.Instance.IsNodeUnlock(row.UnlockParam),
            PortraitUnlockType.MapUnlock => HotelMapModel.Instance.IsUnlock(row.UnlockParam),
            PortraitUnlockType.LevelUnlock => HotelUtils.IsPassLevel(row.UnlockParam),
            _ => false,
        };

    /// <summary>
    /// Lets callers draw something for an id that has left the table, at the price of a warning. It
    /// relies on the table having at least one row, or the index below throws.
    /// </summary>
    private static UserPortrait RowOrFirst(int portraitId)
    {
        if (Rows.Find(row => row.Id == portraitId) is { } row)
            return row;
        Log.Warning($"There is no portrait {portraitId}");
        return Rows[0];
    }
}

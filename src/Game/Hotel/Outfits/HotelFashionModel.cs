using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The outfits that she owns, for good or until some second, and which of them the waiter and the receptionist wear.
/// </summary>
public sealed partial class HotelFashionModel : Manager<HotelFashionModel>
{
    /// <summary>The id of the staff's own look.</summary>
    public const int NoOutfit = 0;

    private const string RedDot = RedPointCfgModel.RedPointType_MapFashion;
    private const long ForGood = -1;

    private float sinceCheck;

    public bool OwnsAny => Data.Fashions.Any(outfit => Owns(outfit.Id));

    private static StorageFashion Data => StorageManager.Instance.GetStorage<StorageHotel>().FashionData;

    public void Init()
    {
        RedCheck();
        EndExpired();
    }

    /// <summary>
    /// Adds an outfit for this many seconds from now, never shortening the time that is left; below 1 for good.
    /// </summary>
    public void AddFashion(int id, long duration)
    {
        var outfit = GetItemData(id);
        if (outfit is null)
        {
            outfit = new StorageFashionItem { Id = id };
            Data.Fashions.Add(outfit);
        }
        // The player has it for good already.
        if (outfit.Timestamp < 0)
            return;
        outfit.Timestamp = duration < 1 ? ForGood : Math.Max(outfit.Timestamp, Utils.GetTimeStampSeconds() + duration);
        outfit.IsNew = true;
        RedCheck();
    }

    /// <summary>0 also for one that is the player's for good.</summary>
    public long SecondsLeft(int id) => GetItemData(id) is { } outfit ? SecondsLeft(outfit) : 0;

    public bool Owns(int id) => GetItemData(id)?.Timestamp == ForGood || SecondsLeft(id) > 0;

    public bool IsOn(int id) => GetConfig(id) is { } row && WornBy((EmployeeType)row.CanEquip) == id;

    /// <summary>The caller has checked that the player owns the outfit.</summary>
    public void TakeOn(EmployeeType type, int id)
    {
        StorageManager.Instance.InOneWrite(() =>
        {
            if (type == EmployeeType.WAITER)
                Data.Avatar0 = id;
            else if (type == EmployeeType.RECEPTIONIST)
                Data.Avatar1 = id;
        });
        GameEventDispatcher.Instance.Dispatch(FashionEventConst.TakeOn, type, id);
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventChangeDress, $"{id}");
    }

    /// <summary>The outfit of an employee; null for their own look.</summary>
    public HotelFashionConfig? OutfitOf(EmployeeType type) => GetConfig(WornBy(type));

    /// <summary>A tree below <c>Character</c>; an outfit's name is also that of its skin.</summary>
    public string GetSpineName(EmployeeType type) =>
        OutfitOf(type)?.Spine
        ?? type switch
        {
            EmployeeType.WAITER => "Waiter",
            EmployeeType.RECEPTIONIST => "Receptionist",
            _ => "",
        };

    public HotelFashionConfig? GetConfig(int id) => HotelConfigManager.Instance.HotelFashionConfigs.GetValueOrDefault(id);

    public List<HotelFashionConfig> GetConfigs(EmployeeType type) =>
        HotelConfigManager.Instance.HotelFashionConfigsByType.GetValueOrDefault(type) ?? [];

    public StorageFashionItem? GetItemData(int id) => Data.Fashions.Find(outfit => outfit.Id == id);

    public int GetMaxCount() =>
        HotelConfigManager.Instance.HotelFashionConfigsByType.Values.Select(static rows => rows.Count).DefaultIfEmpty().Max();

    /// <summary>No event sells outfits.</summary>
    public bool IsOriginAvaiable(int origin) => false;

    public void RedCheck() => RedPointCenter.Instance.Set(RedDot, Data.Fashions.Any(static outfit => outfit.IsNew) ? 1 : 0);

    public void RedClear()
    {
        foreach (var outfit in Data.Fashions)
            outfit.IsNew = false;
        RedCheck();
    }

    /// <summary>Takes off and away what she had for a time that is up.</summary>
    public void EndExpired()
    {
        foreach (var outfit in Data.Fashions)
            EndIfExpired(outfit);
    }

    public void DebugFashionClear() => Data.Clear();

    protected override void Update(float dt)
    {
        sinceCheck += dt;
        if (sinceCheck <= 1)
            return;
        sinceCheck--;
        EndExpired();
    }

    private void EndIfExpired(StorageFashionItem outfit)
    {
        if (outfit.Timestamp <= 0 || SecondsLeft(outfit) > 0)
            return;
        outfit.IsNew = false;
        outfit.Timestamp = 0;
        if (IsOn(outfit.Id))
            TakeOn((EmployeeType)GetConfig(outfit.Id)!.CanEquip, NoOutfit);
    }

    private static long SecondsLeft(StorageFashionItem outfit) => Math.Max(outfit.Timestamp - Utils.GetTimeStampSeconds(), 0);

    private static int WornBy(EmployeeType type) =>
        type switch
        {
            EmployeeType.WAITER => Data.Avatar0,
            EmployeeType.RECEPTIONIST => Data.Avatar1,
            _ => NoOutfit,
        };
}

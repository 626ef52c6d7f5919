using Game.UI;
using Sdk.Storage;

namespace Game.Hotel;

// Whoever asks here about an outfit whose time is up also ends it, and need not wait for EndExpired.
public sealed partial class HotelFashionModel
{
    public enum FashionOrigin
    {
        Christmas2020 = 10,
    }

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Dispose() { }

    public void TimeCheck() => EndExpired();

    public long _TimeLeft(StorageFashionItem outfit)
    {
        EndIfExpired(outfit);
        return SecondsLeft(outfit);
    }

    public long TimeLeft(int id) => GetItemData(id) is { } outfit ? _TimeLeft(outfit) : 0;

    public bool HasTimeLeft(int id) => TimeLeft(id) > 0;

    /// <summary>Empty for one that is the player's for good.</summary>
    public string TimeLeftString(int id) => TimeLeft(id) is > 0 and var left ? CommonUtils.FormatLongToTimeStr(left * 1000) : "";

    public bool IsOwned(int id) => HasTimeLeft(id) || Owns(id);

    public string GetIcon(int id) => GetConfig(id) is { } row ? row.Icon + (IsOwned(id) ? "_have" : "_noHave") : "";
}

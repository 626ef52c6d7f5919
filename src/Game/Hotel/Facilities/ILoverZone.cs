namespace Game.Hotel;

/// <summary>What a couple asks of its table.</summary>
public interface ILoverZone
{
    /// <summary>Leads the guest to a seat, where the guest is told to <see cref="Guest.SitDown"/>.</summary>
    void SetGuest(Guest guest);

    /// <summary>A lover has called, was served or has given up: what is needed now may have changed.</summary>
    void OnGuestCallService();

    void SetItemOnTable(HotelItemData item);

    /// <summary>The couple is happy, and then the guest is told to sit down again.</summary>
    void OnDoneService(Guest guest);
}

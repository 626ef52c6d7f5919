namespace Game.Hotel;

/// <summary>Whether a special guest orders goods or a service.</summary>
public enum SpecialOrderType
{
    None,
    ItemOrder,
    ServiceOrder,
}

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Guest
{
    /// <summary>What <see cref="OrderAttrManager"/> has marked the order with.</summary>
    public List<OrderAttrType> orders { get; } = [];

    public void ShowMoney(int price) => Pay(price);

    public bool IsMan => AvatarName.StartsWith("man", StringComparison.OrdinalIgnoreCase);
}

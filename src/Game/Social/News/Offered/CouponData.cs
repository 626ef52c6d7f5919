namespace Game.Social;

// The game itself makes no coupons: they are for partners, whose links may bring some.
/// <summary>The answer to a coupon, and the items that it pays, by id.</summary>
public sealed class CouponData
{
    public bool IsError { get; set; }

    public string title { get; set; } = "";

    public string desc { get; set; } = "";

    public Dictionary<int, int> Items { get; } = [];
}

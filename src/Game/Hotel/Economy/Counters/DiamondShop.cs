namespace Game.Hotel;

/// <summary>The shop that sells diamonds. The store sets it.</summary>
/// <param name="Open">Opens it over the window that needs the diamonds, which stays open.</param>
/// <param name="HasDiamonds">Whether it sells any.</param>
public sealed record DiamondShop(Action Open, Func<bool> HasDiamonds, Func<bool> HasSale);

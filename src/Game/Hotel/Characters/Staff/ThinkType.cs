namespace Game.Hotel;

/// <summary>Why an employee cannot work.</summary>
public enum ThinkType
{
    Busy,
    InAutoProduction,
    NeedGoods,
    NeedService,
}

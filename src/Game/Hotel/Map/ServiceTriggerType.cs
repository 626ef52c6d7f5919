namespace Game.Hotel;

/// <summary>Where on the way through the hotel a guest asks for a service.</summary>
public enum ServiceTriggerType
{
    None,
    BeforeCheckIn,
    AfterCheckIn,
    BeforeCheckOut,
    AfterCheckOut,
}

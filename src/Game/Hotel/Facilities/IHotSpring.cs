namespace Game.Hotel;

/// <summary>What a room's guest asks of the spring that belongs to the room.</summary>
public interface IHotSpring
{
    /// <summary>The bather has an order, or has it no longer.</summary>
    void SetCalling(bool calling);
}

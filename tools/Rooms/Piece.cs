namespace Rooms;

/// <summary>One picture of a slot and its box in the room, y down. The old piece has the number 0.</summary>
internal sealed record Piece(string ItemId, int Number, string File, string Name, float X, float Y, float Width, float Height);

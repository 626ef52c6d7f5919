namespace Game.Hotel;

/// <summary>An order that was handed to a guest, with the number of its batch.</summary>
public sealed record GeneratorRoomServiceInfo(int GeneratorId, int ServiceId);

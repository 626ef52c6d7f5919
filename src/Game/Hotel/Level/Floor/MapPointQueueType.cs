namespace Game.Hotel;

/// <summary>The lines that guests stand in.</summary>
public enum MapPointQueueType
{
    None,
    CheckInQueue,
    CheckOutQueue,
    FeatureQueue,
    GuestExitQueue,
    GuestWaitTaxiQueue,
    FountainQueue,
    ReceptionCheckQueue,
    SlotQueue,
    StageQueue,
    SouvenirQueue,
}

/*
 * Names the spots that a layout can tie to a waypoint: MapLayout.KeyPoints holds a waypoint's id
 * for each one that the map has. The serializer matches the layout's keys to these members by
 * name, so after a rename, layouts with the old name can no longer be read.
 */
namespace Game.Hotel;

/// <summary>The key points that a map may have. "Elevator" points are the escalators', "Elvator" points the lift's.</summary>
public enum eScenePointType
{
    /// <summary>
    /// A queue has four to six numbered points, in rising order, and then its target; only
    /// FountainQueue has no target. A new member needs no entry in maps that lack the spot.
    /// </summary>
    SpawnWaiter, SpawnReceptionist, CheckIn, CheckInQueue1, CheckInQueue2, CheckInQueue3, CheckInQueue4, CheckInQueueTarget, CheckOut,
    CheckOutQueue1, CheckOutQueue2, CheckOutQueue3, CheckOutQueue4, CheckOutQueueTarget, GuestEnter, GuestExit, GuestExitQueue1,
    GuestExitQueue2, GuestExitQueue3, GuestExitQueue4, GuestExitQueueTarget, SpecialServiceQueue1, SpecialServiceQueue2,
    SpecialServiceQueue3, SpecialServiceQueue4, SpecialServiceQueue5, SpecialServiceQueueTarget, GuestWaitTaxi, GuestWaitTaxiQueue1,
    GuestWaitTaxiQueue2, GuestWaitTaxiQueue3, GuestWaitTaxiQueue4, GuestWaitTaxiQueueTarget, TaxiEnter, TaxiMidPoint, TaxiExit, RestZone,
    CableEnter, CableStop, CableExit, CarEnter, CarStop, CarInside, CarOutside, CarExit, FountainQueue1, FountainQueue2, FountainQueue3,
    FountainQueue4, FountainQueue5, BackDoorIn, BackDoorOut, ElevatorUpEnter, ElevatorUpExit, ElevatorDownEnter, ElevatorDownExit,
    ReceptionCheck, ReceptionQueue1, ReceptionQueue2, ReceptionQueue3, ReceptionQueue4, ReceptionQueue5, ReceptionQueue6,
    ReceptionQueueTarget, SlotQueue1, SlotQueue2, SlotQueue3, SlotQueue4, SlotQueue5, SlotQueueTarget, StageQueue1, StageQueue2,
    StageQueue3, StageQueue4, StageQueue5, StageQueue6, StageQueueTarget, ElvatorDownPoint, ElvatorUpPoint, ElvatorInside1, ElvatorInside2,
    ElvatorInside3, ElvatorInside4, ElvatorInside5, LoverPoint1, LoverPoint2, MusicianPlayPoint, SouvenirQueue1, SouvenirQueue2,
    SouvenirQueue3, SouvenirQueue4, SouvenirQueue5, SouvenirQueueTarget,
}

namespace Game.Hotel;

/// <summary>Whether a facility can start a work now, or why not.</summary>
public enum eCanWorkReason
{
    Max,
    NotEnoughMaterial,
    NotFoundComponent,
    IsWorking,
    NoGuest,
    OK,
    NoWork,
    Lock,
    GuestIsMoveing,
    InviteMusician,
}

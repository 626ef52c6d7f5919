/*
 * Turns the journal to the hotel of the map in use.
 */
namespace Game.Hotel;

public sealed partial class JournalController
{
    public void ClickOnGotoCurHotelPage()
    {
        Click();
        FlipToHotel(ClientMgr.Instance.CurMapId);
    }
}

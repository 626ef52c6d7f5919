namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class JournalController
{
    public void ClickOnGotoCurHotelPage()
    {
        Click();
        FlipToHotel(ClientMgr.Instance.CurMapId);
    }
}

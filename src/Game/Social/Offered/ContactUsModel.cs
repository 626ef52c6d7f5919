namespace Game.Social.Gameplay;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Messages to support that tell neither an address nor a level.</summary>
public sealed class ContactUsModel : SupportLine<ContactUsModel>
{
    public void SenMyMessage(string message, Action? resultCB, Action? errorCB) => Send(message, "", 0, resultCB, errorCB);
}

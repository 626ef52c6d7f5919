using Game.Prompts;
using Sdk.Core;

namespace Game.App;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>Runs <see cref="MyGame"/>, and has the answers to the request for a rating that let it come again later.</summary>
public sealed class MyMain : Main, IPrivacyResponsor
{
    public void LaterOneDay() =>
        PopupSubSystem.Instance.SetNextPopupTime(PopupSubSystem.PopupType.RateUs, Utils.LocalNow.AddDays(1));

    public void LaterOneMonth() =>
        PopupSubSystem.Instance.SetNextPopupTime(PopupSubSystem.PopupType.RateUs, Utils.LocalNow.AddMonths(1));

    // Called by their names from outside. GameMain hears of the player's consent.

    public void OnPrivacyAccepted(string message) { }

    public void OnPrivacyRefused(string message) { }

    public void RateUsNow() { }

    protected override Game _CreateGame() => new MyGame();
}

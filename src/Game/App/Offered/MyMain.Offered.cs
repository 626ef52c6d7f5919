using Game.Prompts;
using Sdk.Core;

namespace Game.App;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MyMain
{
    /// <summary>An answer to the request for a rating: it comes again tomorrow.</summary>
    public void LaterOneDay() =>
        PopupSubSystem.Instance.SetNextPopupTime(PopupSubSystem.PopupType.RateUs, Utils.LocalNow.AddDays(1));

    public void LaterOneMonth() =>
        PopupSubSystem.Instance.SetNextPopupTime(PopupSubSystem.PopupType.RateUs, Utils.LocalNow.AddMonths(1));
}

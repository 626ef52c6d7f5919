using Game.Prompts;
using Sdk.Core;

namespace Game.App;

/// <summary>The entry of this game, and the answers to a request for a rating.</summary>
public sealed class MyMain : Main
{
    public void LaterOneDay() =>
        PopupSubSystem.Instance.SetNextPopupTime(PopupSubSystem.PopupType.RateUs, Utils.LocalNow.AddDays(1));

    public void LaterOneMonth() =>
        PopupSubSystem.Instance.SetNextPopupTime(PopupSubSystem.PopupType.RateUs, Utils.LocalNow.AddMonths(1));

    protected override Game _CreateGame() => new MyGame();
}

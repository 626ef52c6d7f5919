using Engine;

namespace Game.Rooms.Decorating;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIDecorationMainController
{
    public void SetCurrencyTrans(GameObject? counter) => currencyTrans = counter;

    public void SetCurrencyTypeForEffectFly(int resourceId) => decorResType = resourceId;

    public bool ShowingCleanBoard => cleanBoard.IsOut;

    public static DecoStatus CurrentStatus => I?.Status ?? DecoStatus.Unknown;
}

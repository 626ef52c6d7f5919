using Engine;
using Game.Wallet;

namespace Game.Tasks;

public sealed partial class DailySignButtonController
{
    private static bool wasShown;

    /// <summary>Puts the button first in another place, and tells the statistics once a run.</summary>
    public static GameObject? Create(GameObject parent)
    {
        if (AddTo(parent) is not { } button)
            return null;
        if (!wasShown)
            SolitaireBIManager.Instance.SendGameEvent("GameEventIconShow", extras: ("icon_name", "daily_bonus_icon"));
        wasShown = true;
        button.SetFirst();
        return button;
    }
}

using Game.Frame;

namespace Game.Hotel;

public sealed partial class UILoveProgressbarController
{
    /// <summary>A further meter of the level on the screen, for the caller to place. Null without a level.</summary>
    public static UILoveProgressbarController? Create() =>
        ClientMgr.Instance.HotelGameUIController is { } hud ? Create(hud.Node, HotelWindows.Level, hud.ObjectiveIcon) : null;

    /// <summary>Love for the running level. The meter follows it.</summary>
    public void AddLoveValue(int value) => ClientMgr.Instance.LevelCollection?.AddLove(value);

    /// <summary>The same with the number that an event brings.</summary>
    public void OnAddLoveValue(BaseEvent evt) => AddLoveValue(evt.Optional<int>(0));
}

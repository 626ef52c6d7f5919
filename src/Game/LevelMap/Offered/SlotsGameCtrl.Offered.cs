using Game.UI;

namespace Game.LevelMap;

public sealed partial class SlotsGameCtrl
{
    /// <summary>Does nothing: the machine's pictures come and go with its window.</summary>
    public void Init() { }

    /// <inheritdoc cref="Init"/>
    public void Destory() { }

    public void ExitSlotsGame() => UIManager.Instance.CloseWindow(SlotsGameWindow.Path);
}

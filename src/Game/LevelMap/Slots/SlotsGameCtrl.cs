using Game.Cards.Rules;
using Game.UI;
using Sdk.Core;

namespace Game.LevelMap;

/// <summary>Opens the window of a booth.</summary>
public sealed partial class SlotsGameCtrl : Singletion<SlotsGameCtrl>
{
    public void EnterSlotsGame(CardPassData cardPassData)
    {
        // Closed first, so that each opening has a spin.
        UIManager.Instance.CloseWindow(SlotsGameWindow.Path);
        UIManager.Instance.OpenWindow<SlotsGameWindow>(SlotsGameWindow.Path, UIWindowType.Normal, cardPassData);
    }
}

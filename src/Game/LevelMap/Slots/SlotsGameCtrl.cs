/*
 * Opens the slot machine window for one level, whose data goes along as the window's only
 * argument.
 */
using Game.Cards.Rules;
using Game.UI;
using Sdk.Core;

namespace Game.LevelMap;

/// <summary>Opens the window of a booth.</summary>
public sealed partial class SlotsGameCtrl : Singletion<SlotsGameCtrl>
{
    public void EnterSlotsGame(CardPassData cardPassData) =>
        UIManager.Instance.OpenWindow<SlotsGameWindow>(SlotsGameWindow.Path, UIWindowType.Normal, cardPassData);
}

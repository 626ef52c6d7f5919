using Engine;
using Sdk.Core;

namespace Game.UI;

/// <summary>Asks the player what she thinks of the game.</summary>
public sealed partial class UIInterface : Singletion<UIInterface>
{
    /// <summary>Opens the window that asks for a rating; the feature that has it puts it here.</summary>
    public Action? PopUpRateUs { get; set; }

    /// <summary>Asks for a rating. The flag, whether the game asks by itself, changes nothing.</summary>
    public void ShowRateUsUI(bool auto) => PopUpRateUs.Run();

    /// <summary>Only writes to the log: the game asks for a like at home, once. The flag changes nothing.</summary>
    public void ShowLikeUsUI(bool auto) => Log.Info("A like is due");
}

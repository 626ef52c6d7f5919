using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>Items that another game's wallets keep, by their id: the hotel sets it.</summary>
/// <param name="Landed">A gift of any kind has arrived where it is counted, and the counter may show it.</param>
public sealed record OtherItems(
    Func<int, int> Count,
    Func<int, int, ItemChangeReasonArgs?, bool> Add,
    Func<int, int, ItemChangeReasonArgs?, bool> Cost,
    Action<int> Landed
);

using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>Items that another game's wallets keep, by their id: the hotel sets it.</summary>
public sealed record OtherItems(
    Func<int, int> Count,
    Func<int, int, ItemChangeReasonArgs?, bool> Add,
    Func<int, int, ItemChangeReasonArgs?, bool> Cost
);

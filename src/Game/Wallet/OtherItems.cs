using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>Access to the items of the hotel game, by id. The hotel sets it.</summary>
/// <param name="Landed">Tells the counter that a gift of any kind has reached it.</param>
public sealed record OtherItems(
    Func<int, int> Count,
    Func<int, int, ItemChangeReasonArgs?, bool> Add,
    Func<int, int, ItemChangeReasonArgs?, bool> Cost,
    Action<int> Landed
);

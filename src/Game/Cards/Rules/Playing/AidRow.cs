using Game.Config;
using Game.Config.Global;

namespace Game.Cards.Rules;

/// <summary>All that the game knows of an aid.</summary>
/// <param name="Item">The item that pays for it in place of coins.</param>
/// <param name="Name">
/// What the statistics call it. The protocol has the same name in the reason of its purchase, <c>BUY_…</c>, and may have it in the
/// level's record, <c>boost_…</c>.
/// </param>
/// <param name="Button">Its button below <c>BtnList</c> in the level's window.</param>
/// <param name="Cost">Its first price in coins; each further one in the level costs more.</param>
/// <param name="OpensAt">The id of the card level from which it is there.</param>
/// <param name="Act">
/// What it does, once it is paid for. Undo gives the table back as it was before the last action that called <c>Remember</c>: an aid
/// that changes cards without calling it is taken back with the play before it.
/// </param>
public sealed record AidRow(
    CardAid Aid,
    CardItemType Item,
    string Name,
    string Button,
    Func<CardPassData, int> Cost,
    Func<CardGlobalConfig, int> OpensAt,
    Func<CardLevel, ArraySegment<Step>> Act
)
{
    /// <summary>Why it would do nothing now, in a level that is played. Its button is then hidden.</summary>
    public Func<CardLevel, AidRefusal> WhyNot { get; init; } = static _ => AidRefusal.None;

    public string Sound { get; init; } = "Solitaire_Click01";
}

using System.Runtime.InteropServices;
using Game.Config;

namespace Game.Cards.Rules;

/// <summary>
/// Undo gives the whole level back as it was before the last action. What stays: dealt values, bought stock cards, purchases, gifts,
/// defused bombs, and the first card that became a dollar card. A bought wild card returns as an item.
/// </summary>
public sealed partial class CardLevel
{
    private readonly CardOptionBackCtrl undo = new();

    /// <summary>Actions that can be taken back.</summary>
    public int UndoCount => undo.GetOptionStackCount;

    /// <summary>The number of the last action that can be taken back. No other has it.</summary>
    internal int? LastAction => undo.Peek()?.FirstStep;

    internal bool Stands(int action)
    {
        foreach (var memory in undo.All)
            if (memory.FirstStep == action)
                return true;
        return false;
    }

    /// <summary>Takes the last action back and tells its steps backwards. Purchases stay counted.</summary>
    internal ArraySegment<Step> TakeBack()
    {
        var first = toldCount;
        var memory = undo.Pop();
        Recall(memory);
        for (var i = (memory.EndStep ?? first) - 1; i >= memory.FirstStep; i--)
        {
            var step = told[i];
            switch (step.Kind)
            {
                case StepKind.Missed or StepKind.OutOfCards or StepKind.OpenCard:
                    continue;
                case StepKind.Coins:
                    Counters.GoldCount -= step.Amount;
                    break;
                case StepKind.Score:
                    Counters.RecordPassScore -= step.Amount;
                    break;
                case StepKind.Dollars:
                    Counters.DollarCount -= step.Amount;
                    break;
            }
            Tell(step with { Undone = true });
            if (step.Kind == StepKind.WildPlaced)
                Tell(StepKind.ItemReturned, amount: (int)CardItemType.WildCard);
        }
        Tell(StepKind.OpenCard, Open);
        State = LevelState.Playing;
        return Finish(first);
    }

    private void Remember()
    {
        if (!setup.IsWatched)
            return;
        var memory = undo.Push();
        CollectionsMarshal.SetCount(memory.Cards, cards.Count);
        var fields = CollectionsMarshal.AsSpan(memory.Cards);
        for (var i = 0; i < fields.Length; i++)
            fields[i] = cards[i].Now;
        Copy(stock, memory.Stock);
        Copy(pile, memory.Pile);
        Copy(suits, memory.Suits);
        memory.Counters.TakeOver(Counters);
        memory.Progress = now;
        memory.FirstStep = toldCount;
        memory.EndStep = null;
    }

    private void Recall(CardEntity memory)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            card.Now = i < memory.Cards.Count ? memory.Cards[i] : default;
            // A card that joined the game later leaves it again, and its value returns to the deck.
            if (card.Place == CardPlace.None && card.Drawn != Card.Undrawn && i >= start.Length)
            {
                heap.Add(card.Drawn);
                card.Drawn = Card.Undrawn;
            }
        }
        Copy(memory.Stock, stock);
        Copy(memory.Pile, pile);
        Copy(memory.Suits, suits);
        Counters.TakeOver(memory.Counters);
        now = memory.Progress;
        FindAreas();
    }

    /// <summary>Bought cards stay, whatever is undone. So they also join the stock in every state that undo remembers.</summary>
    /// <param name="below">How many cards lie under them.</param>
    private void KeepInStock(int below)
    {
        var bought = stock[below..];
        foreach (var memory in undo.All)
        {
            // Other cards that joined the level after that state were not in its stock.
            while (memory.Cards.Count < cards.Count)
                memory.Cards.Add(default);
            foreach (var card in bought)
                memory.Of(card) = card.Now;
            // Cards turned since then return on top of them.
            memory.Stock.InsertRange(Math.Min(below, memory.Stock.Count), bought);
        }
    }

    private static void Copy<T>(List<T> from, List<T> to)
    {
        CollectionsMarshal.SetCount(to, from.Count);
        CollectionsMarshal.AsSpan(from).CopyTo(CollectionsMarshal.AsSpan(to));
    }
}

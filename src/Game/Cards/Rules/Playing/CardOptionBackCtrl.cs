using System.Runtime.InteropServices;

namespace Game.Cards.Rules;

/// <summary>The undo stack of a level. Records that were taken back are filled again, so an action costs no new memory.</summary>
internal sealed class CardOptionBackCtrl
{
    private readonly List<CardEntity> records = [];

    public int GetOptionStackCount { get; private set; }

    /// <summary>The actions on the undo stack, from the first to the last.</summary>
    public ReadOnlySpan<CardEntity> All => CollectionsMarshal.AsSpan(records)[..GetOptionStackCount];

    public void Init() => GetOptionStackCount = 0;

    /// <summary>The new top record, for the caller to fill.</summary>
    public CardEntity Push()
    {
        if (GetOptionStackCount == records.Count)
            records.Add(new());
        GetOptionStackCount++;
        return records[GetOptionStackCount - 1];
    }

    public CardEntity? Peek() => GetOptionStackCount > 0 ? records[GetOptionStackCount - 1] : null;

    public CardEntity Pop()
    {
        GetOptionStackCount--;
        return records[GetOptionStackCount];
    }
}

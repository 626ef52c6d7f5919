using Sdk.Core;

namespace Game.Cards.Wallet;

/// <summary>The one place through which the card game tells what happens, for statistics. Nobody collects them yet.</summary>
public sealed class SolitaireBIManager : Singletion<SolitaireBIManager>
{
    /// <summary>Why coins or items changed, with free details.</summary>
    public sealed class ItemChangeReasonArgs(ItemChangeReason reason = ItemChangeReason.Debug, string data1 = "")
    {
        public ItemChangeReason reason { get; set; } = reason;

        public string data1 { get; set; } = data1;

        public int boostId { get; set; }

        public Dictionary<string, string> extras { get; } = [];
    }

    public void SendGameEvent(string eventType, string data1 = "", params ReadOnlySpan<(string Key, string Value)> extras)
    {
    }

    public void SendItemChangeEvent(string item, long amount, long current, ItemChangeReasonArgs? args)
    {
    }
}

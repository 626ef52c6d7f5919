/*
 * Ties the six sheets of the slot-machine event's file to typed lists, each filled by the callback
 * its sheet is given in the constructor.
 */
using Game.Config.Race;

namespace Game.Config.Slot;

/// <summary>The slot-machine event.</summary>
public sealed class SlotConfigManager : RacedConfigManager<SlotConfigManager>
{
    public SlotConfigManager()
        : base("Configs/Events/Slot/eventslot")
    {
        // Base is the row class of this namespace, derived from RacedEventBase, not the keyword
        // used above.
        Sheet<Base>("base", rows => BaseList = rows);
        Sheet<Bet>("bet", rows => BetList = rows);
        Sheet<Reward>("reward", rows => RewardList = rows);
        Sheet<RKRewardShow>("rkrewardshow", rows => RKRewardShowList = rows);
        Sheet<CurrencyTrans>("currencytrans", rows => CurrencyTransList = rows);
        Sheet<CardPassRewardDollar>("cardpassrewarddollar", rows => CardPassRewardDollarList = rows);
    }

    /// <summary>
    /// Empty until its callback runs, so code that takes the first row must allow for none.
    /// </summary>
    public List<Base> BaseList { get; private set; } = [];
    public List<Bet> BetList { get; private set; } = [];
    public List<Reward> RewardList { get; private set; } = [];
    public List<RKRewardShow> RKRewardShowList { get; private set; } = [];
    public List<CurrencyTrans> CurrencyTransList { get; private set; } = [];
    public List<CardPassRewardDollar> CardPassRewardDollarList { get; private set; } = [];
}

using Game.UI;
using Game.Wallet;

namespace Game.Events.Slot;

// The pack of tokens is offered once at the machine; after that once a day at home, and once a day when the player runs out.
public sealed partial class SlotActivityModel
{
    public const string GiftAtHome = "daily_first";

    public bool IsGiftDueAtHome => HasMetGift && !IsToday(GetData().MainUiGiftDate);

    /// <summary>Whether the pack is on sale and was offered before.</summary>
    public bool HasMetGift => SellsGift && GetData().PoppedGift;

    private bool SellsGift => IsActivityOpenedWithRes() && ActivityUISlotDollarGift.IsOnSale;

    private static long NowSeconds => CommonUtils.GetTimeStampSeconds();

    public static void OpenGift(string timing)
    {
        SolitaireBIManager.Instance.SendGameEvent(
            "GameEventPopShow",
            "",
            ("pop_name", ActivityUISlotDollarGift.PopName),
            ("timing", timing)
        );
        ActivityUISlotDollarGift.Open(timing);
    }

    public bool TryPopGiftOnActivityUi() =>
        PopGift(SellsGift && !GetData().PoppedGift, () => GetData().PoppedGift = true, "enter_sec");

    public bool TryPopGiftOnMainUI() => PopGift(IsGiftDueAtHome, () => GetData().MainUiGiftDate = NowSeconds, GiftAtHome);

    public bool TryPopGiftOnActivityUiLackRes() =>
        PopGift(HasMetGift && !IsToday(GetData().LackPopGiftDate), () => GetData().LackPopGiftDate = NowSeconds, "lack_res");

    // These stamps come from the player's own clock, but their day ends near universal midnight, as that of the daily gifts.
    private static bool IsToday(long seconds) => Sdk.Core.Utils.IsSameDay(seconds, NowSeconds);

    private static bool PopGift(bool isDue, Action note, string timing)
    {
        if (!isDue)
            return false;
        note();
        OpenGift(timing);
        return true;
    }
}

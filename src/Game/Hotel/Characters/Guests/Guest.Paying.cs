using Game.Config.Hotel;
using State = Game.Hotel.GuestServiceState;

namespace Game.Hotel;

// The payment of a served guest, and the bonuses that an order can have. All is counted at once; views show it in their own time.
public sealed partial class Guest
{
    // The prices of the kind of room that was asked for, at the level of the room that was given.
    private HotelUpgradeConfig? roomRow;

    public bool IsGoldOederNow { get; private set; }

    public bool IsLevelRushOrderNow { get; private set; }

    public bool IsMoreCoinOrderNow { get; private set; }

    /// <summary>After a missed order the guest's next one has this mark.</summary>
    public bool IsEasterEggOrderNow { get; private set; }

    /// <summary>After a missed order the guest's next one has this mark.</summary>
    public bool IsSakuraOrderNow { get; private set; }

    /// <summary>Whether the bill shows a small smile, because a smile can still be earned.</summary>
    public bool ShowsSmile => Status == State.WaitCheckOut && CurPatience == MaxPatience && CanShowSmile();

    public bool CanShowLike() => LevelCollection.IsEnableLike && CurPatience == MaxPatience;

    public bool CanShowSmile() => LevelCollection.IsEnableSmile && missSmileCount < 1 && !IsRemainServices;

    public bool CanShowTankYou() =>
        LevelCollection.IsEnableMatchRoom
        && Status == State.DoneCheckIn
        && Room is not null
        && Room.ToolId == TimelineInfo?.RoomType;

    /// <summary>Pays these coins, which the booster does not double.</summary>
    public void ShowMoney(int money)
    {
        if (IsVip)
            LevelCollection.VipGuestMoney += money;
        LevelCollection.AddMoney(money);
        Floor.Tell(new(HappeningKind.Paid, this, Amount: money));
    }

    private void Pay(int price) => ShowMoney(price * (int)LevelCollection.ExtraMoney);

    private void FinishService()
    {
        var rules = Rules;
        var map = Floor.Tables.Map;
        var prices = rules.Prices?.Invoke(this) ?? [];
        var price = prices.Count == 0 ? 0 : prices[Math.Min(MaxPatience - CurPatience, prices.Count - 1)];
        if (rules.Work?.Invoke(this) is { } work)
            LevelCollection.AddFinishWorkCnt(work);
        Status = rules.Served;

        if (CanShowTankYou())
            price += map.RoomTypePlus;
        if (IsVip && Status is State.DoneCheckIn or State.DoneCheckOut)
            price += map.VIPCheckbouns;
        // Such an order brings the bonus of a VIP, whichever guest has it.
        if (IsMoreCoinOrderNow)
            price += map.VIPCheckbouns;
        Pay(price);
        CountBonuses();

        StopTime();
        IsEasterEggOrderNow = false;
        IsSakuraOrderNow = false;
        NeedServiceItem = null;
        NeedServiceTool = null;
    }

    private void CountBonuses()
    {
        var level = LevelCollection;
        if (IsMoreCoinOrderNow)
            level.MoreCoinOrderCount++;
        if (CanShowLike())
            level.AddLike(this);
        if (CanShowTankYou())
            level.AddMathRoom(this);
        if (Status == State.DoneCheckOut && CanShowSmile())
            level.AddSmile(this);
        if (IsGoldOederNow)
            level.AddGoldOrderNum();
        if (IsLevelRushOrderNow)
            level.AddLevelRushOrderNum(this);
        if (IsEasterEggOrderNow)
            level.AddEasterEggCnt(this);
        if (IsSakuraOrderNow)
            level.AddSakuraCoin(this);
    }

    // Draws which of the level's remaining bonuses the order gets.
    private void SetSpecialOrderState(bool isLoverCall = false, bool isAtDesk = false)
    {
        if (IsCofnfigTimelineNow)
            return;
        var level = LevelCollection;
        IsGoldOederNow = false;
        IsLevelRushOrderNow = false;
        IsMoreCoinOrderNow = false;
        if (!level.IsInGuide)
            IsGoldOederNow = level.DrawBonus(ref level.RemainGoldOrder);
        if (!level.IsInGuide && !isLoverCall)
            IsLevelRushOrderNow = level.DrawBonus(ref level.RemainLevelRushOrder);
        if (!isAtDesk)
            IsMoreCoinOrderNow = level.DrawBonus(ref level.RemainMoreCoinOrder);
        // A mark that an earlier order has left stays, but costs another one all the same.
        IsEasterEggOrderNow |= level.DrawBonus(ref level.RemainEasterEggOrder);
        IsSakuraOrderNow |= level.DrawBonus(ref level.RemainSakuraOrder);
    }
}

using Game.Frame;
using Lesson = Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Hotel;

// What a level hears. Its own guests' mishaps and calls are counted before they are told; these come from lessons, scripts and
// partners.
public sealed partial class HotelLevelCollection
{
    public void OnGameGuideStart(BaseEvent evt) => IsInGuide = true;

    public void OnGameGuideEnd(BaseEvent evt) => IsInGuide = false;

    /// <summary>Its values: who throws, always the waiter, and the hand.</summary>
    public void OnThrow(BaseEvent evt) => OnThrow(evt.Optional<HandType>(1, HandType.AnyOne));

    public void OnItemUse(BaseEvent evt)
    {
        var itemId = evt.Optional<int>(0);
        OnItemUse(itemId, HotelItemModel.Instance.GetItemTypeById(itemId));
    }

    public void OnMissOrder(BaseEvent evt)
    {
        if (CountMissedOrder())
            End();
    }

    public void OnMissGuest(BaseEvent evt)
    {
        if (CountMissedGuest())
            End();
    }

    public void OnAddLoveValue(BaseEvent evt) => AddLove(evt.Optional<int>(0));

    public void OnGuestExit(BaseEvent evt) => evt.Optional<Guest>(0)?.Exit();

    public void OnCallGoldOrder(BaseEvent evt) => Note(Lesson.GoldOrder, evt.Optional<Guest>(0));

    public void OnVipWaitCheckIn(BaseEvent evt) => Note(Lesson.VIPGusetArrivedCheckin, evt.Optional<Guest>(0));

    public void OnMoreCoinOrder(BaseEvent evt) => Note(Lesson.MoreCoinOrderShow, evt.Optional<Guest>(0));

    public void OnCallLevelRushOrder(BaseEvent evt) => Note(Lesson.LevelRushOrder, evt.Optional<Guest>(0));

    public void OnCallLoverOrder(BaseEvent evt) => Note(Lesson.LoverCallService, null, Terms.LevelId);

    public void OnCallVendingOrder(BaseEvent evt) => Note(Lesson.CallVendorService, null);
}

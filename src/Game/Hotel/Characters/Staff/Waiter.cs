/*
 * Keeps what the waiter holds in two hand slots, and derives the animation clips from them.
 * WorkContainer runs the errands and calls TakeItem with what a facility has ready; UseItem,
 * ThrowItem and EmptyHands free the hands again. These changes go through Hold, while a reset
 * clears both slots directly. The number of goods held, the speed booster and a car being driven
 * together decide which clip is played.
 */
using Game.Config.Hotel;
using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>Carries goods, one in each hand. With the speed booster the waiter flies.</summary>
public sealed class Waiter : Employee
{
    private const float DoubtSpeed = 1.7f;

    public Waiter(HotelFloor floor)
        : base(floor)
    {
        WorkContainer = new WorkContainer(this);
        InitSpeed(floor.Settings.WaiterMoveSpeed);
    }

    public override EmployeeType EType => EmployeeType.WAITER;

    /// <summary>The left hand is filled first.</summary>
    public HotelItemData? LeftWorkGoods { get; private set; }

    public HotelItemData? RightWorkGoods { get; private set; }

    protected override bool Flies => IsUseSpeedBooster && !IsInService;

    public int TakeGoodsCout() => (LeftWorkGoods is null ? 0 : 1) + (RightWorkGoods is null ? 0 : 1);

    public bool IsFullGoods() => TakeGoodsCout() == 2;

    /// <summary>
    /// When both hands hold the same id, the left one is found; an empty hand matches no id.
    /// </summary>
    public override HotelItemData? GetItem(int itemId) =>
        LeftWorkGoods?.Id == itemId ? LeftWorkGoods
        : RightWorkGoods?.Id == itemId ? RightWorkGoods
        : null;

    public void TakeItem(HotelItemData? item)
    {
        // With nothing to take or both hands full, the call does nothing: no event, no guide step.
        if (item is null || IsFullGoods())
            return;
        var hand = LeftWorkGoods is null ? HandType.LeftHand : HandType.RithtHand;
        Hold(hand, item);
        Announce(EventEnum.TAKE_GOODS, hand, item);
        RefreshAnimation();
        Floor.Guide(HotelGGEventTypeEnum.HadSome, item.Id);
    }

    public override bool UseItem(int itemId)
    {
        if (GetItem(itemId) is not { } item)
            return false;
        // Tests the left hand first, as GetItem does, so the hand emptied is the one whose item
        // was found.
        var hand = LeftWorkGoods?.Id == itemId ? HandType.LeftHand : HandType.RithtHand;
        Hold(hand, null);
        Announce(EventEnum.USE_GOODS, hand, item);
        return true;
    }

    /// <summary>
    /// Lets go of one hand's goods; false when it is empty. It does not count against the player, because lessons do it too. Her own
    /// throw is <see cref="HotelLevelCollection.OnThrow"/>.
    /// </summary>
    public bool ThrowItem(HandType handType)
    {
        // AnyOne names no particular hand, so it ends as an empty hand does, with false.
        var held = handType switch
        {
            HandType.LeftHand => LeftWorkGoods,
            HandType.RithtHand => RightWorkGoods,
            _ => null,
        };
        if (held is null)
            return false;
        Hold(handType, null);
        RefreshAnimation();
        Floor.Host.Report(GameEventType.GameEventThrowGood);
        return true;
    }

    /// <summary>Throws the goods of both hands into the bin, which counts as one throw of the player.</summary>
    public void EmptyHands()
    {
        // Each pass frees one hand, the left first, so the loop ends after two passes at most,
        // even when both hold the same id. Each item raises its own USE_GOODS.
        while ((LeftWorkGoods ?? RightWorkGoods) is { } item)
            UseItem(item.Id);
        Floor.Host.Report(GameEventType.GameEventThrowGood);
        LevelCollection.CountThrow();
    }

    /// <summary>
    /// The prefix is added only once, because names from OwnClip and PlayEnd may already carry it
    /// when they reach ChangeAnimation: with the booster "onehand" becomes "fly_onehand" and then
    /// stays so.
    /// </summary>
    public string GetAnimaName(string animaName) =>
        IsUseSpeedBooster && !animaName.StartsWith("fly", StringComparison.Ordinal) ? "fly_" + animaName : animaName;

    public override string GetIdleAniName() => OwnClip("idle", "onehand", "twohand");

    public override string GetRunAniName() => OwnClip("run", "onehand_run", "twohand_run");

    /// <summary>
    /// The names "idle" and "run" go to the base unchanged; other names get the prefix here while
    /// the booster is on.
    /// </summary>
    public override void ChangeAnimation(string animationName, bool loop = true, Action? callback = null, float timeScale = 1) =>
        base.ChangeAnimation(
            animationName is "idle" or "run" ? animationName : GetAnimaName(animationName),
            loop,
            callback,
            timeScale
        );

    public override void ReSetGameInfo(bool resetLocalPosition)
    {
        // Clears the slots without Announce, so a reset raises no USE_GOODS.
        LeftWorkGoods = null;
        RightWorkGoods = null;
        base.ReSetGameInfo(resetLocalPosition);
    }

    public override void PlayEnd(bool isLevelPass)
    {
        // Chosen before the reset, which takes the booster away: a flying waiter ends the level in the air.
        var clip = GetAnimaName(isLevelPass ? "bravo" : "failure");
        base.PlayEnd(isLevelPass);
        ChangeAnimation(clip, loop: isLevelPass);
    }

    protected override void ShowDoubt(Action callback) => Gesture(ByLoad("doubt", "doubt1", "doubt2"), callback, DoubtSpeed);

    /// <summary>
    /// In a car the clip is "sit" whatever the hands hold, and without the flying prefix.
    /// </summary>
    private string OwnClip(string emptyHanded, string withOne, string withTwo) =>
        CarDriveNow is not null ? "sit" : GetAnimaName(ByLoad(emptyHanded, withOne, withTwo));

    private string ByLoad(string emptyHanded, string withOne, string withTwo) =>
        TakeGoodsCout() switch
        {
            0 => emptyHanded,
            1 => withOne,
            _ => withTwo,
        };

    /// <summary>
    /// Whatever is not LeftHand goes to the right slot, so callers must settle on one hand first;
    /// ThrowItem returns before this for AnyOne.
    /// </summary>
    private void Hold(HandType hand, HotelItemData? item)
    {
        if (hand == HandType.LeftHand)
            LeftWorkGoods = item;
        else
            RightWorkGoods = item;
    }

    /// <summary>
    /// Called after Hold, when a used item has already left its slot, so the item is passed along.
    /// </summary>
    private void Announce(string name, HandType hand, HotelItemData item) =>
        Floor.Host.Raise(new CommonEvent<EmployeeType, HandType, HotelItemData>(name, EType, hand, item));
}

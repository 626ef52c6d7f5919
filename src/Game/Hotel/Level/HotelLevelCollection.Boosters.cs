/*
 * Applies the effect of a spent booster item and remembers which ones the player used, for the
 * level's record. OnItemUse is the way in: Boost acts first, then the gift list decides whether
 * the use is recorded. Lasting effects are kept in three factors, where 1 means no change.
 */
using Game.Config;
using Game.Frame;
using static Game.Config.eBoosterType;

namespace Game.Hotel;

// Three boosters last for the level, two act at once.
public sealed partial class HotelLevelCollection
{
    private const float FasterStaff = 1.5f;
    private const float ShorterWork = 0.5f;
    private const float DoubleCoins = 2;

    private readonly List<eBoosterType> boostersUsed = [];

    // Boosters that came with a second chance. They do not count as used by the player.
    private readonly List<int> gifts = [];

    public float ExtraMoney { get; set; } = 1;

    public float ExtraMoveSpeed { get; set; } = 1;

    public float ExtraWorkTime { get; set; } = 1;

    /// <summary>An item was spent. A booster counts as used even if the level has just ended.</summary>
    public void OnItemUse(int itemId, eBoosterType kind)
    {
        if (!BoosterItems.IsBooster(kind))
            return;
        Boost(kind);
        // Takes out a single entry, so one gift covers one use; the next use of the same id counts
        // as the player's own.
        var isGift = gifts.Remove(itemId);
        if (!isGift)
            boostersUsed.Add(kind);
        // These two are announced even as gifts, the lasting ones only when they are the player's
        // own.
        if (kind is ResetPatient or FinishNow)
            floor.Raise(EventEnum.UseGameBoost, itemId, 1);
        else if (!isGift)
            floor.Raise(EventEnum.UseBoost, itemId, 1);
    }

    private void Give(int itemId)
    {
        // Noted before the host spends it, because OnItemUse knows a gift only by finding its id
        // here.
        gifts.Add(itemId);
        Host.Spend(this, itemId, gift: true);
    }

    private void Boost(eBoosterType kind)
    {
        switch (kind)
        {
            case MoveSpeedAddition or InfinityFlyShoes:
                // Assigned, not multiplied: a second speed booster leaves 1.5, not 2.25.
                ExtraMoveSpeed = FasterStaff;
                floor.Waiter.UseSpeedBooster(FasterStaff);
                floor.Receptionist.UseSpeedBooster(FasterStaff);
                break;
            case WorkTimeAddition or InfinitySandglass:
                ExtraWorkTime = ShorterWork;
                floor.HotelComponents.ForEach(static facility => facility.ChangeWorkTimer(isHighClass: true));
                break;
            case CoinAddition or InfinityDoublecoins:
                ExtraMoney = DoubleCoins;
                break;
            case ResetPatient:
                floor.ResetPatienceAndSmile();
                floor.PlaySound("sfx_ui_boosts_candy");
                floor.Tell(new(HappeningKind.Soothed));
                break;
            case FinishNow:
                floor.PlaySound("sfx_ui_boosts_bloom");
                floor.FinishALL();
                break;
        }
    }
}

using Game.Frame;
using static Game.Hotel.eBoosterType;

namespace Game.Hotel;

// Three boosters last for the level, two act at once.
public sealed partial class HotelLevelCollection
{
    public const int SpeedItem = 601;
    public const int PatienceItem = 604;
    private const float FasterStaff = 1.5f;
    private const float ShorterWork = 0.5f;
    private const float DoubleCoins = 2;

    private readonly List<eBoosterType> boostersUsed = [];

    // The staff's speed came with a second chance, and was not the player's doing.
    private bool isSpeedGiven;

    public float ExtraMoney { get; private set; } = 1;

    public float ExtraMoveSpeed { get; private set; } = 1;

    public float ExtraWorkTime { get; private set; } = 1;

    /// <summary>An item was spent; any that is no booster, and any outside a level, does nothing.</summary>
    public void OnItemUse(int itemId, eBoosterType kind)
    {
        if (!IsInPlay || kind is < MoveSpeedAddition or > FinishNow)
            return;
        Boost(kind);
        if (itemId == SpeedItem && isSpeedGiven)
        {
            isSpeedGiven = false;
            return;
        }
        boostersUsed.Add(kind);
        floor.Raise(kind is ResetPatient or FinishNow ? EventEnum.UseGameBoost : EventEnum.UseBoost, itemId, 1);
    }

    private void Give(int itemId)
    {
        isSpeedGiven |= itemId == SpeedItem;
        Host.Spend(this, itemId, gift: true);
    }

    private void Boost(eBoosterType kind)
    {
        switch (kind)
        {
            case MoveSpeedAddition or InfinityFlyShoes:
                floor.Waiter.UseSpeedBooster(ExtraMoveSpeed = FasterStaff);
                floor.Receptionist.UseSpeedBooster(ExtraMoveSpeed);
                break;
            case WorkTimeAddition or InfinitySandglass:
                ExtraWorkTime = ShorterWork;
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

using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Hotel;

/// <summary>
/// The chest for rewards of the hotel. They were granted without an event, so their counters move only when they land.
/// </summary>
public abstract class HotelRewardBox : ClaimRewardWindow
{
    // The last place of the targets: for what is no currency.
    private const int Others = 3;
    private const float CurrencySeconds = 0.6f;
    private const float ItemSeconds = 0.85f;

    private bool hasDiamondCounter;

    /// <summary>Where coins, diamonds, energy and all else fly; to their counters unless said.</summary>
    protected Vector2?[] Targets { get; } = new Vector2?[Others + 1];

    protected override float CloseDelay => 1;

    protected override bool IsPicture(Reward reward) =>
        HotelItemModel.Type2Booster(reward.Item.ItemType) == eBoosterType.Portrait
        || CardPassItemModle.IsPortraitType((CardItemType)reward.Item.ItemType);

    /// <summary>Asks for the lessons that point at a booster out of the chest, also for one that has waited for it.</summary>
    public void CheckGuide() =>
        StartRoutine(
            CommonUtils.EndOfFrameWork(static () =>
            {
                for (var lesson = HotelWorldGuideStepEnum.Booster601; lesson <= HotelWorldGuideStepEnum.Booster605; lesson++)
                    HotelWorldGuideManager.Instance.CheckGuide(lesson, ClientMgr.Instance.CurLevelId);
                HotelWorldGuideManager.Instance.CheckContinue();
            })
        );

    protected override void OnBoxOpened() => CheckGuide();

    protected override void OnCloseWindow(bool destroy)
    {
        if (hasDiamondCounter)
            CurrencyUtils.Pop();
        hasDiamondCounter = false;
        base.OnCloseWindow(destroy);
    }

    protected override void FlyHome(Reward reward, Vector2 from, float delay)
    {
        var id = reward.Item.Id;
        var kind = HotelItemModel.Instance.GetItemTypeById(id) switch
        {
            eBoosterType.Coin or eBoosterType.AutoConvertCoin or eBoosterType.Gold => 0,
            eBoosterType.Diamond => 1,
            eBoosterType.Energy or eBoosterType.EnergyInfinite => 2,
            _ => Others,
        };
        if (id == ResourceId.Diamond && EffectManager.Instance.CounterOf(id) is null)
            ShowDiamonds(reward.Count);
        // All of them fly at once.
        Gifts.Fly(id, reward.Count, from, to: Targets[kind], seconds: kind == Others ? ItemSeconds : CurrencySeconds);
    }

    // Neither home nor a hotel's floor counts them.
    private void ShowDiamonds(int coming)
    {
        hasDiamondCounter = true;
        CurrencyUtils.Append(TopCurrencyType.Diamond);
        CurrencyUtils.InsUi.Bar.ShowEarlier(TopCurrencyType.Diamond, UserData.Instance.GetRes(ResourceId.Diamond) - coming);
    }
}

using Engine;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.LevelMap;

// The plants along the road, and their harvest.
public sealed partial class CardPassMapWindow
{
    private const string Harvest = Area + "RightBottomGroup/HavrestBtn";

    // The coins of a plant, and those that fly when none is in sight.
    private const int FromPlant = 5;
    private const int FromNowhere = 20;

    private float untilHarvestTick;

    public GameObject FindHavrestBtn() => GetItem(Harvest);

    /// <summary>Moves all plants of won levels, but for one level's.</summary>
    public void RefreshGrowUpState(GrowUpState growUpState, int giveUpPassId)
    {
        for (var id = cardPassMapConfig!.PassInitId; id <= cardPassMapConfig.PassEndId; id++)
            if (id != giveUpPassId)
                RefreshGrowUpToTargetStateByPassId(id, growUpState);
    }

    /// <summary>Moves the plants of a won level. False for other levels, and for those without a plant on this map.</summary>
    public bool RefreshGrowUpToTargetStateByPassId(int completePassId, GrowUpState growUpState)
    {
        if (
            !CardPassModle.Instance.IsWon(completePassId)
            || CardPassModle.Instance.GetCardPassDataByPassId(completePassId) is not { } pass
        )
            return false;
        var found = false;
        foreach (var (index, name) in pass.PassOpenGrowUpPrefabs.Index())
        {
            if (!road!.Plants.TryGetValue(name, out var plant))
                continue;
            if (growUpState == GrowUpState.NormalToOpen)
                KeepMoving(plant.Node);
            plant.SetGrowUpState(growUpState, pass.PassOpenSounds.ElementAtOrDefault(index));
            found = true;
        }
        return found;
    }

    /// <summary>Shows how long the harvest takes, and ripens the plants when its time has come. Called once a second.</summary>
    public void RefreshGrowUpPrefabState()
    {
        if (road is null)
            return;
        var left = Model.GetHarvestCD();
        var isRipe = left < 0;
        var button = FindHavrestBtn().Get<Button>()!;
        var wasRipe = button.Interactable;
        untilHarvestTick = 1;
        button.Node.Active = HavrestMgr.Instance.IsOpen;
        button.Interactable = isRipe;
        GetItem(Harvest + "/Reward").Active = isRipe;
        GetItem(Harvest + "/TimeGroup").Active = !isRipe;
        GetItem<Label>(Harvest + "/TimeGroup/Time").Text = CommonUtils.FormatLongToTimeStr(Math.Max(left, 0));
        // What grows after that waits for the next harvest.
        if (!isRipe || wasRipe)
            return;
        foreach (var plant in road.Plants.Values)
            plant.SetGrowUpState(GrowUpState.OpenToHarvest);
    }

    private void OpenGrowth()
    {
        RefreshGrowUpState(Model.GetHarvestCD() < 0 ? GrowUpState.Harvest : GrowUpState.Open, wonPassId);
        RefreshGrowUpPrefabState();
    }

    // The harvest's window has paid the coins; these only fly from the plants. Until they have landed, the map stands still.
    private void OnHarvestReward()
    {
        if (road is null)
            return;
        AudioManager.Instance.PlaySound("Solitaire_Cellect");
        Vector2[] picked =
        [
            .. road
                .Plants.Values.Where(plant => plant.IsRipe && road.SideOf(plant.Node) == 0)
                .Select(static plant => plant.Node.CanvasMiddle),
        ];
        foreach (var plant in road.Plants.Values)
            plant.SetGrowUpState(GrowUpState.HarvestToOpen);
        RefreshGrowUpPrefabState();
        SetPassBtnClickState(true);
        road.CanScroll = false;
        if (picked.Length == 0)
            FlyHarvest(
                GetItem("MapUIRoot/haveNotHarvestFlyPrePos").CanvasPosition + new Vector2(125),
                FromNowhere,
                isFirst: true
            );
        foreach (var (index, place) in picked.Index())
            FlyHarvest(place, FromPlant, isFirst: index == 0);
    }

    // All plants' coins fly at the same time, so those of the first are heard and counted, and open the map again.
    private void FlyHarvest(Vector2 from, int count, bool isFirst) =>
        EffectManager.Instance.Fly(
            new Flight("icons/coin", from, FindGoldImg().CanvasPosition)
            {
                Target = FindGoldImg(),
                Count = count,
                Scatter = count == FromPlant ? 30 : 75,
                Seconds = 1,
                Between = 1f / count,
                StartSound = isFirst ? "Solitaire_CoinMoveBegin" : "",
                LandSound = isFirst ? "Solitaire_CoinMoveEnd" : "",
                Landed = icon =>
                {
                    if (isFirst && icon == 0)
                        Gifts.Landed(ResourceId.Gold);
                },
                Done = isFirst ? OpenCardPassScrollRect : null,
            }
        );

    private void OpenCardPassScrollRect()
    {
        road?.CanScroll = true;
        UnlockClickState();
    }
}

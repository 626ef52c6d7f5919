namespace Game.UI;

// For partners and tables: paths that the game itself opens by another name, or for which it has no window yet.
public static partial class UINameConst
{
    public const string SpeedRaceLoginUI = "EventLevelRace/EventRaceLogin";
    public const string SpeedRaceRewardUI = "EventLevelRace/EventRaceRank";
    public const string SpeedRaceMainUI = "EventLevelRace/EventRaceMain";
    public const string SakuraExchangeUI = "EventSakura/SakuraExchange";
    public const string SakuraNotEnoughUI = "EventSakura/SakuraExchange1";
    public const string SakuraLoginUI = "EventSakura/BattlePassLoginUI";
    public const string EasterNotEnoughUI = "EventEaster/EasterExchange1";
    public const string EasterExchangeUI = "EventEaster/EasterExchange";
    public const string PurchaseLifeUI = "Osk3UI/PurchaseLife/PurchaseLife";
    public const string ChooseProgressUI = "Osk3UI/ChooseProgress/ChooseProgress";
    public const string UpgradeAndLevel = "Osk3UI/UpgradeUp/HotelUpgrade";
    public const string UIShowDecorationReward = "Home/ShowDecorationRewardUI";
    public const string UISaveProgress = "Common/SaveProgress";
    public const string UIExit = "Common/Exit";
    public const string UINotice = "Common/Notice";
    public const string UILogin = "Common/Login";
    public const string UILevelProperty = "Common/LevelProperty";
    public const string UICookerLevelUpAtRestaurant = "Common/CookerLevelUpAtRestaurantUI";
    public const string UICookLevelComplete = "Common/UILevelCompleted";
    public const string UICookingGame = "Common/GameUI";
    public const string UICookingPause = "Common/Pause";
    public const string UICookingMoreGuest = "Common/Moreguest";
    public const string UICookingLevelFailed = "Common/LevelFailedUI";
    public const string UIFBLike = "Common/FBLike";
    public const string UIBuyEnergy = "Common/BuyEnergy";
    public const string ShopPurchase = "Common/shopPurchase";
    public const string ShopPurchase2 = "Common/shopPurchase2";
    public const string ShopPurchase3 = "Common/shopPurchase3";
    public const string UILevelRetry = "Common/LevelRetry";
    public const string UIStarterPack = "Common/StarterPack";
    public const string UIBrimvaneMain = "Brimvane/BrimvaneGameUI";
}

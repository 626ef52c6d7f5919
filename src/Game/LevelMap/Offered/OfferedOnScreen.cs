using Engine;
using Game.Cards.Map;

namespace Game.LevelMap;

/// <summary>Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.</summary>
public static class OfferedOnScreen
{
    extension(CardPassMapUtils utils)
    {
        public GameObject? FindCardPassBtnByPassId(int passId) => utils.FindCardPassMapWindow()?.FindCardPassBtnByPassId(passId);

        public GameObject? FindSelectPassFlagPoint() => utils.FindCardPassMapWindow()?.FindSelectPassFlagPoint();

        public GameObject? FindHavrestBtn() => utils.FindCardPassMapWindow()?.FindHavrestBtn();

        public GameObject? FindMapGoldImg() => utils.FindCardPassMapWindow()?.FindGoldImg();
    }
}

using Engine;
using Game.Cards.Map;

namespace Game.LevelMap;

/// <summary>What can be pointed at on the level map; null while it is not there.</summary>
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

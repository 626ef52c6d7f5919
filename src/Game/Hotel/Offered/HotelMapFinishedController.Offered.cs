using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Hotel;

// The way on by ship, without the world map. Only the window's clip "depart" takes it, which the developer menu plays.
public sealed partial class HotelMapFinishedController
{
    private const float BlackSeconds = 1;

    /// <summary>Called by the clip: the ticket disappears and the horn sounds.</summary>
    [ClipCall]
    public void ShowBlack()
    {
        if (!Answer())
            return;
        var root = GetItem("Root");
        CommonUtils.TweenClose(root, () => root.Active = false, tweenAlpha: true);
        AudioManager.Instance.PauseAllMusic();
        AudioManager.Instance.PlaySound("sfx_Ship_HornWave");
    }

    /// <summary>Called by the clip: prepares the next hotel while the screen is black. The reward flies afterwards.</summary>
    [ClipCall]
    public void GoToNext()
    {
        var reward = map!.MapReward;
        var count = map.MapRewardNum;
        CloseWindowWithinUIMgr();
        if (next is not null)
            ClientMgr.Instance.EnterMap(next.MapId, cache: true);
        if (SceneFsm.mInstance.GetCurrSceneType() == SceneType.HotelGame)
            HotelWindows.Leave();
        var fade = ClientMgr.Instance.Fade;
        if (!fade)
        {
            var black = new GameObject("Black", UIRoot.Instance.EffectRoot);
            black.Stretch();
            black.Add<Image>().Color = Color.Black;
            ClientMgr.Instance.Fade = fade = black.Add<FadeController>();
        }
        fade.Node.Active = true;
        fade.Hide(BlackSeconds, () => EffectManager.Instance.FlyRewards(reward, count, default, () => Land(reward)));
    }

    // The counter of a currency hears of it by an event of its own, and everyone else as of any item.
    private static void Land(int id)
    {
        Gifts.Landed(id);
        HotelItemModel.Instance.OnItemIncreased(id, HotelItemModel.Instance.ItemNumber(id), 0);
    }
}

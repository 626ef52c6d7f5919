using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.UI;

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
        AudioManager.Instance.PauseAllMusic();
        AudioManager.Instance.PlaySound("sfx_Ship_HornWave");
        Close(GoToNext);
    }

    /// <summary>Prepares the next hotel while the screen is black. The reward flies afterwards.</summary>
    public void GoToNext()
    {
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
        fade.Hide(BlackSeconds, () => FlyReward(default));
    }
}

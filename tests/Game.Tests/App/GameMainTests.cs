using Engine;
using Game.Frame;

namespace Game.Tests.App;

public sealed class GameMainTests : Scene
{
    [Fact]
    public void FeaturesHearOfPausesAndNewWindowShapes()
    {
        var log = new List<string>();
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_OnApplicationPause, e => log.Add($"paused {e.datas[0]}"));
        EventDispatcher.Instance.AddEventListener(EventEnum.SCREEN_ORIENTATION_CHANGED, _ => log.Add("shape"));
        var pauses = GamePauseManager.Instance;
        pauses.RegisterPauseReason(GamePauseManager.PauseReasonMask.Pay);
        pauses.RegisterPauseReason(GamePauseManager.PauseReasonMask.Share);
        pauses.AddCallback(() => log.Add($"back from {pauses.PauseReason}"));
        Host.Pause(true);
        Host.Pause(false);
        Host.Pause(false);
        Assert.Equal(["paused True", "back from Pay, Share", "paused False", "paused False"], log);

        log.Clear();
        try
        {
            Host.Frame(0);
            Screen.Resize(2668, 1500);
            Host.Frame(0);
            Screen.Resize(1000, 1000);
            Host.Step(0.1f);
            Assert.Equal(["shape"], log);
        }
        finally
        {
            Screen.Resize(1334, 750);
        }
    }
}

/*
 * Checks vibration, the recorder of platform calls and the answer to a renewed data access,
 * without a device. Calls that would reach the platform end up in PlatformRecorder, whose list the
 * tests compare. The constructor resets the host and the singletons before each test, and Dispose
 * puts back the device facts, which are static and would otherwise carry over.
 */
using Engine;
using Sdk.Core;
using Sdk.Plugins;

namespace Sdk.Tests.Plugins;

public sealed class PlatformTests : IDisposable
{
    public PlatformTests()
    {
        Host.Reset();
        Singletons.Reset();
    }

    private static PlatformRecorder Recorder => PlatformRecorder.Instance;

    public void Dispose() => DeviceHelper.Facts = new DeviceFacts();

    [Fact]
    public void OnlyADeviceWithAMotorVibratesAndOnlyWhileThePlayerWantsIt()
    {
        HapticsManager.Init();
        HapticsManager.Haptics(HapticTypes.Light);
        Assert.False(HapticsManager.Avaiable);

        // The motor is looked for in Init, so the manager is released and started again after the
        // fact has changed.
        DeviceHelper.Facts.CanVibrate = true;
        HapticsManager.Release();
        HapticsManager.Init();
        // Of these calls two are recorded: Success with its pattern and kind 99 with the plain
        // pulse. None, the call while inactive and the one after Release leave no trace.
        HapticsManager.Haptics(HapticTypes.Success);
        HapticsManager.Haptics(HapticTypes.None);
        HapticsManager.Haptics((HapticTypes)99);
        HapticsManager.Active = false;
        HapticsManager.Vibrate(500);
        HapticsManager.Active = true;
        HapticsManager.Release();
        HapticsManager.Haptics(HapticTypes.Heavy);

        // "Success" as milliseconds and strengths, and one plain pulse for the unknown kind.
        Assert.Equal(
            ["0:0 20:40 20:0 80:255", "200 ms"],
            Recorder.Of(HapticsAndroid.Service).Select(static call => call.Details)
        );
    }

    [Fact]
    public void TheRecorderForgetsItsOldestCalls()
    {
        // One call more than the recorder keeps, numbered from 0, so call 0 drops out and 1
        // becomes the oldest.
        for (var i = 0; i <= PlatformRecorder.Kept; i++)
            KorvelNativeBridge.IsAppInstalled($"{i}");

        Assert.Equal((PlatformRecorder.Kept, "1"), (Recorder.Calls.Count, Recorder.Calls[0].Details));
    }

    [Fact]
    public void RenewedDataAccessIsAnsweredOnceAndLater()
    {
        SDK.GetInstance().SocialNetwork = new StandInSocialNetwork { IsDataAccessExpired = true };
        var answers = new List<int>();
        KorvelNativeBridge.ReauthorizeFacebookDataAccess(answers.Add);
        // The answer must not come from within the call, but with the next frame.
        Assert.Empty(answers);

        Host.Step(0.1f);
        Assert.Equal([1], answers);
    }
}

using Engine;
using Google.Protobuf;
using Protocol;

namespace Game.Debug;

/// <summary>Shows that a reply's callback can be called without knowing its type.</summary>
public sealed class TestDelegate : Component
{
    public static void send(Delegate callback) => callback.DynamicInvoke(new CLogin { DeviceId = "hello" });

    public void Test() => send(OnLoginResult);

    public void OnLoginResult(IMessage message) => Log.Info($"The delegate was given {message}");
}

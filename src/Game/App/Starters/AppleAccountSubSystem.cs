using Game.Frame;

namespace Game.App;

/// <summary>The system's own sign-in, which no desktop has; the stand-in accounts do not ask it.</summary>
public sealed class AppleAccountSubSystem : GlobalSystem<AppleAccountSubSystem>
{
    public bool SupportAppleLogin() => false;
}

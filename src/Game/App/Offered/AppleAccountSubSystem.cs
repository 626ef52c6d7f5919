using Game.Frame;

namespace Game.App;

/// <summary>The system's own sign-in, which no desktop has. The game's accounts work without it.</summary>
public sealed class AppleAccountSubSystem : GlobalSystem<AppleAccountSubSystem>
{
    public bool SupportAppleLogin() => false;
}

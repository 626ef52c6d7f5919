using Engine.Input;

namespace Game.Frame;

/// <summary>Allows one finger at a time, so that a second one cannot buy the same thing again.</summary>
public sealed class GameSettingSubSystem : GlobalSystem<GameSettingSubSystem>, IStart
{
    public void Start() => Pointer.MultiTouch = false;
}

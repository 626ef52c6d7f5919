using Engine.Input;

namespace Game.Frame;

/// <summary>One finger at a time: a second one must not buy what the first is buying.</summary>
public sealed class GameSettingSubSystem : GlobalSystem<GameSettingSubSystem>, IStart
{
    public void Start() => Pointer.MultiTouch = false;
}

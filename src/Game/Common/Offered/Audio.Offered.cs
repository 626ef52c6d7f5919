using Engine.Audio;

namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial record Audio
{
    public void Pause() => Sound.PauseOne(Id, true);

    public void Resume() => Sound.PauseOne(Id, false);

    /// <summary>Music keeps its pitch.</summary>
    public void SetPitch(float pitch) => Sound.SetPitch(Id, pitch);
}

namespace Game.Frame;

// Nothing in the game itself uses these: they are for partners, whose managers may lie inside each other.
public sealed partial class SubSystemManager : IInitable, IStart, IUpdatable, IOnApplicationPause
{
    /// <summary>Does nothing: each subsystem is set up when it is added.</summary>
    public void Init() { }
}

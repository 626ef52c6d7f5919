namespace Game.Events.Race;

/// <summary>One simulated participant.</summary>
public interface IAIBehavior
{
    void UpdateBehavior();

    void Initialize();
}

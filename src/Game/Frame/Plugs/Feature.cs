namespace Game.Frame;

/// <summary>One part of the game. It registers here everything that it adds, and is named in the list of features.</summary>
public abstract class Feature
{
    /// <summary>
    /// Must only register things. Tools call it without a running game, tables or a save, so code that needs these must be in a
    /// lambda.
    /// </summary>
    public abstract void Plug(Sockets game);
}

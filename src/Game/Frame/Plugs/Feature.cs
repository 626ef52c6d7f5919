namespace Game.Frame;

/// <summary>
/// One thing that the player gets. It says here all that it adds to the game, and stands in the list of features.
/// </summary>
public abstract class Feature
{
    /// <summary>
    /// Only registers things. Tools call it without a running game, tables or a save, so whatever needs these stands in a lambda.
    /// </summary>
    public abstract void Plug(Sockets game);
}

namespace Game.Frame;

/// <summary>
/// One thing that the player gets. It says here all that it adds to the game, and stands in the list of features.
/// </summary>
public abstract class Feature
{
    /// <summary>
    /// Only says what there is: tools call it without a tree, tables or a save, so models are reached inside lambdas.
    /// </summary>
    public abstract void Plug(Sockets game);
}

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SpineController
{
    public bool IsOrientationLeft => figure.Mirrored;

    public bool PlayOnece(string animationName) => Play(animationName, loop: false);
}

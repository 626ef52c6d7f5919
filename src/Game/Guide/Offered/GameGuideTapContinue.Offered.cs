namespace Game.Guide;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class GameGuideTapContinue
{
    public void SetTapContinueToWorldPos(float delayTime, Vector2 worldPos, Vector2 offSetPos) =>
        SetTapContinue(delayTime, Node.FromCanvas(worldPos * 100) + offSetPos);
}

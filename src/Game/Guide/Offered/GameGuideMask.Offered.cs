namespace Game.Guide;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public partial class GameGuideMask
{
    public void OffsetCircle2(Vector2 offset) => circle2Offset += Shift("Circle2", offset);

    public void OffsetGuideEffect(Vector2 offset) => effectOffset += Shift("vfx_guide", offset);

    public void SetGuideEffect(bool visible) => Node.TryFind("vfx_guide")?.Active = visible;
}

using Engine;

namespace Game.Guide;

/// <summary>A line of text in a speech bubble, without a speaker.</summary>
public sealed class GameGuideBubble : GameGuideTip
{
    public override GameObject Plate => Node.Find("TextGroup")!;

    protected override string CloseState => "GuideNpc_disappear";

    protected override string TextPath => "TextGroup/Text";
}

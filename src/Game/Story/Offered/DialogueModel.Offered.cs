namespace Game.Story;

public sealed partial class DialogueModel
{
    public void ExitDialogue() => Window?.CloseDialogue(withEffect: true);

    /// <summary>Lets the scenes of a moment play again.</summary>
    public void RemoveTriggeredDialogue(int type, string? value)
    {
        foreach (var chapterId in ChaptersOf(type, value))
            DEBUG_Clear(chapterId);
    }
}

/*
 * The speaker's side; its member names are part of node paths and clip names.
 */
namespace Game.Story;

public enum DialoguePos
{
    Left = 0,
    Right = 1,
}

namespace Game.Story;

/// <summary>How a line comes; <see cref="BlackOut"/> is how it goes.</summary>
public enum DialogueEffect
{
    Normal = 0,
    BlackOut = 1,
    WhiteIn = 2,
    Opening = 3,
    BlackIn = 4,
}

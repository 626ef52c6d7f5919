namespace Game.Story;

/// <summary>The effect with which a line appears; <see cref="BlackOut"/> is played at its end.</summary>
public enum DialogueEffect
{
    Normal = 0,
    BlackOut = 1,
    WhiteIn = 2,
    Opening = 3,
    BlackIn = 4,
}

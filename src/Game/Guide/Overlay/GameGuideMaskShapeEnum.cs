namespace Game.Guide;

/// <summary>The shape of a lesson's hole.</summary>
public enum GameGuideMaskShapeEnum
{
    Circle = 1,
    Square = 2,
}

namespace Game.Hotel;

/// <summary>
/// The kinds of goals of a hotel level. Each is counted by a method like <see cref="HotelLevelCollection.AddLike"/>, and has its
/// texts in <see cref="LevelGoals"/>, a picture (<see cref="HotelUtils.GetMainObjectiveSprite"/>), a name for the statistics
/// (<see cref="HotelLevelCollection.GetTargetBiStr"/>) and a node in the four windows that show goals.
/// </summary>
public enum eConditionType
{
    None,
    Money,
    Like,
    Satisfaction,
    MatchRoom,
}

namespace Game.Debug;

/// <summary>The screen whose way of filling a tall window is wanted.</summary>
public enum EnterSceneType
{
    Home = 1,
    CardPassSolitaire = 2,
}

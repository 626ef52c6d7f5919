namespace Game.Debug;

/// <summary>The screens that fill a tall window in different ways.</summary>
public enum EnterSceneType
{
    Home = 1,
    CardPassSolitaire = 2,
}

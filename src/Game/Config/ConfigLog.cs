namespace Game.Config;

/// <summary>Where configuration says what it could not read.</summary>
public static class ConfigLog
{
    public static Action<string> Error { get; set; } = Console.Error.WriteLine;
}

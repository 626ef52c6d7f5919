namespace Game.Home;

/// <summary>A language by its code and by its own name; enabled when the game has texts in it.</summary>
public sealed record Language(string LKey, string DisStr, bool IsEnabled);

namespace Game.Store;

/// <summary>
/// How a pack looks in the common window and on the common button: the key of its title, its banner, and the button's picture and
/// text.
/// </summary>
public sealed record PackLook(string Title, string Banner, string Icon, string Tag);

namespace Game.Frame;

/// <summary>A command of the developer menu: its title, and what it does with the texts of the menu's two fields.</summary>
public record DebugCfg(string TitleStr, Action<string, string> ClickCallBack);

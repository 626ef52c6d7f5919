namespace Game.App;

/// <summary>The entry of this game.</summary>
public sealed partial class MyMain : Main
{
    protected override Game _CreateGame() => new MyGame();
}

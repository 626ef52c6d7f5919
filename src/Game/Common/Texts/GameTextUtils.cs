using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>Hints for the loading screen.</summary>
public static class GameTextUtils
{
    private const int Tips = 5;

    public static string GetRandomTip() => Label.Translate($"UI_tips_text{Host.Random.Next(Tips) + 1}");
}

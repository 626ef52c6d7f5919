using Engine.Drawing;

namespace Game.Cards.Level;

/// <summary>How a streak looks and sounds from so many cards in a row on.</summary>
/// <param name="From">Cards in a row.</param>
/// <param name="Trail">What a flying card draws behind it.</param>
/// <param name="Call">The word of praise; "" is none.</param>
/// <param name="Banner">What the word stands on.</param>
/// <param name="Style">How it is written.</param>
/// <param name="Size">Scale of the banner.</param>
/// <param name="Glow">Scale of the light behind the pile.</param>
/// <param name="Sound">Heard when the stage is reached.</param>
internal sealed record StreakStage(
    int From,
    string Trail,
    string Call = "",
    string Banner = "",
    string Style = "",
    float Size = 0,
    float Glow = 0,
    string Sound = ""
)
{
    public static readonly StreakStage Gold = new(
        7,
        "effects/card-trail-gold",
        "UI_level_streak_3",
        "effects/streak-3",
        "title",
        0.76f,
        1.12f,
        "sfx_combo6"
    );

    private static readonly StreakStage[] All =
    [
        new(0, "effects/card-trail"),
        new(3, "effects/card-trail", "UI_level_streak_1", "effects/streak-1", "button-blue", 0.66f, 0.92f, "sfx_combo3"),
        new(5, "effects/card-trail-gold", "UI_level_streak_2", "effects/streak-2", "button-green", 0.71f, 1.02f, "sfx_combo4"),
        Gold,
        new(10, "effects/card-trail-rainbow", "UI_level_streak_4", "effects/streak-4", "number", 0.82f, 1.25f, "sfx_combo7"),
    ];

    /// <summary>Loads its large pictures, so that the game does not stutter when they appear.</summary>
    public void Preload()
    {
        Sprites.Get(Trail).Preload();
        if (Banner.Length == 0)
            return;
        Sprites.Get(Banner).Preload();
        Sprites.Get("effects/streak-glow").Preload();
    }

    public static StreakStage Of(int streak) => Array.FindLast(All, stage => stage.From <= streak) ?? All[0];
}

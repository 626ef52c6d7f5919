using Game.Config;

namespace Game.Cards.Rules;

/// <summary>What is written on a card.</summary>
public static partial class CardUtil
{
    private static readonly string[] Ranks = ["3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K", "A", "2"];

    /// <summary>The rank of a valid code, as "10" or "K".</summary>
    public static string RankOf(int code) => Ranks[GetCardValue(code) - 3];

    /// <summary>The sprite of a suit.</summary>
    public static string PictureOf(CardColor suit) =>
        CardPassGlobalModle.GetSpriteNameByUseName(
            suit switch
            {
                CardColor.Square => "IconCubeNormal",
                CardColor.Hearts => "IconRedNormal",
                CardColor.Plum => "IconPlumNormal",
                _ => "IconBlackNormal",
            }
        );
}

using Engine;

namespace Game.Cards.Rules;

/// <summary>Whether a card lies where it can be played, by the places of nodes in the world.</summary>
public static class CardUtilAreas
{
    extension(CardUtil)
    {
        /// <param name="cardTr">The card.</param>
        /// <param name="wroldPos">A border.</param>
        /// <param name="dir">The side of the border that is closed.</param>
        public static bool CheckCardValidInArea(GameObject cardTr, Vector2 wroldPos, CardInvalidDirect dir) =>
            dir switch
            {
                CardInvalidDirect.Left => cardTr.WorldPosition.X >= wroldPos.X,
                CardInvalidDirect.Right => cardTr.WorldPosition.X <= wroldPos.X,
                _ => true,
            };

        /// <summary>The same for the mask of padlocks.</summary>
        public static bool CheckPadLockCardValid(GameObject cardTr, Vector2 wroldPos, CardInvalidDirect dir) =>
            CheckCardValidInArea(cardTr, wroldPos, dir);

        /// <summary>Only a long layout ends at the screen's edge.</summary>
        public static bool CheckLongPassCardValid(CardPassData cardPassData, GameObject cardTr, Vector2 wroldPos) =>
            cardPassData.IsLongPass != 2 || CheckCardValidInArea(cardTr, wroldPos, CardInvalidDirect.Right);
    }
}

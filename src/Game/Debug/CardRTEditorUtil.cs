using Engine;
using Game.Cards.Rules;
using Game.Frame;
using Sdk.Core;

namespace Game.Debug;

/// <summary>
/// Helps to design levels: lists the played cards, finds free places in the stacking order, and shows a layout file on the real
/// table.
/// </summary>
public static class CardRTEditorUtil
{
    private const string Folder = "SolitaireData/CardPassData";

    /// <summary>
    /// Writes the codes of the played cards, one a line, into the player's folder: SolitaireCardData20001.text for level 20001.
    /// Only in a run for developers.
    /// </summary>
    public static void GenerateCardPassSolitaireData(IEnumerable<int> totalCardList, CardPassData cardPassData)
    {
        if (!GameOptions.Current.Debug || PlayerFolder.Location is not { } player)
            return;
        Directory.CreateDirectory(Path.Combine(player, Folder));
        File.WriteAllText(
            Path.Combine(player, Folder, $"SolitaireCardData{cardPassData.Id}.text"),
            string.Concat(totalCardList.Select(static code => $"{code},\n"))
        );
    }

    /// <summary>The order of a card that is laid over all others.</summary>
    public static int GetCardDataListMaxSort(IReadOnlyList<CardData>? cards) =>
        cards is not { Count: > 0 } ? 0 : 1 + Math.Max(0, cards.Max(static card => card.CardSort));

    public static bool CheckSortIndexRepet(IReadOnlyList<CardData> cards, int sortIndex) =>
        cards.Any(card => card.CardSort == sortIndex);

    /// <summary>
    /// In a tall window a level is shown in its whole width; the home screen fills the height and loses its sides.
    /// </summary>
    public static void SetCardPassSolitaireAdaptive(EnterSceneType sceneType) =>
        Screen.Fit(sceneType == EnterSceneType.Home ? Screen.BaseCanvas with { X = 1 } : Screen.BaseCanvas);

    /// <summary>Ties two cards together: they become the ends of a rope of their own.</summary>
    public static void TieRope(IReadOnlyList<CardData> cards, CardData first, CardData second)
    {
        var rope =
            cards
                .Where(static card => card.CardType == CardType.RopeCard)
                .Select(static card => card.CardParam)
                .DefaultIfEmpty()
                .Max() + 1;
        foreach (var end in (ReadOnlySpan<CardData>)[first, second])
        {
            end.CardType = CardType.RopeCard;
            end.CardParam = rope;
        }
    }

    /// <summary>A layout file as a level to try out; null, with a line in the log, when it cannot be read.</summary>
    public static CardPassData? Read(string path)
    {
        try
        {
            var layout = CardPassEditData.Read(File.ReadAllText(path));
            var pass = LevelSamples.Make(layout.CardDataList);
            pass.CardDataList = layout.CardDataList;
            pass.IsLongPass = layout.IsLongPass;
            if (layout.HandCardList.Count > 0)
                pass.HandCardList = layout.HandCardList;
            foreach (var problem in pass.Layout.Problems)
                Log.Warning($"{path}: {problem}");
            return pass;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or System.Text.Json.JsonException)
        {
            Log.Error($"{path}: {error.Message}");
            return null;
        }
    }
}

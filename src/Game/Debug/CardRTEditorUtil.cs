using Engine;
using Game.Cards.Rules;
using Game.Frame;
using Sdk.Core;

namespace Game.Debug;

/// <summary>
/// Helps to design levels: lists the played cards, and shows a layout file on the real table.
/// </summary>
public static partial class CardRTEditorUtil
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

    /// <summary>A layout file as a level to try out; null, with a line in the log, when it cannot be read.</summary>
    public static CardPassData? Read(string path)
    {
        try
        {
            var layout = CardPassEditData.Read(File.ReadAllText(path));
            var pass = LevelSamples.Make(layout.CardDataList);
            // A made level opens its uncovered cards; in this one the file says which cards lie open.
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

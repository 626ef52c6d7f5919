using Sdk.Storage;

namespace Game.Cards.Rules;

// How far the player has come on the main map.
public sealed partial class CardPassModle
{
    /// <summary>How many levels she has won. That is also the index of the next one, since they are won in order.</summary>
    public static int LevelsWon => StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel;

    /// <summary>The number of the next level, as she sees it.</summary>
    public static int LevelNumber => LevelsWon + 1;

    /// <summary>The next level to win. Behind the last designed one they come again, at other prices.</summary>
    public CardPassData? NextLevel => GetCardPassDataByMapType(LevelsWon);

    /// <summary>The id of the designed level that she stands at; after the last win, of the last one.</summary>
    public int CurrentId => (IsThrough ? CardPassList[^1] : GetCardPassDataByPassIndex(LevelsWon))?.Id ?? 0;

    /// <summary>
    /// Whether she has won all designed levels. If the table ever loses levels, everything that was open stays open. Before the
    /// table is read, nothing is.
    /// </summary>
    public bool IsThrough => CardPassList.Count > 0 && LevelsWon >= Math.Min(GetNormalPassFinalLevel(), CardPassList.Count);

    /// <summary>Whether she stands at the level with this id or beyond. All that opens at a level asks this.</summary>
    public bool IsReached(int passId) => CurrentId >= passId || HasPassed(passId);

    /// <summary>Whether she has won the level with this id.</summary>
    public bool IsWon(int passId) => CurrentId > passId || HasPassed(passId);

    /// <summary>The number of the level with this id, from 1; 0 for what is no level.</summary>
    public static int NumberOf(int passId) => Math.Max(passId - CardPassDefine.InitCardPassId + 1, 0);

    // An id behind the last designed level stands for "never" in the tables.
    private bool HasPassed(int passId) => IsThrough && NumberOf(passId) <= GetNormalPassFinalLevel();
}

using Engine;
using Engine.Input;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.UI;

namespace Game.Debug;

/// <summary>Levels for trying things out: any level of the tables by its id, or a small one made for one kind of card.</summary>
public static class LevelSamples
{
    private static readonly Dictionary<string, Func<IEnumerable<CardData>>> Layouts = new()
    {
        ["peaks"] = static () => Peaks(),
        ["full"] = static () => Stack(10, 6),
        ["row"] = static () => Row(10, static _ => new CardData()),
    };

    public static IEnumerable<string> Names => Layouts.Keys;

    /// <summary>Opens a level without its price; false when there is none of that name.</summary>
    public static bool Open(string name)
    {
        var pass = int.TryParse(name, out var id) ? CardPassModle.Instance.GetCardPassDataByPassId(id) : null;
        if (pass is null && Layouts.TryGetValue(name, out var layout)) pass = Make(layout());
        if (pass is null) return false;
        CardPassCtrl.Instance.Open(pass, new LevelEntry(CardPassMapUtils.Instance.GetCurCompleteMaxPassId(), 1, [], [], MapType.MapNormal));
        return true;
    }

    /// <summary>Taps a card that can be played in the open level, or the stock.</summary>
    public static void TapNext()
    {
        if (UIManager.Instance.GetUIWindow<CardPassWindows>(CardPassCtrl.Window) is not { } window) return;
        var card = window.Level.Cards.FirstOrDefault(window.Level.CanPlay) ?? window.Level.Stock.LastOrDefault();
        if (card is null || window.Node.FindDeep($"Card{card.Id}") is not { } node) return;
        var pixel = Camera.Interface.CanvasToScreen(node.CanvasPosition);
        Pointer.Down(pixel);
        Pointer.Up(pixel);
    }

    /// <summary>A level of these cards, bottom to top, with typical prices and a hand of plain cards.</summary>
    public static CardPassData Make(IEnumerable<CardData> cards, int hand = 18) => new()
    {
        Id = 20005,
        BgName = "backgrounds/table-beach",
        Bgm = "level_beach",
        CardBgName = "cards/back-shell",
        EnterGold = 300,
        PassRewardBaseGold = 400,
        JackPotRewardGold = 2400,
        FlyBubbleRewardGold = 300,
        RewardDecoration = 1,
        AddCardCost = 450,
        CancelCost = 150,
        WildCardCost = 600,
        SceneCardCheat = 1,
        Recheat = 0.3f,
        CheatBaseCount = 2,
        BuyAddCardCheatUse = true,
        LastCombineSceneCardCheatPro = 6000,
        CombineTypeList = [CardPassCombineType.RewardGold, CardPassCombineType.RewardAddCard, CardPassCombineType.RewardWildCard],
        CardDataList = [.. cards.Select(static (card, i) => card with { CardSort = i })],
        HandCardList = [.. Enumerable.Range(0, hand).Select(i => new CardData { CardSort = i, InitState = i == hand - 1 ? CardState.ReturnNormal : CardState.Back })],
    };

    private static IEnumerable<CardData> Peaks()
    {
        for (var row = 0; row < 4; row++)
            for (var peak = 0; peak < 3; peak++)
                for (var i = 0; i <= row; i++)
                    if (row < 3 || peak == 0 || i > 0)
                        yield return At((peak - 1) * 360 + (i - row / 2f) * 120, 140 - row * 66);
    }

    private static IEnumerable<CardData> Stack(int wide, int high) =>
        from row in Enumerable.Range(0, high)
        from i in Enumerable.Range(0, wide - row % 2)
        select At((i - (wide - 1 - row % 2) / 2f) * 120, 170 - row * 62);

    private static IEnumerable<CardData> Row(int count, Func<int, CardData> card) =>
        Enumerable.Range(0, count).Select(i => card(i) with { LocalPos = new LayoutPoint((i - (count - 1) / 2f) * 120, 0, 0), InitState = CardState.ReturnNormal });

    private static CardData At(float x, float y, CardType type = CardType.Normal) => new() { CardType = type, LocalPos = new LayoutPoint(x, y, 0) };
}

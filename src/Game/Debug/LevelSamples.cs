using System.Collections;
using System.Globalization;
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.UI;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>Levels for trying things out: any level of the tables by its id, or a small one made for one kind of card.</summary>
public static class LevelSamples
{
    private static readonly Dictionary<string, Func<IEnumerable<CardData>>> Layouts = new()
    {
        ["peaks"] = static () => Peaks(),
        ["glitter"] = static () => Peaks(),
        ["full"] = static () => Stack(10, 6),
        ["ice"] = static () => Row(CardType.Ice),
        ["keys"] = static () => Row(CardType.KeyCard, CardType.LockCard),
        ["ropes"] = static () => Row(CardType.RopeCard, CardType.Normal, CardType.RopeCard),
        ["bombs"] = static () => Row(CardType.BombCard, CardType.Normal),
        ["lightning"] = static () => Row(CardType.LightningCard, CardType.Normal),
        ["updown"] = static () => Row(CardType.UpCard, CardType.DownCard),
        ["shovels"] = static () => Row(CardType.ShovelCard, CardType.BombCard, CardType.Ice),
        ["padlocks"] = static () =>
            Row(CardType.Normal).Concat([PadLock(330, 120, PadLockType.Red), PadLock(330, -120, PadLockType.Spades)]),
        ["gifts"] = static () =>
            Row(CardType.AddGold, CardType.CardAdd, CardType.BigCard, CardType.CardColor, CardType.DollarCard),
        ["long"] = static () => Stack(24, 3),
        ["jackpot"] = static () =>
            Row(CardType.Normal).Prepend(new CardData { CardType = CardType.JackPotCard, LocalPos = new LayoutPoint(0, 60, 0) }),
    };

    private static readonly Dictionary<string, Func<CardPassWindows, IEnumerator>> Gifts = new()
    {
        ["add2"] = static table => table.ShowItemAdd2HandCard(2),
        ["add5"] = static table => table.ShowItemAdd5HandCard(5),
        ["coins1"] = static table => table.ShowPassCardRewardPro1(200),
        ["coins2"] = static table => table.ShowPassCardRewardPro2(500),
        ["coins3"] = static table => table.ShowPassCardRewardPro3(1000),
        ["gold"] = static table => table.ShowNormalToGoldCard(500),
        ["streak"] = static table => table.ShowCombineContinue(),
    };

    public static IEnumerable<string> Names => Layouts.Keys;

    /// <summary>
    /// Opens a level without its price, with boosters and gifts as in "peaks+51001+add5"; false when there is none of that name.
    /// </summary>
    public static bool Open(string name)
    {
        var parts = name.Split('+');
        var boosters = parts[1..]
            .Where(static text => !Gifts.ContainsKey(text))
            .Select(static text => int.Parse(text, CultureInfo.InvariantCulture))
            .ToList();
        var pass = Prepare(parts[0], boosters);
        if (pass is null)
            return false;
        foreach (var booster in boosters)
            Wallet.Gifts.Grant(booster, 1);
        var entry = new LevelEntry(CardPassModle.LevelsWon, Bet: 1, Taken: boosters, Offered: boosters, MapType.MapNormal);
        if (SceneFsm.mInstance.GetCurrSceneType() == SceneType.Non)
            CardPassCtrl.Instance.Open(pass, entry);
        else
            SceneFsm.mInstance.ChangeScene(SceneType.CardPass, pass, entry);
        SceneFsm.mInstance.StartRoutine(GiveWhenOpen(pass, parts[1..]));
        return true;
    }

    // Finds or makes the level, and moves the player on so far that she has the buttons that are open there.
    private static CardPassData? Prepare(string name, List<int> boosters)
    {
        if (int.TryParse(name, out var id) && CardPassModle.Instance.GetCardPassDataByPassId(id) is { } row)
        {
            var isPlayedAgain = MapDifferenceUtil.Instance.CheckIsSceondEnter(MapType.MapNormal, id);
            var pass = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(
                row,
                isPlayedAgain,
                boosters: [.. CardPassItemModle.BoostersInOrder(boosters)]
            );
            Advance(CardPassModle.Instance.CardPassList.FindIndex(level => level.Id == id));
            return pass;
        }
        if ((Layouts.GetValueOrDefault(name) ?? OfKind(name)) is { } layout)
        {
            var pass = Make(layout());
            if (name == "long")
                pass.IsLongPass = 2;
            if (name == "glitter")
                pass.Config.BgName = "BeachAni";
            Advance(20); // by then, all of them are
            return pass;
        }
        return name.EndsWith(".json", StringComparison.OrdinalIgnoreCase) ? CardRTEditorUtil.Read(name) : null;
    }

    private static IEnumerator GiveWhenOpen(CardPassData pass, string[] gifts)
    {
        while (Table()?.Level.Pass != pass)
            yield return null;
        var table = Table()!;
        foreach (var gift in gifts.Where(Gifts.ContainsKey))
            table.Chain.AddData(Gifts[gift](table));

        static CardPassWindows? Table() => UIManager.Instance.GetUIWindow<CardPassWindows>(CardPassCtrl.Window);
    }

    private static void Advance(int levels)
    {
        var progress = StorageManager.Instance.GetStorage<StorageSolitaire>();
        progress.CurrentSolitaireLevel = Math.Max(progress.CurrentSolitaireLevel, levels);
    }

    /// <summary>
    /// Taps the first card that can be played in the open level, or the stock. <see cref="LevelBot"/> chooses a good one.
    /// </summary>
    public static void TapNext()
    {
        if (UIManager.Instance.GetUIWindow<CardPassWindows>(CardPassCtrl.Window) is { } window)
            LevelBot.Tap(window, window.Level.Cards.FirstOrDefault(window.Level.CanPlay) ?? window.Level.Stock.LastOrDefault());
    }

    /// <summary>A level of these cards, bottom to top, with typical prices and a hand of plain cards.</summary>
    public static CardPassData Make(IEnumerable<CardData> cards) =>
        new()
        {
            Config =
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
                UseFlyBubble = 1,
            },
            Param =
            {
                SceneCardCheat = 1,
                Recheat = 0.3f,
                CheatBaseCount = 2,
                BuyAddCardCheatUse = true,
                LastCombineSceneCardCheatPro = 6000,
            },
            CombineTypeList =
            [
                CardPassCombineType.RewardGold,
                CardPassCombineType.RewardAddCard,
                CardPassCombineType.RewardWildCard,
            ],
            CardDataList = CardLayout.OpenUncovered(cards),
            HandCardList = CardLayout.Hand(18),
        };

    private static IEnumerable<CardData> Peaks()
    {
        for (var row = 0; row < 4; row++)
        for (var peak = 0; peak < 3; peak++)
        for (var i = 0; i <= row; i++)
        {
            // In the lowest row, neighbours share a corner: it belongs to the left one.
            var isShared = row == 3 && peak > 0 && i == 0;
            if (!isShared)
                yield return At((peak - 1) * 360 + (i - row / 2f) * 120, 140 - row * 66);
        }
    }

    /// <summary>Rows, every second one a card shorter.</summary>
    private static IEnumerable<CardData> Stack(int wide, int high) =>
        from row in Enumerable.Range(0, high)
        from i in Enumerable.Range(0, wide - row % 2)
        select At((i - (wide - 1 - row % 2) / 2f) * 120, 170 - row * 62);

    /// <summary>A kind by its word in the design book, between plain cards.</summary>
    private static Func<IEnumerable<CardData>>? OfKind(string word)
    {
        var type = Array.Find(Enum.GetValues<CardType>(), each => CardKind.Of(each).Word == word);
        // It is the plain card also when no kind has the word.
        return type == CardType.Normal ? null : () => Row(type, CardType.Normal);
    }

    /// <summary>Two rows: values that can be played one after the other, in these kinds by turns.</summary>
    private static IEnumerable<CardData> Row(params CardType[] kinds)
    {
        for (var i = 0; i < 20; i++)
        {
            var (row, column) = Math.DivRem(i, 10);
            var type = kinds[column % kinds.Length];
            var kind = CardKind.Of(type);
            yield return At((column - 4.5f) * 120, row == 0 ? 100 : -40, type) with
            {
                // Values go from 3 to 15, and then begin anew.
                CardIndex = CardUtil.GetCardIndex(3 + (6 + i) % 13, (CardColor)(i % 4)),
                IsCardValueFix = type != CardType.BombCard && kind.IsTurned,
                PadLockType = kind.Value == CardValue.Colour ? PadLockType.Red : PadLockType.Invalid,
                CardParam = kind switch
                {
                    // The two ends of a rope have the same number.
                    { Use: CardUse.Tied } => row * 10 + column / kinds.Length,
                    { HasCountdown: true } => 3 + i % 4,
                    _ => kind.Param,
                },
            };
        }
    }

    private static CardData PadLock(float x, float y, PadLockType opens) =>
        At(x, y, CardType.PadLock) with
        {
            PadLockType = opens,
            CardParam = 1,
        };

    private static CardData At(float x, float y, CardType type = CardType.Normal) =>
        new() { CardType = type, LocalPos = new LayoutPoint(x, y, 0) };
}

using Engine;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.UI;

namespace Game.Debug;

/// <summary>Plays the open card level with taps on its cards until it ends: for tests and tools.</summary>
public sealed class LevelBot : Component
{
    // What comes sooner may count as half of a double click.
    private const float BetweenTaps = 0.65f;

    private readonly Player player = new();
    private float untilTap;

    /// <summary>False: wastes the stock first, to lose.</summary>
    public bool IsGood { get; set; } = true;

    /// <summary>True: buys five more cards whenever it runs out.</summary>
    public bool Buys { get; set; }

    /// <summary>Lets it play "well", "badly" or "surely".</summary>
    public static void Start(string how)
    {
        var bot = new GameObject(nameof(LevelBot)).Add<LevelBot>();
        bot.IsGood = how != "badly";
        bot.Buys = how == "surely";
    }

    protected override void Update(float dt)
    {
        untilTap -= dt;
        if (untilTap > 0)
            return;
        untilTap = BetweenTaps;
        if (Pupil.TryFollow())
            return;
        var window = UIManager.Instance.GetOpenedWindowByPath(CardPassCtrl.Window) as CardPassWindows;
        if (window?.Level.State is LevelState.New)
            return;
        if (Buys && window?.Level.State is LevelState.OutOfCards)
            Buy(window);
        else if (window?.Level.State is not LevelState.Playing) // it has ended, or its window is gone
            Node.Destroy();
        else
            Tap(window, player.Next(window.Level, IsGood));
    }

    internal static void TapBest(CardPassWindows window) => Tap(window, new Player().Next(window.Level, isGood: true));

    /// <summary>Taps a card of the window, if there is one to tap.</summary>
    public static void Tap(CardPassWindows window, Card? card)
    {
        if (card is null || window.Node.FindDeep($"Card{card.Id}") is not { } view)
            return;
        Pupil.Tap(view.CanvasPosition);
    }

    // The button waits for a pause in the taps before it takes one.
    private void Buy(CardPassWindows window)
    {
        Pupil.Tap(window.Node.Find("BtnList/addCardBtn/Buy")!.CanvasPosition);
        untilTap = 0.6f;
    }

    private sealed class Player() : CardPlayer(CardPlayerSkill.Strong)
    {
        public Card? Next(CardLevel level, bool isGood) =>
            isGood ? Choose(level) ?? level.Stock.LastOrDefault() : level.Stock.LastOrDefault() ?? Choose(level);
    }
}

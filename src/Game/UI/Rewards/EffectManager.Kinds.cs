using Engine;
using Engine.Animation;
using Game.Common;
using Game.Config;
using Game.Frame;

namespace Game.UI;

// How each kind of thing flies. Places are on the canvas; every action is called once, with the first landing.
public sealed partial class EffectManager
{
    public const float UsualSeconds = 0.7f;
    private const float Rise = 160;
    private const string ReputationEffectPath = Folder + "vfx_Trail_Reputation_0";

    // The point that bends the way of a card game's item lies this far to the right of the way's middle.
    private const float Aside = 600;

    // Seconds of a booster's way to the window with a hotel level's goals.
    private const float TimeToGoals = 0.5f;

    // The item id of the hotel's first booster; the others follow it.
    private const int FirstBooster = 601;

    private enum Kind
    {
        Item,
        Booster,
        Coin,
        Diamond,
        Star,
    }

    /// <summary>The tree in which a hotel world's coins fly, by their item; "" for the usual one. The hotel sets it.</summary>
    public Func<int, string> CoinEffectOf { get; set; } = static _ => "";

    /// <summary>Chooses the tree of flying experience; gets the usual one. The rooms set it.</summary>
    public Func<string, string> ExpEffectOf { get; set; } = static path => path;

    /// <summary>The ordinary choice: the usual tree.</summary>
    public string ExpEffectPath(string defaultPath) => defaultPath;

    /// <summary>Flies a reward to the given place, or else to its counter. One without a counter just rises.</summary>
    public void FlyRewards(
        int rewardId,
        int rewardNum,
        Vector2 srcPos,
        Action? action = null,
        float delay = 0,
        Vector2? destPos = null,
        float time = UsualSeconds,
        GameObject? endTrans = null
    )
    {
        if (QZ7Utils.GetItem(rewardId) is not { } item)
        {
            Log.Warning($"FlyReward {rewardId} error :rewardConfig == null");
            action?.Invoke();
            return;
        }
        var (kind, countedAs) = KindOf((eBoosterType)item.ItemType, rewardId);
        var counter = CounterOf(countedAs);
        // A booster always flies to where it will be used.
        if (destPos is not null && kind != Kind.Booster)
            counter = null;
        var sound = kind switch
        {
            Kind.Coin => "sfx_ui_Common_Coins",
            Kind.Diamond => "sfx_ui_Common_Diamond",
            // Stars are silent; for items the listeners of the two events below play the sound.
            _ => "",
        };
        var isItem = kind is Kind.Item or Kind.Booster;
        // The hotel's coins fly as one, whatever the amount.
        var pictures = countedAs == ResourceId.Gold ? GetFlyGoldCount(rewardNum) : 1;
        // That window has places for the first three boosters.
        var isWanted = kind == Kind.Booster && countedAs < FirstBooster + 3;
        if (isWanted && UIManager.Instance.GetUIWindow<UIWindow>(UINameConst.LevelObjUI) is not null)
            time = TimeToGoals;
        var flight = Simple(
            item.ItemIcon,
            srcPos,
            counter?.CanvasPosition ?? destPos ?? srcPos + new Vector2(0, Rise),
            time,
            action
        ) with
        {
            Target = counter,
            FindTarget = counter is null ? null : () => CounterOf(countedAs),
            Pulses = endTrans,
            Size = new Vector2(SizeOf(kind, countedAs)),
            Count = pictures,
            Turn = kind == Kind.Star ? 360 : 0,
            Scatter = pictures > 1 ? 30 : 0,
            Delay = delay,
            StartSound = sound,
            LandSound = sound.Length > 0 ? sound + "_down" : "",
            Done = isItem ? static () => EventDispatcher.Queue(EventEnum.OnFlyStarOver) : null,
        };
        if (countedAs == ResourceId.Coin && CoinEffectOf(rewardId) is { Length: > 0 } tree)
            flight = flight with { Tree = tree, Sprite = "" };
        if (isItem)
            EventDispatcher.Queue(EventEnum.OnFlyStar);
        Fly(flight);
    }

    public void FlyDiamond(
        Vector2 srcPos,
        Vector2? destPos = null,
        float time = UsualSeconds,
        Action? action = null,
        GameObject? endTrans = null
    ) => FlyRewards(ResourceId.Diamond, 1, srcPos, action, 0, destPos, time, endTrans);

    /// <summary>A coin of the hotel.</summary>
    public void FlyCoin(
        Vector2 srcPos,
        Vector2? destPos = null,
        float time = UsualSeconds,
        Action? action = null,
        GameObject? endTrans = null
    ) => FlyRewards(ResourceId.Coin, 1, srcPos, action, 0, destPos, time, endTrans);

    /// <summary>
    /// Flies an item of the card game from place to place: one picture, or of coins as many as the amount is worth. A late start
    /// spreads several items.
    /// </summary>
    public void FlyItem(
        CardItemType itemType,
        int num,
        Vector2 srcPos,
        Vector2 destPos,
        Action? action = null,
        bool isDelay = false,
        FlyItemType path = FlyItemType.Parabola,
        Func<GameObject?>? findTarget = null
    )
    {
        if (CardPassItemModle.GetItemConfigByItemType(itemType)?.ItemIcon is not { Length: > 0 } icon)
        {
            action?.Invoke();
            return;
        }
        var delay = isDelay ? 0.1f + 0.4f * Host.Random.NextSingle() : 0;
        // Both sounds begin each flight, and the coins' sound ends it.
        Tweens.Delay(delay, static () => AudioManager.Instance.PlaySound("sfx_ui_Common_Item"));
        Fly(
            InCardGame(icon, srcPos, destPos, action) with
            {
                Count = itemType == CardItemType.Gold ? GetFlyGoldCount(num) : 1,
                Path = path,
                Pull = path == FlyItemType.Bezier ? (srcPos + destPos) / 2 + CommonUtils.RightOf(destPos - srcPos) * Aside : null,
                FindTarget = findTarget,
                Between = 0.03f,
                Delay = delay,
                StartSound = "sfx_ui_Common_Coins",
                LandSound = "sfx_ui_Common_Coins_down",
            }
        );
    }

    /// <summary>A shower of the card game's coins. Each is heard as it lands; a burst greets the first for a caller who waits.</summary>
    /// <param name="counter">Where they land, if it can move or pulse.</param>
    public void FlyGold(int goldNum, Vector2 srcPos, Vector2 destPos, Action? action = null, GameObject? counter = null)
    {
        AudioManager.Instance.PlaySound("Solitaire_CoinMoveBegin");
        Fly(
            InCardGame("icons/coin", srcPos, destPos) with
            {
                Target = counter,
                IsGreeted = action is not null,
                Count = GetFlyGoldCount(goldNum),
                Between = 0.02f,
                Size = new Vector2(54),
                StartSound = "sfx_ui_Common_Coins",
                LandSound = "",
                Landed = index =>
                {
                    AudioManager.Instance.PlaySound("sfx_ui_Common_Coins_down");
                    if (index == 0)
                        action?.Invoke();
                },
            }
        );
    }

    /// <summary>Flies a copy of a node to a place, in its own size.</summary>
    public void FlyObject(GameObject target, Vector2 srcPos, Vector2 destPos, float time, Action? action = null) =>
        Fly(CopyOf(target, srcPos, destPos, time, action));

    /// <summary>The experience of a piece of furniture, as a trail of sparks.</summary>
    /// <param name="delayDistroy">Seconds for which it stays where it landed.</param>
    public void FlyRoomItemExp(
        Vector2 srcPos,
        GameObject destPos,
        float time,
        Action? action = null,
        float scale = 1,
        float delayDistroy = 0
    ) =>
        Fly(
            Following(srcPos, destPos, time, action, scale) with
            {
                Tree = ExpEffectOf(ReputationEffectPath),
                Stay = delayDistroy,
            }
        );

    // Several items stand for one currency, and a timed booster counts as the plain one.
    private static (Kind Kind, int CountedAs) KindOf(eBoosterType type, int rewardId)
    {
        return type switch
        {
            eBoosterType.Gold => (Kind.Coin, ResourceId.Gold),
            eBoosterType.Star => (Kind.Star, ResourceId.Star),
            eBoosterType.Diamond => (Kind.Diamond, ResourceId.Diamond),
            eBoosterType.Coin or eBoosterType.AutoConvertCoin => (Kind.Coin, ResourceId.Coin),
            eBoosterType.Energy or eBoosterType.EnergyInfinite => (Kind.Item, ResourceId.Energy),
            >= eBoosterType.MoveSpeedAddition and <= eBoosterType.FinishNow => Booster(eBoosterType.MoveSpeedAddition),
            >= eBoosterType.InfinityFlyShoes and <= eBoosterType.InfinityDoublecoins => Booster(eBoosterType.InfinityFlyShoes),
            _ => (Kind.Item, rewardId),
        };

        (Kind, int) Booster(eBoosterType first) => (Kind.Booster, FirstBooster + (type - first));
    }

    // The hotel's energy flies small, and its boosters large.
    private static float SizeOf(Kind kind, int countedAs) =>
        kind == Kind.Booster ? 120
        : countedAs == ResourceId.Energy ? 36
        : 72;

    /// <summary>What the card game lets fly keeps its size, and is gone when it lands.</summary>
    public static Flight InCardGame(string sprite, Vector2 from, Vector2 to, Action? action = null) =>
        Simple(sprite, from, to, 1, action) with
        {
            Path = FlyItemType.Parabola,
            Scatter = 30,
            EndScale = 1,
            Stay = 0,
        };

    // The counter starts with the first landing, while the rest still flies.
    private static Flight Simple(string sprite, Vector2 from, Vector2 to, float time, Action? action) =>
        new(sprite, from, to)
        {
            Seconds = time,
            Landed = index =>
            {
                if (index == 0)
                    action?.Invoke();
            },
        };

    // Without a sound, because the callers play their own.
    private static Flight CopyOf(GameObject model, Vector2 from, Vector2 to, float time, Action? action) =>
        Simple("", from, to, time, action) with
        {
            Model = model,
            EndScale = 1,
            StartSound = "",
            LandSound = "",
        };

    // Just as silent.
    private static Flight Following(Vector2 from, GameObject to, float time, Action? action, float scale) =>
        Simple("", from, to.CanvasPosition, time, action) with
        {
            Target = to,
            Turn = 360,
            EndScale = scale,
            Stay = 0,
            StartSound = "",
            LandSound = "",
        };
}

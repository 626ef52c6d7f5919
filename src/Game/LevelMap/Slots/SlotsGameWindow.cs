/*
 * Draws the prize as the window opens, before the player does anything, and fills the reels so
 * that they must stop on it. The spin button grants that prize at once; the rolling reels only
 * show it. When they stand still, either the common reward window presents the prize, or the
 * settle panel offers more of it for a video. Both buttons of that panel end in Finish, which
 * flies the icons and closes the window. Closing announces the end of the game together with the
 * level.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.LevelMap;

/// <summary>A booth's machine: one free spin, which always wins. Argument: the level that it belongs to.</summary>
[WindowPath(Path)]
public sealed class SlotsGameWindow : UIWindow
{
    public const string Path = "CardPassMapUI/SlotsGame/SlotsGamePanel";

    private const string Settle = "Root/TipsPanel/SettleWindow";
    private const string Spin = "Root/BtnList/StartSlotBtn";
    private const string Take = Settle + "/Root/BtnList/RewardBtn";
    private const int Rows = 3;
    private const int Cells = 24;
    private const float CellHeight = 108;
    /// <summary>
    /// Reel n, counted from 0, rolls for 1.7 + 0.5 * n seconds, so the reels stop one after
    /// another: 1.7, 2.2, 2.7.
    /// </summary>
    private const float FirstStop = 1.7f;
    private const float NextStop = 0.5f;
    private const float Kick = 0.15f;
    private const float LookAtTheWin = 2;
    private const RewardedVideoPositionEnum Video = RewardedVideoPositionEnum.SlotReward;

    private CardPassData cardPassData = null!;
    private TableSlotGameData tableSlotGameData = null!;
    private VideoRequest videos = null!;
    /// <summary>
    /// Neither this flag nor the next is set back to false, so one window pays for one spin and
    /// settles once.
    /// </summary>
    private bool hasSpun;
    private bool runningSettlement;

    private SlotsGameItemType Won => (SlotsGameItemType)tableSlotGameData.slotItemType;

    private int ItemId => CardPassItemModle.ItemTypeToItemId(SlotsGameModle.ItemOf(Won));

    public int GetRewardCount() => SlotsGameModle.GetRewardCount(tableSlotGameData, cardPassData);

    protected internal override bool IsSpent => true;

    /// <summary>
    /// The back key does not leave the machine: it presses the button whose turn it is, and counts
    /// as handled in each case.
    /// </summary>
    public override bool OnBackKey()
    {
        if (!IsClosing)
            GetItem<Button>(GetItem(Settle).Active ? Take : Spin).Tap();
        return true;
    }

    protected override void PrivateAwake()
    {
        videos = new VideoRequest();
        BindClick(Spin, OnStartSlotBtn, "Solitair_spinBtn");
        BindClick(Take, OnRewardBtn, "Solitaire_Click01");
        BindClick(Settle + "/Root/BtnList/RewardDoubleBtn", OnRewardDoubleBtn, "Solitaire_Click01");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Must come before the draw: with no rows loaded, RowAt would fall through to the first
        // row of an empty list and throw.
        if (!Read(objs, out cardPassData) || !SlotsGameModle.Instance.InitConfigPre())
        {
            CloseWindowWithinUIMgr();
            return;
        }
        tableSlotGameData = SlotsGameModle.Instance.GetOnceWinSlotsGameData();
        AudioManager.Instance.PlaySound("Solitair_SlotsDown");
        // Each reel takes its own entry of a shuffled list, so the rows above and below the win
        // never repeat a symbol and cannot look like a second win. The lists have five entries,
        // which limits the machine to five reels.
        var above = PassingBy();
        var below = PassingBy();
        foreach (var (reel, strip) in GetItem("Root/RectMask").Children.Index())
            FillReel(strip, above[reel], below[reel]);

        // The sixth symbol, a free ticket, is seen only when it is won.
        static int[] PassingBy()
        {
            // These are the values of SlotsGameItemType from MinGold to Buy5CardItem.
            int[] symbols = [1, 2, 3, 4, 5];
            Host.Random.Shuffle(symbols);
            return symbols;
        }
    }

    protected override void OnCloseWindow(bool destroy) =>
        EventDispatcher.Announce(EventEnum.CardPass_SlotsGameEnd, cardPassData);

    private static Engine.Drawing.Sprite? SpriteOf(SlotsGameItemType type) =>
        type switch
        {
            SlotsGameItemType.MaxGold => Engine.Drawing.Sprites.Get("icons/coin-pile"),
            _ => UserData.Instance.GetResourceIcon(CardPassItemModle.ItemTypeToItemId(SlotsGameModle.ItemOf(type))),
        };

    // A reel rolls downwards: its first cells are seen at the start, its last ones at the end.
    private void FillReel(GameObject strip, int above, int below)
    {
        for (var cell = 0; cell < Cells; cell++)
        {
            // Cells 21, 22 and 23 are the ones in sight when the reel has stopped: below, win and
            // above. The win is cell 22 at height 21 * 108 = 2268, and the strip ends at -2268,
            // which brings it to the middle. The others are random from 1 to 5, as the upper bound
            // is left out.
            var type = (Cells - cell) switch
            {
                1 => above,
                2 => (int)Won,
                3 => below,
                _ => Host.Random.Next(1, 6),
            };
            var symbol = new GameObject($"Cell{cell}", strip)
            {
                Size = new Vector2(96),
                Position = new Vector2(0, (cell - 1) * CellHeight),
            }.Add<Image>();
            symbol.KeepShape = true;
            symbol.Sprite = SpriteOf((SlotsGameItemType)type);
            // Stretched, so that the symbols in the middle of the strip look fast.
            if (cell > Rows && cell < Cells - Rows - 2)
            {
                // This holds for cells 4 to 18, so the cells in sight at the start and at the end
                // keep their true shape.
                symbol.Node.Scale = new Vector2(0.9f, 1.35f);
                symbol.Alpha = 0.75f;
            }
        }
    }

    private void OnStartSlotBtn()
    {
        // The back key can get here too, so the flag, and not just the disabled button, keeps a
        // second spin from paying again.
        if (hasSpun)
            return;
        hasSpun = true;
        // Granted before the reels move, so nothing later in the animation or the settlement has
        // to pay the prize itself.
        AddRewardCount(GetRewardCount(), "Normal");
        GetItem<Button>(Spin).Interactable = false;
        GetItem<Image>("Root/BGGroup/SlotsGroup/Lever").Show("EventSlot/lever-down");
        StartRoutine(Turn());
    }

    private IEnumerator Turn()
    {
        AudioManager.Instance.PlaySound("Solitair_SlotStart");
        AudioManager.Instance.PlaySound("Solitair_SlotTurn");
        var reels = GetItem("Root/RectMask").Children;
        // The strip moves by all cells but the last three: -(24 - 3) * 108 = -2268.
        var end = -(Cells - Rows) * CellHeight;
        // Each reel first jerks up by 24 for 0.15 seconds and only then rolls down.
        foreach (var (number, reel) in reels.Index())
            reel.MoveYTo(24, Kick).OnComplete(() => Roll(reel, FirstStop + NextStop * number));
        // Lasts until the slowest reel has rolled out; with three reels that is 1.7 + 0.5 * 2 +
        // 0.15 = 2.85 seconds.
        yield return Wait.Seconds(FirstStop + NextStop * (reels.Count - 1) + Kick);
        AudioManager.Instance.PlaySound("Solitair_SlotReward");
        GetItem("Root/Wins").Active = true;
        yield return Wait.Seconds(LookAtTheWin);
        OpenSettlePanel();

        // A reel rolls a little too far and springs back.
        void Roll(GameObject reel, float seconds) =>
            reel.MoveYTo(end - 26, seconds).SetEase(Ease.InOutSine).OnComplete(() => SpringBack(reel));

        void SpringBack(GameObject reel)
        {
            AudioManager.Instance.PlaySound("Solitair_SlotStopTurn");
            reel.MoveYTo(end, 0.25f).SetEase(Ease.OutBack);
        }
    }

    private void OpenSettlePanel()
    {
        // Without a video to offer, or when one would add nothing, the settle panel stays hidden.
        // The common window then only shows the prize, which is already granted, and this window
        // closes with it.
        if (!AdLogicManager.Instance.ShouldShowRV(Video, withBI: true) || Bonus() <= 0)
        {
            CommonRewardCtrl.Instance.OpenReward([$"{ItemId}|{GetRewardCount()}"], Gifts.Title, () => Close());
            return;
        }
        GetItem<Image>(Settle + "/Root/WinImg/Icon").Sprite = SpriteOf(Won);
        GetItem<Label>(Settle + "/Root/WinImg/Amount").Text = $"x{GetRewardCount()}";
        GetItem<Label>(Settle + "/Root/BtnList/RewardDoubleBtn/Tag/Content").Text = $"+{Bonus()}";
        GetItem(Settle).Active = true;
    }

    // What a video adds to the prize.
    private int Bonus()
    {
        // Without a setting for the video the factor is 1 and the bonus 0. A factor of 2 on 300
        // coins gives 600 - 300 = 300; fractions are cut off.
        var factor = UserGroupModel.Instance.VideoAt(Video)?.RewardPro ?? 1;
        return (int)(factor * GetRewardCount()) - GetRewardCount();
    }

    // The statistics have no reason of their own for these spins, so the details name them.
    private void AddRewardCount(int count, string how) =>
        Sdk.Storage.StorageManager.Instance.InOneWrite(() =>
        {
            // A row with an unknown symbol counts 0, and then nothing is granted.
            if (count > 0)
                Gifts.Grant(ItemId, count, new(default, how) { data2 = $"{cardPassData.Id}" });
        });

    private void OnRewardBtn()
    {
        // Once a video has been asked for, the plain prize can't be taken, as that would close the
        // window before the bonus is shown.
        if (runningSettlement || videos.IsAsked)
            return;
        Finish(GetRewardCount());
    }

    private void OnRewardDoubleBtn()
    {
        if (runningSettlement)
            return;
        // Worked out at the tap, so that the amount granted after the video is the same one that
        // is shown flying.
        var bonus = Bonus();
        videos.Watch(Video, () =>
        {
            VideoRequest.TellWatched(Video);
            // Outside the check below on purpose: a watched video pays its bonus even when the
            // window has already settled.
            AddRewardCount(bonus, "ADReward");
            // The prize may be taken and the window closed when the video ends.
            if (!runningSettlement)
                Finish(GetRewardCount() + bonus);
        });
    }

    private void Finish(int count)
    {
        // Set before anything else, as it shuts out both buttons. The count is for show only:
        // every caller has its goods granted by now.
        runningSettlement = true;
        Gifts.Fly(ItemId, count, GetItem(Settle + "/Root/WinImg").CanvasMiddle);
        Close();
    }
}

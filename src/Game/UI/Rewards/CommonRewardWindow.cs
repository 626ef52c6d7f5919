using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Frame;

namespace Game.UI;

/// <summary>Shows rewards on a row of cards. Confirming flies them to their counters.</summary>
[WindowPath("CardCommonUI/Prefabs/RewardPanel"), WindowPath("CardCommonUI/Prefabs/NewRewardPanel")]
public sealed class CommonRewardWindow : UIWindow
{
    private const float MusicPause = 2;
    private const float BetweenCells = 0.08f;

    private GameObject list = null!;
    private Label title = null!;
    private Action? sureCB;
    private Tween? silence;

    // None once the player has confirmed them.
    private List<Reward> rewards = [];

    /// <summary>True while rewards are shown that the player has not confirmed yet.</summary>
    internal static bool IsWaiting =>
        UIManager.Instance.Stack.Any(static each => each is CommonRewardWindow { rewards.Count: > 0 });

    /// <summary>The card game's coins among the rewards, until they are confirmed.</summary>
    internal int Coins => Reward.CoinsOf(rewards);

    internal void SetRewardContent(List<string> rewardList, string titleText, Action? sureCb, float? autoSureTime)
    {
        // Replaces rewards that are still shown; their callback is called now.
        var before = sureCB;
        rewards = Reward.Parse(rewardList);
        sureCB = sureCb;
        title.Key = titleText;
        CommonUtils.FillList(list, rewards.Count, Fill);
        CommonUtils.ArrangeRewards(list, rewards.Count);
        HoldBackDrumming();
        StopRoutines();
        if (autoSureTime is not null)
            StartRoutine(ConfirmLater());
        before?.Invoke();

        System.Collections.IEnumerator ConfirmLater()
        {
            yield return Wait.Seconds(autoSureTime.Value);
            OnSureBtn();
        }
    }

    protected override void PrivateAwake()
    {
        title = GetItem<Label>("Root/Ribbon/Label");
        list = GetItem("Root/rewardPanelList");
        BindCover("Root/SureBtn", OnSureBtn, "");
        BindCover("MaskImg", OnSureBtn, "");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        var audio = AudioManager.Instance;
        audio.PlaySound("Solitair_CommonReward");
        audio.SetMusicEnable(false);
        silence?.Kill();
        silence = Tweens.Delay(MusicPause, () => audio.SetMusicEnable(true));
    }

    protected override void OnCloseWindow(bool destroy)
    {
        silence?.Kill();
        AudioManager.Instance.SetMusicEnable(true);
        rewards = [];
        // The window was closed without a confirmation: the callback must come all the same.
        Once.Run(ref sureCB);
    }

    public override bool OnBackKey()
    {
        OnSureBtn();
        return true;
    }

    private void Fill(int index, GameObject card)
    {
        var item = rewards[index].Item;
        var count = rewards[index].Count;
        CommonUtils.ShowReward(card, "Icon", "Amount", item.Id, CommonUtils.CardText(item.Id, count));
        if (card.TryFind("Name") is { } name)
            name.Get<Label>()!.Key = item.ItemName;
        card.Scale = Vector2.Zero;
        card.ScaleTo(1, 0.35f).SetEase(Ease.OutBack).SetDelay(0.15f + index * BetweenCells);
    }

    private void OnSureBtn()
    {
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        foreach (var (i, (item, count)) in rewards.Index())
        {
            // The first child of the list is the template of the cards.
            if (WindowName == CommonRewardCtrl.PicturePath)
                FlyPicture(item, list.Children[i + 1]);
            else
                FlyGoods(item, count);
        }
        rewards = [];
        Close();
        // Called last: the callback may show the next rewards.
        Once.Run(ref sureCB);
    }

    // All goods start in the window's middle, each at its own moment. A scene that follows at once has counters of its own.
    private void FlyGoods(HotelItemConfig item, int count)
    {
        var effects = EffectManager.Instance;
        var land = effects.HoldBack(item.Id == ResourceId.Gold ? count : 0);
        effects.FlyItem(
            (CardItemType)item.ItemType,
            count,
            Node.CanvasPosition,
            effects.CounterOf(item.Id)?.CanvasPosition ?? Vector2.Zero,
            // The goods are paid already: the counters only look again as they land.
            () =>
            {
                land();
                EventDispatcher.Announce(EventEnum.CHANGE_GOLD);
                EventDispatcher.Queue(EventEnum.CHANGE_ITEM, item.Id, 0, 0);
            },
            isDelay: true,
            findTarget: () => effects.CounterOf(item.Id)
        );
    }

    // A portrait or card back flies as it lies there, and becomes small on the way.
    private static void FlyPicture(HotelItemConfig item, GameObject card)
    {
        var goal = EffectManager.Instance.CounterOf(item.Id);
        EffectManager.Instance.Fly(
            new Flight("", card.CanvasPosition, goal?.CanvasPosition ?? Vector2.Zero)
            {
                Model = card,
                Target = goal,
                Path = FlyItemType.Parabola,
                Seconds = 1,
                EndScale = item.UseType == (int)CardItemUseType.CardSkinItem ? 0.3f : 0.5f,
                Stay = 0,
                StartSound = "sfx_ui_Common_Coins",
                LandSound = "sfx_ui_Common_Coins_down",
            }
        );
    }
}

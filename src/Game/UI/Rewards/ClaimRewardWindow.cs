using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;

namespace Game.UI;

/// <summary>
/// A chest that falls, rattles and opens to show rewards that are granted already. A tap flies them to their counters.
/// </summary>
[WindowPath(UINameConst.GiftBagWindow)]
public class ClaimRewardWindow : UIWindow
{
    public const int GreenType = 0;
    public const int BlueType = 1;
    public const int RedType = 2;
    public const int PurpleType = 3;

    private const float BetweenCells = 0.08f;

    /// <summary>By number of the box, as tables name it: its colour in the clip's name and its picture.</summary>
    private static readonly (string Name, string Chest)[] Boxes =
    [
        ("Green", "icons/chest-gold"),
        ("Blue", "icons/chest-blue"),
        ("Red", "icons/chest-red"),
        ("Purple", "icons/chest-purple"),
    ];

    private readonly List<Reward> rewards = [];
    private GameObject list = null!;
    private Image chest = null!;
    private Action? onClose;
    private int box;
    private bool canClose;
    private bool isCollected;

    /// <summary>The card game's coins in the chest, until they are collected.</summary>
    internal int Coins => isCollected ? 0 : Reward.CoinsOf(rewards);

    /// <summary>Calls back once, when the window has gone, however it is closed.</summary>
    public void Init(Action? onClose) => this.onClose += onClose;

    /// <summary>The picture of a box, by its number.</summary>
    public static string ChestOf(int box) => Boxes[Known(box)].Chest;

    /// <summary>The card of an item, once the box is open.</summary>
    public GameObject? GetRectByItemID(int itemID)
    {
        var index = rewards.FindIndex(reward => reward.Item.Id == itemID);
        return index < 0 ? null : CardOf(index);
    }

    /// <summary>Closes on a tap, and on the back key, once the box is open.</summary>
    public override bool OnBackKey()
    {
        OnClickClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        list = GetItem("RewardGroup");
        GetItem("Cell", list).Active = false;
        BindCover("Shade", () => OnClickClose(), "");
    }

    /// <summary>Arguments: item ids, their counts, and the number of the box.</summary>
    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlaySound("Solitair_CommonReward");
        ShowLists(objs);
    }

    protected void ShowLists(object[] objs)
    {
        var isComplete = Read(objs, out IReadOnlyList<int> ids, out IReadOnlyList<int> counts, out object type);
        // A caller may also give the number as a text.
        if (isComplete && int.TryParse(Convert.ToString(type, CultureInfo.InvariantCulture), out var number))
            ShowBox(ids.Zip(counts), number);
        else
            CloseWindowWithinUIMgr();
    }

    /// <summary>Lets the box fall. With nothing in it the window closes at once.</summary>
    protected void ShowBox(IEnumerable<(int Id, int Count)> entries, int number)
    {
        canClose = false;
        isCollected = false;
        rewards.Clear();
        foreach (var same in entries.GroupBy(static entry => entry.Id, static entry => entry.Count))
            if (QZ7Utils.GetItem(same.Key) is { } item)
                rewards.Add(new Reward(item, same.Sum()));
        if (rewards.Count == 0)
        {
            CloseWindowWithinUIMgr();
            return;
        }
        AudioManager.Instance.PlaySound("sfx_ui_Common_Open_Box");
        PlayTypeAnima(Known(number));
    }

    /// <summary>Lets the box of this number fall; without such a box nothing happens.</summary>
    public void PlayTypeAnima(int type)
    {
        if (type != Known(type))
            return;
        box = type;
        foreach (var (name, _) in Boxes)
            GetItem($"BoxGroup/Box{name}").Active = name == Boxes[box].Name;
        chest = GetItem<Image>($"BoxGroup/Box{Boxes[box].Name}");
        chest.Show(Boxes[box].Chest);
        Node.Get<Animator>()?.Play($"ClaimReward_{Boxes[box].Name}_appear");
    }

    /// <summary>Seconds from the tap that collects to the end, whatever still flies.</summary>
    protected virtual float CloseDelay => 1.2f;

    /// <summary>True for what is shown without an amount.</summary>
    protected virtual bool IsPicture(Reward reward) => false;

    protected virtual string Amount(Reward reward) => CommonUtils.RewardText(reward.Item.Id, reward.Count);

    protected virtual void OnBoxOpened() { }

    protected virtual void FlyHome(Reward reward, Vector2 from, float delay) =>
        EffectManager.Instance.FlyRewards(reward.Item.Id, reward.Count, from, delay: delay);

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref onClose);

    private static int Known(int box) => box is >= GreenType and <= PurpleType ? box : RedType;

    // The first child of the list is the template of the cards.
    private GameObject? CardOf(int index) => list.Children.ElementAtOrDefault(index + 1);

    // The clips call these methods with their last frame. The green and the red box share the blue one's clip.
    [ClipCall]
    public void BoxBlueFinish() => OpenBox();

    [ClipCall]
    public void BoxPurpleFinish() => OpenBox();

    public void OpenBox()
    {
        chest.Show(Boxes[box].Chest + "-open");
        GetItem("Burst").Active = true;
        GetItem("TapToOpen").Active = true;
        var hasOnlyPictures = rewards.TrueForAll(IsPicture);
        GetItem("TitleGroup").Active = hasOnlyPictures;
        GetItem("Headline").Active = !hasOnlyPictures;
        CommonUtils.FillList(list, rewards.Count, (i, card) =>
        {
            CommonUtils.ShowReward(card, "Icon", "Amount", rewards[i].Item.Id, Amount(rewards[i]));
            card.Find("Amount")!.Active = !IsPicture(rewards[i]);
            card.Scale = Vector2.Zero;
            card.ScaleTo(1, 0.4f).SetEase(Ease.OutBack).SetDelay(i * BetweenCells);
        });
        CommonUtils.ArrangeRewards(list, rewards.Count);
        HoldBackDrumming();
        canClose = true;
        OnBoxOpened();
    }

    /// <summary>Flies the rewards to their counters; false before the box is open, and when they fly already.</summary>
    public bool OnClickClose()
    {
        if (!canClose)
            return false;
        canClose = false;
        isCollected = true;
        AudioManager.Instance.PlaySound("sfx_button_s");
        for (var i = 0; i < rewards.Count; i++)
            FlyHome(rewards[i], CardOf(i)!.CanvasPosition, i * BetweenCells);
        Node.FadeTo(0, 0.25f);
        BeginClosing();
        // What she taps now is meant for the screen behind, unless something else is about to cover it.
        Node.GetOrAdd<Group>().BlocksPointers = onClose is not null;
        Tweens.Delay(CloseDelay, () => CloseWindowWithinUIMgr(), Node);
        return true;
    }
}

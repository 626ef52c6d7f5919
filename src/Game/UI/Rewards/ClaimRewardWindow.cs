using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;

namespace Game.UI;

/// <summary>A chest that falls, rattles and opens on what the player has got already; a tap sends it all home.</summary>
[WindowPath("Osk3UI/ClaimReward/ClaimReward")]
public sealed class ClaimRewardWindow : UIWindow
{
    private const float CloseDelay = 1.2f, BetweenCells = 0.08f;

    /// <summary>By number of the box, as tables name it: its colour in the clip's name and its picture.</summary>
    private static readonly (string Name, string Chest)[] Boxes =
        [("Green", "icons/chest-gold"), ("Blue", "icons/chest-blue"), ("Red", "icons/chest-red"), ("Purple", "icons/chest-purple")];

    private readonly List<Reward> rewards = [];
    private GameObject list = null!;
    private Image chest = null!;
    private Action? onClose;
    private int box;
    private bool canClose;

    /// <summary>Calls back once, when the window has gone, however it is closed.</summary>
    public void Init(Action? onClose) => this.onClose = onClose;

    /// <summary>Closes on a tap, and on the back key, once the box is open.</summary>
    public override bool OnBackKey()
    {
        OnClickClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = PopsIn = false;
        list = GetItem("RewardGroup");
        GetItem("Cell", list).Active = false;
        chest = GetItem<Image>("Box/Chest");
        BindClick("Shade", OnClickClose, "");
    }

    /// <summary>Arguments: item ids, their counts, and the number of the box.</summary>
    protected override void OnOpenWindow(object[] objs)
    {
        AudioManager.Instance.PlaySound("Solitair_CommonReward");
        if (objs is not [IReadOnlyList<int> ids, IReadOnlyList<int> counts, var type, ..]
            || !int.TryParse(Convert.ToString(type, CultureInfo.InvariantCulture), out box))
        {
            Log.Info("A reward box needs ids, counts and the number of a box");
            CloseWindowWithinUIMgr();
            return;
        }
        AudioManager.Instance.PlaySound("sfx_ui_Common_Open_Box");
        canClose = false;
        rewards.Clear();
        foreach (var same in ids.Zip(counts).GroupBy(static entry => entry.First, static entry => entry.Second))
            if (QZ7Utils.GetItem(same.Key) is { } item) rewards.Add(new Reward(item, same.Sum()));
        box = Math.Clamp(box, 0, Boxes.Length - 1);
        chest.Show(Boxes[box].Chest);
        Node.Get<Animator>()?.Play($"ClaimReward_{Boxes[box].Name}_appear");
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref onClose);

    // The clip calls it.
    private void OpenBox()
    {
        chest.Show(Boxes[box].Chest + "-open");
        GetItem("Burst").Active = true;
        GetItem("Hint").Active = true;
        CommonUtils.FillList(list, rewards.Count, (i, card) =>
        {
            CommonUtils.SetRewardIconAndCount(card.Find<Image>("Icon"), card.Find<Label>("Amount"), rewards[i].Item.Id, rewards[i].Count, "x");
            card.Scale = Vector2.Zero;
            card.ScaleTo(1, 0.4f).SetEase(Ease.OutBack).SetDelay(i * BetweenCells);
        });
        CommonUtils.ArrangeRewards(list, rewards.Count);
        canClose = true;
    }

    private void OnClickClose()
    {
        if (!canClose) return;
        canClose = false;
        for (var i = 0; i < rewards.Count; i++)
            EffectManager.Instance.FlyRewards(rewards[i].Item.Id, rewards[i].Count, list.Children[i + 1].CanvasPosition, delay: i * BetweenCells);
        Node.FadeTo(0, 0.25f);
        TimeScheduler.Schedule(CloseDelay, () => { if (this) CloseWindowWithinUIMgr(); });
    }
}

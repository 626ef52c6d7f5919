using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.App;
using Game.Common;
using Game.Config;

namespace Game.UI;

/// <summary>A chest that falls, rattles and opens on what the player has got already; a tap sends it all home.</summary>
[WindowPath("Osk3UI/ClaimReward/ClaimReward")]
public sealed class ClaimRewardWindow : UIWindow
{
    private const float CloseDelay = 1.2f, BetweenCells = 0.08f;

    /// <summary>By number of the box, as tables name it: its colour in the clip's name and its picture.</summary>
    private static readonly (string Name, string Chest)[] Boxes =
        [("Green", "icons/chest-gold"), ("Blue", "icons/chest-blue"), ("Red", "icons/chest-red"), ("Purple", "icons/chest-purple")];

    private readonly Dictionary<int, int> rewards = [];
    private GameObject list = null!, cell = null!;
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
        cell = GetItem("Cell", list);
        cell.Active = false;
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
        rewards.Clear();
        for (var i = 0; i < Math.Min(ids.Count, counts.Count); i++) rewards[ids[i]] = rewards.GetValueOrDefault(ids[i]) + counts[i];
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
        foreach (var (id, count) in rewards)
        {
            if (QZ7Utils.GetItem(id) is null) continue;
            var card = GameObject.Instantiate(cell, list);
            card.Active = true;
            CommonUtils.SetRewardIconAndCount(card.Find<Image>("Icon"), card.Find<Label>("Amount"), id, count, "x");
            card.Name = id.ToString(CultureInfo.InvariantCulture);
            card.Scale = Vector2.Zero;
            card.ScaleTo(1, 0.4f).SetEase(Ease.OutBack).SetDelay((list.Children.Count - 2) * BetweenCells);
        }
        CommonUtils.ArrangeRewards(list, list.Children.Count - 1);
        canClose = true;
    }

    private void OnClickClose()
    {
        if (!canClose) return;
        canClose = false;
        for (var i = 1; i < list.Children.Count; i++)
        {
            var id = int.Parse(list.Children[i].Name, CultureInfo.InvariantCulture);
            EffectManager.Instance.FlyRewards(id, rewards[id], list.Children[i].CanvasPosition, delay: (i - 1) * BetweenCells);
        }
        Node.FadeTo(0, 0.25f);
        TimeScheduler.Schedule(CloseDelay, () => { if (this) CloseWindowWithinUIMgr(); });
    }
}

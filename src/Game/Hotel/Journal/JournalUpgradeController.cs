/*
 * Presents a hotel's new star together with its gifts. Open hands the row and the callback to
 * UIManager, and OnOpenWindow reads them back, keeps them in fields and fills the window. The
 * button and the back key both lead to ClickOnGet, which closes the window and, if there are
 * gifts, shows them before the callback runs.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// A hotel has a new star, and was paid for it. Arguments: the level's row, and what follows when its gifts were shown; without
/// gifts nothing does.
/// </summary>
[WindowPath(UINameConst.JournalUpgradeUI)]
public sealed partial class JournalUpgradeController : UIWindow
{
    private const float StarSeconds = 0.4f;
    private const float NewestScale = 1.35f;

    private HotelReputation? config;
    private Action? onLvUpEnd;

    public static void Open(HotelReputation row, Action? onEnd = null) =>
        UIManager.Instance.OpenWindow(UINameConst.JournalUpgradeUI, UIWindowType.PopupTip, row, onEnd!);

    public void ClickOnGet()
    {
        // Ignores a tap that comes when the window is not open, which could otherwise show the
        // gifts again.
        if (!mIsOpen)
            return;
        // Matches a missing map as well as an empty one; in both cases the window just closes and
        // the callback is not run.
        if (config?.RewardInfoMap is not { Count: > 0 } gifts)
        {
            CloseWindowWithinUIMgr();
            return;
        }
        // The local copy ties the callback to this opening; the field may hold another one by the
        // time the gifts have been shown.
        var onEnd = onLvUpEnd;
        GiftBagOpenController.Show(gifts, ClaimRewardWindow.PurpleType, () =>
        {
            HotelWorldGuideManager.Instance.CheckGuide(HotelWorldGuideStepEnum.ReputationUnlock, 0);
            onEnd?.Invoke();
        });
        CloseWindowWithinUIMgr();
    }

    public override bool OnBackKey()
    {
        // Goes through the button, so that leaving by the back key cannot skip the gifts.
        GetItem<Button>("Root/Button").Tap();
        return true;
    }

    protected override void PrivateAwake() => BindClick("Root/Button", ClickOnGet, "sfx_button_s");

    protected override void OnOpenWindow(object[] objs)
    {
        if (!Read(objs, out HotelReputation row))
            return;
        var tables = HotelConfigManager.Instance;
        var stars = GetItem("Root/TopGroup/VIPGroup/StarGroup").Children;
        config = row;
        onLvUpEnd = Optional<Action>(objs, 1);
        GetItem<Image>("Root/TopGroup/DailyIcon").Sprite = HotelUtils.GetSprite("JournalUpgrade", row.HotelUpgradeIcon);
        // The descriptions count from 0 and the levels from 1, so level 3 reads entry 2. A level
        // outside the list gets an empty text.
        GetItem<Label>("Root/TopGroup/Label1").Text = LocalizationManager.Say(
            "UI_HotelJournal_UpgradeInfo",
            Label.Translate(tables.MapConfigDic[row.MapId].MapName),
            Label.Translate(tables.HotelGlobalConfig.HotelStarRatingDescription.ElementAtOrDefault(row.Level - 1) ?? "")
        );
        var gifts = row.RewardInfoMap?.ToList() ?? [];
        CommonUtils.FillList(GetItem("Root/TopGroup/Gifts"), gifts.Count, (i, cell) =>
        {
            cell.Get<Image>()!.Sprite = HotelItemModel.Instance.GetItemSprite(gifts[i].Key);
            cell.Find<Label>("Amount")!.Text = CommonUtils.RewardText(gifts[i].Key, gifts[i].Value);
        });
        GetItem<Label>("Root/Button/Label").Key = gifts.Count > 0 ? "UI_button_collect" : "UI_button_continue";
        // Sibling places count from 0: at level 3 the stars at 0, 1 and 2 are shown, and the last
        // of these is the new one.
        foreach (var star in stars)
            star.Active = star.SiblingIndex < row.Level;
        AudioManager.Instance.PlaySound("sfx_ui_prestige_getstar");
        // At level 0 no star is active, and nothing is animated.
        if (stars.LastOrDefault(static star => star.Active) is { } newest)
            LightUp(newest);
    }

    private void LightUp(GameObject newest)
    {
        // Scaled to nothing at once, so the new star is unseen during the delay of 0.4 seconds; it
        // then grows for as long and stays larger than its neighbours.
        newest.Scale = Vector2.Zero;
        newest
            .ScaleTo(NewestScale, StarSeconds)
            .SetEase(Ease.OutBack)
            .SetDelay(StarSeconds)
            .OnStart(() =>
            {
                // Shine and effect wait for the tween's start, so that they appear with the star.
                var shine = GetItem("Root/TopGroup/VIPGroup/Shine");
                shine.Active = true;
                shine.Position = newest.Position;
                EffectManager.PlayEffect("vfx_Feedback_001", newest.CanvasPosition);
            });
    }
}

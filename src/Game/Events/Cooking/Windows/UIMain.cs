using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Race;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using static Game.Events.Cooking.CookingLook;

namespace Game.Events.Cooking;

/// <summary>The kitchen: the cook book on the left, the stove in the middle, fridge and standings on the right.</summary>
[WindowPath(Path)]
public sealed partial class UIMain : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UIMain";

    private const string Left = "Root/LeftGroup/Content/";
    private const string Middle = "Root/MiddleGroup/";
    private const float BarSeconds = 0.3f;

    private Slider levelProgress = null!;
    private Slider totalProgress = null!;
    private UIFridgeEntrance fridgeButton = null!;
    private UIRankEntrance rankEntrance = null!;
    private RankReward? boxed;
    private string run = "";
    private bool wasOpen;
    private Button closeBtn = null!;

    // True when the lessons due on opening have started, or none was due.
    private bool haveLessonsBegun;

    // The values on the bar. The model is ahead of them while a dish is on the stove.
    private int shownScore;
    private int shownLevel;

    private static CookingModel Contest => CookingModel.Instance;

    protected internal override bool IsSpent => true;

    public static UIMain? Open() =>
        Get() is { IsClosing: false } window
            ? window
            : (Contest.IsActivityActive() ? UIManager.Instance.OpenWindow<UIMain>(Path, UIWindowType.PopupTip) : null);

    public static UIMain? Get() => UIManager.Instance.GetOpenedWindowByPath<UIMain>(Path);

    /// <summary>Closes the kitchen.</summary>
    public static void Close()
    {
        if (Get() is not { IsClosing: false } window)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        window.Close(null);
    }

    public override bool OnBackKey() => isCooking || base.OnBackKey();

    protected override void PrivateAwake()
    {
        PopsIn = false;
        levelProgress = GetItem<Slider>(Left + "Progress/Slider");
        totalProgress = GetItem<Slider>(Middle + "Progress");
        fridgeButton = GetItem<UIFridgeEntrance>("Root/RightGroup/UIFridgeEntrance");
        rankEntrance = GetItem<UIRankEntrance>("Root/RightGroup/UIRankEntrance");
        cookBtn = BindClick(Middle + "Cook", OnClickCookCall, "");
        BindClick(Left + "Help", static () => UIHelp.Open());
        closeBtn = BindClick("Root/TopGroup/CloseButton", Close, "");
        BindClick(Middle + "Progress/ShowBtn", () =>
        {
            if (!TipPress.HasClosed(totalProgress.Node))
                TipBoxController.ShowTopTip(
                    boxed?.RewardType == Race.Model.ByRank ? "UI_cooking_bar_first" : "UI_cooking_bar",
                    totalProgress.Node,
                    0,
                    -24
                );
        });
        BindClick(Middle + "Progress/RightBox", () => ShowGoods(boxed, GetItem(Middle + "Progress/RightBox")));
    }

    protected override void AddEventListener() => AddEvent<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            // Her first answer to a lesson brings the button back: from there on she may leave between two lessons.
            closeBtn.Node.Active = true;
            if (lesson.guideType == GameGuideTypeEnum.CookingActivityCooking)
                OnClickCookCall();
        });

    protected override void OnOpenWindow(object[] objs)
    {
        if (Contest.CookbookDic.Count == 0)
        {
            CloseWindowWithinUIMgr();
            return;
        }
        Contest.Rank?.StartAI();
        Contest.Rank?.UpdateAI();
        Contest.Enter();
        closeBtn.Node.Active = !Contest.IsFirstDishDue;
        run = Contest.ActivityId;
        wasOpen = Contest.IsActivityOpenedWithRes();
        shownScore = Contest.Kitchen.Score;
        shownLevel = Contest.Kitchen.Level;
        rankEntrance.Init();
        CreateCookbookMenu();
        ShowProgress(0);
        if (!wasOpen)
            ShowEnd();
        var found = Contest.OpenBags();
        if (found.Count > 0)
            UIClaimFoodMaterial
                .Create()
                ?.Open(found, GetItem("Icon", fridgeButton.Node), () => Tweens.Delay(0, FoodMaterialShowCallBack, Node));
        else
            Tweens.Delay(0, FoodMaterialShowCallBack, Node);
    }

    // Whoever closes it, a due prize is paid at home: not at once, because all windows may be closing, and not when the
    // game begins again.
    protected override void OnCloseWindow(bool destroy) =>
        MainThread.Post(static () =>
        {
            if (HomeBar.Instance && SceneFsm.mInstance.ClientInited)
                WorldCheckModel.Instance.RestartCheck();
        });

    // A chest may have been opened in the window above.
    protected override void OnReloadWindow()
    {
        if (!isCooking && Contest.ActivityId == run)
            SetTotalGoalProgress(BarSeconds);
    }

    protected override void Tick(float dt)
    {
        PlaceChef();
        // It also comes back when no lesson has come up: she is never locked in.
        if (haveLessonsBegun && !QZ7GameGuideManager.Instance.IsRunning)
            closeBtn.Node.Active = true;
        if (isCooking)
            return;
        if (Contest.ActivityId != run || !Contest.IsActivityActive())
        {
            if (IsOnTop)
                Close();
        }
        else if (wasOpen != Contest.IsActivityOpenedWithRes())
        {
            wasOpen = !wasOpen;
            ShowEnd();
            ShowStock();
        }
    }

    // The chef gives the kitchen's lessons himself and stands in front of their shade. He is hidden while the lesson's window has
    // a speaker of its own.
    private void PlaceChef()
    {
        var chef = GetItem("Root/RightGroup/Chef");
        var canvas = chef.GetOrAdd<Canvas>();
        chef.Active = GameGuideWindow.I is not { IsSpeaking: true };
        canvas.Enabled = GameGuideWindow.I is { Target: not null } && CookingModel.GetRank() is null;
        if (canvas.Enabled && GameGuideWindow.I?.Node.Get<Canvas>() is { } lesson)
        {
            canvas.Layer = lesson.Layer;
            canvas.Order = lesson.Order + 1;
        }
    }

    // The counts have changed, so the row is laid out anew. The lessons wait for it.
    private void FoodMaterialShowCallBack()
    {
        if (this && !IsClosing && !isCooking)
            SetShowFoodDetail(currentSelectBook!.Id, isForce: true, BeginLessons);
        else
            haveLessonsBegun = true;
    }

    private void BeginLessons()
    {
        haveLessonsBegun = true;
        if (!IsOnTop || isCooking)
            return;
        HotelWorldGuideManager.Instance.CheckContinue();
        if (shownScore == 0 && cookBtn.Interactable)
            CookingModel.TeachCooking();
    }

    private void ShowEnd()
    {
        Contest.Rank?.UpdateAI();
        GetItem(Middle + "Pan/Pot/Steam").Active = wasOpen;
        ShowFlame();
        rankEntrance.ChangeRank();
    }

    private void ShowProgress(float seconds)
    {
        SetLevelProgress(seconds);
        SetTotalGoalProgress(seconds);
    }

    private void SetLevelProgress(float seconds)
    {
        var isTop = shownLevel == Contest.CookbookGroupDic.Count - 1;
        var goal = Contest.Kitchen.GoalOf(shownLevel + 1);
        GetItem<Label>(Left + "Progress/CurrentLevel/Num").Text = $"{shownScore}";
        GetItem<Label>(Left + "Progress/NextLevel/Num").Text = $"{goal}";
        GetItem(Left + "Progress/NextLevel").Active = !isTop;
        GetItem(Left + "Progress/What").Active = !isTop;
        if (!isTop)
            Picture(Node, Left + "Progress/NextLevel/Icon", CookingModel.ConfigBase!.LevelIcon[shownLevel + 1]);
        Fill(levelProgress, isTop ? 1 : (float)shownScore / goal, seconds);
    }

    private void SetTotalGoalProgress(float seconds)
    {
        var isNo1Box = Contest.StagesPaid >= Contest.Stages.Count;
        boxed = isNo1Box ? Contest.Rank?.GetRewardOfRank(1) : Contest.Stages[^1];
        totalProgress.Node.Active = boxed is not null;
        if (boxed is null)
            return;
        var goal = Math.Max(isNo1Box ? Contest.Rank!.ReSortRank()[0].MyScore : CookingModel.GoalOf(boxed), 1);
        GetItem(Middle + "Progress/RightBox/PointBox").Active = !isNo1Box;
        GetItem(Middle + "Progress/RightBox/NO1Box").Active = isNo1Box;
        GetItem<Label>(Middle + "Progress/What").Key = isNo1Box ? "UI_cooking_first_prize" : "UI_cooking_big_chest";
        GetItem<Label>(Middle + "Progress/MaxNum").Text = $"{shownScore}";
        Fill(totalProgress, (float)shownScore / goal, seconds);
    }

    private static void Fill(Slider bar, float share, float seconds)
    {
        bar.Node.KillTweens();
        if (seconds > 0)
            Tweens.Number(bar.Value, Math.Min(share, 1), seconds, value => bar.Value = value, bar.Node);
        else
            bar.Value = Math.Min(share, 1);
    }

    // The new tab loses its lock. The book stays on its page until the player taps a tab.
    private void ShowNextLevel()
    {
        shownLevel++;
        levelProgress.Value = 0;
        SetLevelProgress(BarSeconds);
        menuItems.ForEach(static tab => tab.SetState());
    }
}

using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The parts of the panel of a hotel's timed reward, and its two buttons.</summary>
public abstract class RestaurantTimingRewardGenerator : Component
{
    public Label tmt_ProgressText => Node.Find<Label>("Root/Top/ProgressText")!;

    public Button btn_NotificationButton => Node.Find<Button>("Root/Top/NotificationButton")!;

    public GameObject hlg_RanksContent => Node.Find("Root/Middle/RanksContent")!;

    public Image img_Time => Node.Find<Image>("Root/Bottom/Time")!;

    public Label tmt_TimeText => Node.Find<Label>("Root/Bottom/Time/TimeText")!;

    public Button btn_ConfirmButton => Node.Find<Button>("Root/Bottom/ConfirmButton")!;

    public Image img_Icon_1 => Node.Find<Image>("Root/Bottom/ConfirmButton/GetCoinsButton/Icon")!;

    public Label tmt_AmountText => Node.Find<Label>("Root/Bottom/ConfirmButton/GetCoinsButton/AmountText")!;

    public abstract void NotificationButtonClicked();

    public abstract void ConfirmButtonClicked();

    protected virtual void Initialize() { }

    protected sealed override void Awake()
    {
        btn_NotificationButton.OnClick(NotificationButtonClicked);
        btn_ConfirmButton.OnClick(ConfirmButtonClicked);
        Initialize();
    }
}

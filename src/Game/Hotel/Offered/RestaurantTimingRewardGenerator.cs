/*
 * Finds the parts of the timed reward panel by their paths in the node tree and ties its two
 * buttons to methods that a subclass must supply. Each property searches the tree again when it is
 * read, so a path that no longer matches shows up only when that property is used. Awake binds the
 * clicks and then calls Initialize, where a subclass does its own set-up.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The parts of the panel of a hotel's timed reward, and its two buttons.</summary>
public abstract class RestaurantTimingRewardGenerator : Component
{
    public GameObject hlg_Top => Node.Find("Root/Top")!;

    public Image img_StarIcon => Node.Find<Image>("Root/Top/StarIcon")!;

    /// <summary>
    /// The number in a property's name is not that of its cell: RankCell3, for example, has
    /// img_Hole_2 and img_Star_4. Go by the path when choosing one.
    /// </summary>
    public Image img_Hole => Node.Find<Image>("Root/Middle/RanksContent/RankCell1/Hole")!;

    public Image img_Star => Node.Find<Image>("Root/Middle/RanksContent/RankCell1/Star")!;

    public Image img_Hole_1 => Node.Find<Image>("Root/Middle/RanksContent/RankCell2/Hole")!;

    public Image img_Star_2 => Node.Find<Image>("Root/Middle/RanksContent/RankCell2/Star")!;

    public Image img_Hole_2 => Node.Find<Image>("Root/Middle/RanksContent/RankCell3/Hole")!;

    public Image img_Star_4 => Node.Find<Image>("Root/Middle/RanksContent/RankCell3/Star")!;

    public Image img_Hole_3 => Node.Find<Image>("Root/Middle/RanksContent/RankCell4/Hole")!;

    public Image img_Star_6 => Node.Find<Image>("Root/Middle/RanksContent/RankCell4/Star")!;

    public Image img_Hole_4 => Node.Find<Image>("Root/Middle/RanksContent/RankCell5/Hole")!;

    public Image img_Star_8 => Node.Find<Image>("Root/Middle/RanksContent/RankCell5/Star")!;

    public Image img_Hole_5 => Node.Find<Image>("Root/Middle/RanksContent/RankCell6/Hole")!;

    public Image img_Star_10 => Node.Find<Image>("Root/Middle/RanksContent/RankCell6/Star")!;

    public Image img_Icon => Node.Find<Image>("Root/Bottom/Time/Icon")!;

    public Image img_BtnImage => Node.Find<Image>("Root/Bottom/ConfirmButton/BtnImage")!;

    public GameObject hlg_GetCoinsButton => Node.Find("Root/Bottom/ConfirmButton/GetCoinsButton")!;

    public Label tmt_Text => Node.Find<Label>("Root/Bottom/ConfirmButton/GetCoinsButton/Text")!;

    public Label tmt_ProgressText => Node.Find<Label>("Root/Top/ProgressText")!;

    public Button btn_NotificationButton => Node.Find<Button>("Root/Top/NotificationButton")!;

    public GameObject hlg_RanksContent => Node.Find("Root/Middle/RanksContent")!;

    /// <summary>
    /// This node is the parent of the clock's icon and text, so switching it off takes both off the
    /// screen.
    /// </summary>
    public Image img_Time => Node.Find<Image>("Root/Bottom/Time")!;

    public Label tmt_TimeText => Node.Find<Label>("Root/Bottom/Time/TimeText")!;

    public Button btn_ConfirmButton => Node.Find<Button>("Root/Bottom/ConfirmButton")!;

    public Image img_Icon_1 => Node.Find<Image>("Root/Bottom/ConfirmButton/GetCoinsButton/Icon")!;

    public Label tmt_AmountText => Node.Find<Label>("Root/Bottom/ConfirmButton/GetCoinsButton/AmountText")!;

    public abstract void NotificationButtonClicked();

    public abstract void ConfirmButtonClicked();

    protected virtual void Initialize() { }

    /// <summary>
    /// Sealed so that a subclass cannot leave out the binding; by the time Initialize runs, both
    /// buttons are bound.
    /// </summary>
    protected sealed override void Awake()
    {
        btn_NotificationButton.OnClick(NotificationButtonClicked);
        btn_ConfirmButton.OnClick(ConfirmButtonClicked);
        Initialize();
    }
}

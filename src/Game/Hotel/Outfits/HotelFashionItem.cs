/*
 * Draws one outfit and passes its buttons on to HotelFashionModel. Init stores the row, connects
 * the buttons and listens for TakeOn; it has to run before the first Update, which already reads
 * the row. The buttons for putting on and taking off do not redraw the cell themselves: the model
 * dispatches TakeOn, and that leads to UpdateState. The remaining time is checked separately in
 * each Update.
 */
using Engine;
using Engine.UI;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>One outfit in the wardrobe.</summary>
public sealed class HotelFashionItem : Component
{
    private HotelFashionConfig cfg = null!;
    /// <summary>
    /// Starts at -1, which SecondsLeft never returns, so the first ShowTime always draws.
    /// </summary>
    private long shownSeconds = -1;

    private static HotelFashionModel Model => HotelFashionModel.Instance;

    public void Init(HotelFashionConfig outfit)
    {
        cfg = outfit;
        Node.Name = $"Outfit{outfit.Id}";
        Node.Find<Label>("Root/Name")!.Key = outfit.Name;
        ButtonAt("Root").OnClick(OnClickBG);
        ButtonAt("Root/BtTakeOn").OnClick(OnClickTakeOn);
        ButtonAt("Root/BtTakeOff").OnClick(OnClickTakeOff);
        ButtonAt("Root/BtBuy").OnClick(OnClickBuy);
        GameEventDispatcher.Instance.AddListener<EmployeeType, int>(FashionEventConst.TakeOn, OnTakeOn);
        UpdateState();
    }

    /// <summary>
    /// Both arguments are ignored, because the event names only the outfit put on, and the cell of
    /// the one it replaces must change too.
    /// </summary>
    public void OnTakeOn(EmployeeType type, int id) => UpdateState();

    public void UpdateState()
    {
        var isOwned = Model.Owns(cfg.Id);
        var isOn = Model.IsOn(cfg.Id);
        var isSold = Model.IsOriginAvaiable(cfg.Origin);
        var icon = Node.Find<Image>("Root/Icon")!;
        icon.Sprite = HotelUtils.GetCommonSprite(cfg.Icon + (isOwned ? "_have" : "_noHave"));
        icon.Grey = !isOwned;
        // Of the two buttons for wearing and the two nodes for an outfit not owned, exactly one is
        // active. An outfit that is owned and worn, for example, shows Select and BtTakeOff.
        Node.Find("Root/Select")!.Active = isOn;
        Node.Find("Root/BtTakeOn")!.Active = isOwned && !isOn;
        Node.Find("Root/BtTakeOff")!.Active = isOwned && isOn;
        Node.Find("Root/BtBuy")!.Active = !isOwned && isSold;
        Node.Find("Root/Expire")!.Active = !isOwned && !isSold;
        ShowTime();
    }

    public void OnClickBG() => TipBoxController.ShowTip(Label.Translate(cfg.Hint), Node);

    public void OnClickTakeOn()
    {
        // Its time may have run out since the cell was drawn.
        if (Model.Owns(cfg.Id))
            Model.TakeOn((EmployeeType)cfg.CanEquip, cfg.Id);
        else
            UpdateState();
    }

    /// <summary>
    /// Taking off is putting on NoOutfit, which brings back the employee's own look.
    /// </summary>
    public void OnClickTakeOff() => Model.TakeOn((EmployeeType)cfg.CanEquip, HotelFashionModel.NoOutfit);

    /// <summary>Of a button that never shows, because no event sells outfits.</summary>
    public void OnClickBuy()
    {
        if (!Model.Owns(cfg.Id) && !Model.IsOriginAvaiable(cfg.Origin))
            TipBoxController.ShowTip(Label.Translate(cfg.Hint), Node);
    }

    protected override void Update(float dt) => ShowTime();

    protected override void OnDestroy() =>
        GameEventDispatcher.Instance.RemoveListener<EmployeeType, int>(FashionEventConst.TakeOn, OnTakeOn);

    private void ShowTime()
    {
        var seconds = Model.SecondsLeft(cfg.Id);
        // Runs in every frame, but the text is built only when the whole second has changed.
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        // Hidden at 0, which stands for an outfit owned for good as well as for one not owned.
        Node.Find("Root/TimeBG")!.Active = seconds > 0;
        // The formatter gets milliseconds: 90 seconds are passed as 90000.
        Node.Find<Label>("Root/TimeBG/TimeLeft")!.Text = CommonUtils.FormatLongToTimeStr(seconds * 1000);
    }

    private Button ButtonAt(string path) => Node.Find<Button>(path)!;
}

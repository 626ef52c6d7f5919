using Engine;
using Engine.UI;
using Game.Config.Hotel;
using Game.UI;

namespace Game.Hotel;

/// <summary>One outfit in the wardrobe.</summary>
public sealed class HotelFashionItem : Component
{
    private HotelFashionConfig cfg = null!;
    private (bool IsOwned, bool IsOn, long SecondsLeft) shown;

    private static HotelFashionModel Model => HotelFashionModel.Instance;

    private (bool IsOwned, bool IsOn, long SecondsLeft) State =>
        (Model.Owns(cfg.Id), Model.IsOn(cfg.Id), Model.SecondsLeft(cfg.Id));

    public void Init(HotelFashionConfig outfit)
    {
        cfg = outfit;
        Node.Name = $"Outfit{outfit.Id}";
        Node.Find<Label>("Root/Name")!.Key = outfit.Name;
        ButtonAt("Root").OnClick(OnClickBG);
        ButtonAt("Root/BtTakeOn").OnClick(OnClickTakeOn);
        ButtonAt("Root/BtTakeOff").OnClick(OnClickTakeOff);
        ButtonAt("Root/BtBuy").OnClick(OnClickBuy);
        UpdateState();
    }

    public void UpdateState()
    {
        shown = State;
        var (isOwned, isOn, secondsLeft) = shown;
        var isSold = Model.IsOriginAvaiable(cfg.Origin);
        var icon = Node.Find<Image>("Root/Icon")!;
        icon.Sprite = HotelUtils.GetCommonSprite(cfg.Icon + (isOwned ? "_have" : "_noHave"));
        icon.Grey = !isOwned;
        Node.Find("Root/Select")!.Active = isOn;
        Node.Find("Root/BtTakeOn")!.Active = isOwned && !isOn;
        Node.Find("Root/BtTakeOff")!.Active = isOwned && isOn;
        Node.Find("Root/BtBuy")!.Active = !isOwned && isSold;
        Node.Find("Root/Expire")!.Active = !isOwned && !isSold;
        Node.Find("Root/TimeBG")!.Active = secondsLeft > 0;
        Node.Find<Label>("Root/TimeBG/TimeLeft")!.Text = CommonUtils.FormatLongToTimeStr(secondsLeft * 1000);
    }

    public void OnClickBG() => TipBoxController.ShowTip(Label.Translate(cfg.Hint), Node);

    public void OnClickTakeOn() => Wear(cfg.Id);

    public void OnClickTakeOff() => Wear(HotelFashionModel.NoOutfit);

    /// <summary>Of a button that never shows, because no event sells outfits.</summary>
    public void OnClickBuy() => OnClickBG();

    protected override void Update(float dt)
    {
        if (shown != State)
            UpdateState();
    }

    private void Wear(int id)
    {
        Model.TakeOn((EmployeeType)cfg.CanEquip, id);
        UpdateState();
    }

    private Button ButtonAt(string path) => Node.Find<Button>(path)!;
}

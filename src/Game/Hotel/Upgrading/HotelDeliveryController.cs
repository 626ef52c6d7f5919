using Engine;
using Engine.UI;
using Game.Common;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

/// <summary>Shows which upgrades have arrived. They work already; the map shows them before the next level.</summary>
[WindowPath(UINameConst.DeliveryUI)]
public sealed class HotelDeliveryController : BetweenLevelsWindow
{
    public const string Trail = "vfx_FlyTrail_Light";

    private const string Cells = "Root/MainUI/RightGroup/ScrollView/Viewport/Content";
    private const int Columns = 4;
    private const float FlySeconds = 0.6f;

    private HotelUpgradeModel? model;
    private List<int> shown = [];

    public Button BtnContinue { get; private set; } = null!;

    protected override bool HidesHome => false;

    public void OnClickContinue()
    {
        // Only now: what the player has not confirmed is shown again. So is a facility that was delivered twice meanwhile.
        shown.ForEach(id => model?.LstUpgradeOK.Remove(id));
        shown = [];
        Close();
    }

    /// <summary>The back key works like OK.</summary>
    public override bool OnBackKey()
    {
        if (!IsClosing)
            BtnContinue.Tap();
        return true;
    }

    /// <summary>A light flies to the button of the next level, behind which the upgrade will be seen.</summary>
    [ClipCall]
    public void OnShowFlyObj()
    {
        if (HomeBar.Instance is not { } home)
            return;
        EffectManager.Instance.Fly(
            new Flight("effects/sparkle", GetItem("Root/MainUI").CanvasPosition, home.GoTinyGame.CanvasPosition)
            {
                Tree = Trail,
                Seconds = FlySeconds,
                StartSound = "sfx_ui_Upgrade_Deliveryfly",
            }
        );
    }

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BtnContinue = BindClick("Root/OKButton", OnClickContinue);
    }

    protected override void Fill(object[] objs)
    {
        model = ClientMgr.Instance.UpgradeModel;
        shown = [.. model?.LstUpgradeOK.Distinct() ?? []];
        if (shown.Count == 0)
        {
            CloseAfterThisFrame();
            return;
        }
        GetItem<GridLayout>(Cells).Columns = Math.Min(shown.Count, Columns);
        CommonUtils.FillList(GetItem(Cells), shown.Count, (index, cell) =>
        {
            var row = model!.GetConfigByID(shown[index])!;
            var item = model.GetUpgradeItemByID(shown[index])!;
            // The next upgrade may be running already, and must still be shown when it is finished.
            item.PlaydAnim = item.Lasttime == 0;
            GetItem<Image>("IconImage", cell).Sprite = HotelUtils.GetMapSprite(row.Demonstration);
            GetItem<Label>("TitleText", cell).Key = row.Name;
        });
        AudioManager.Instance.PlaySound("sfx_ui_Upgrade_Delivery");
    }
}

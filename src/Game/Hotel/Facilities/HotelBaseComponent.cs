using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>
/// The common part of all facilities: their rows, their level, and the values for their views. The work is in the other file.
/// </summary>
public abstract partial class HotelBaseComponent : BaseComponent
{
    protected HotelBaseComponent(HotelFloor floor, HotelComponentData data)
    {
        Floor = floor;
        Data = data;
        BaseAreaId = data.areaCfg.Id;
        CType = (eHotelComponentType)Tool.Type;
    }

    public HotelFloor Floor { get; }

    public HotelComponentData Data { get; }

    public eHotelComponentType CType { get; set; }

    /// <summary>The id of its tool, under both names; rooms of one type share it.</summary>
    public int ID => Tool.Id;

    public int ToolId => ID;

    /// <summary>Its name in the map's layout.</summary>
    public string HungNode => Data.areaCfg.HungNode;

    public int PointNodeID => Data.areaCfg.PathNode;

    /// <summary>The waypoint of its bather or its musician; staff stay on <see cref="PointNodeID"/>.</summary>
    public int UserPoint => Floor.Layout.Facility(HungNode) is { GuestWaypoint: > 0 } drawn ? drawn.GuestWaypoint : PointNodeID;

    /// <summary>The place to which people turn.</summary>
    public Vector2 Middle => Floor.Layout.Facility(HungNode)?.Place ?? Floor.Layout.GetPointPosById(PointNodeID);

    public int ToolSource => Data.areaCfg.ToolSource;

    public int DependOnArea => Data.areaCfg.DependOnArea;

    public bool IsUnlock => Data.isUnlock;

    public int Level => Data.upgradeCfg.Level;

    /// <summary>The level of its picture, which may follow another facility.</summary>
    public int ArtLevel => Image == ID ? Level : Floor.Host.LevelOf(Image) ?? Level;

    public int Slots => Data.upgradeCfg.Slots;

    public int Patience => Data.upgradeCfg.Patience;

    public float TimeLast => Data.upgradeCfg.TimeLast;

    public bool IsAutoWork => Tool.AutoWork;

    public bool ShowOutput => Tool.ShowOutput;

    public int Image => Tool.Image;

    public IReadOnlyList<int> VendingGoods => Tool.VendingGoods;

    public ServiceTriggerType VendingTriggerType => Defined<ServiceTriggerType>(Tool.VendingTriggerType);

    public IReadOnlyList<HotelItemData> Output => Data.output;

    public IReadOnlyList<HotelItemData> ItemNeed => Data.itemNeed;

    public bool IsNeedMaterial => ItemNeed.Count > 0;

    public virtual EmployeeType WorkerType =>
        Tool.Worker == (int)EmployeeType.WAITER ? EmployeeType.WAITER : EmployeeType.RECEPTIONIST;

    /// <summary>True where a guest stands or sits on the waypoint, so that staff must stop before it.</summary>
    public virtual bool IsServedFromAside => false;

    /// <summary>True while a guest here asks for goods that have run out.</summary>
    public virtual bool IsNoGuestNeedItemNow => false;

    /// <summary>Its places among the errands, such as "1+3"; empty for none.</summary>
    public string StepText { get; private set; } = "";

    /// <summary>The employee who has those errands.</summary>
    public EmployeeType StepOwner { get; private set; }

    /// <summary>For a room: its guest has no order and sleeps.</summary>
    public bool IsResting { get; protected set; }

    /// <summary>Also true while the level is paused.</summary>
    public override bool IsPause => base.IsPause || Floor.IsPause;

    protected HotelLevelCollection LevelCollection => Floor.LevelCollection;

    private ToolsAreaConfig Tool => Data.toolCfg;

    /// <summary>The enum's value with this number, or its first.</summary>
    public static T Defined<T>(int number)
        where T : struct, Enum => Enum.IsDefined(typeof(T), number) ? (T)(object)number : default;

    public bool Makes(int itemId) => Data.output.Exists(item => item.Id == itemId);

    /// <summary>Called once, when all facilities exist.</summary>
    public virtual void OnMapComponentsInited() { }

    /// <summary>Resets it for a new level: idle, empty, and at the level that the player owns by now.</summary>
    public override void Reset()
    {
        IsWorking = false;
        HasWorkedTime = 0;
        IsResting = false;
        ChangeWorkTimer(isHighClass: false);
        HideStep();
        CatchUp();
    }

    /// <summary>Takes the level that the player owns by now. A facility that she does not own stays as it is.</summary>
    public void CatchUp()
    {
        var owned = Floor.Host.LevelOf(ID);
        var row = Floor.Goods.Row(ID, owned ?? 0) ?? Data.upgradeCfg;
        SetUp(row, opens: owned is not null);
    }

    /// <summary>The player has come far enough for it. Its goods and its picture follow before the next level.</summary>
    public void Unlock() => Data.isUnlock |= IsOpenAt(Data.upgradeCfg);

    public override bool OnBtnClick(bool doScale = true)
    {
        if (!IsUnlock)
            return false;
        base.OnBtnClick();
        Floor.Raise(EventEnum.CLICK_HOTEL_COMPONENT, this);
        foreach (var employee in Floor.Staff)
            employee.WorkContainer?.OnClick(this);
        return true;
    }

    public void ShowStep(string text, EmployeeType owner)
    {
        StepText = text;
        StepOwner = owner;
    }

    public void HideStep() => StepText = "";

    public void ShowRest() => IsResting = true;

    /// <summary>Whether its timer looks boosted.</summary>
    public void ChangeWorkTimer(bool isHighClass) => IsTimerBoosted = isHighClass;

    public void PlayHint() => Floor.Tell(new(HappeningKind.Hint, Where: this));

    public virtual bool IsNeedSupply() => false;

    public virtual void ReceivedSupply() { }

    public override string ToString() => HungNode;

    protected virtual bool IsOpenAt(HotelUpgradeConfig row) => true;

    protected virtual void OnUpgrade() { }

    protected override void ShowTap() => Floor.Tell(new(HappeningKind.Tapped, Where: this));

    private void SetUp(HotelUpgradeConfig row, bool opens)
    {
        // Set first, because a locked facility has no goods.
        Data.isUnlock |= opens && IsOpenAt(row);
        Data.Upgrade(row);
        Data.UpdateItemNeed();
        count = 0;
        TimeCost = row.TimeCost;
    }
}

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public abstract partial class HotelBaseComponent
{
    public int AreaId => BaseAreaId;

    public IReadOnlyList<int> RelateID => Tool.RelateID;

    /// <summary>
    /// <see cref="WorkFor"/>, but a room that is free or in use says OK; so does one whose guest calls, when nobody is to come.
    /// </summary>
    public eCanWorkReason CanWork(Employee? worker) =>
        this switch
        {
            RoomComponent { Status: eRoomStatus.Free or eRoomStatus.Used } => eCanWorkReason.OK,
            RoomComponent { Status: eRoomStatus.Help } when worker is null => eCanWorkReason.OK,
            _ => WorkFor(worker),
        };

    /// <summary>For when another facility was upgraded whose level its goods follow.</summary>
    public void UpgradeOutput() => Data.UpdateOutput();

    /// <summary>For when a facility was upgraded that makes its material.</summary>
    public void UpdateItemNeed() => Data.UpdateItemNeed();

    public bool DoWork(Employee? worker)
    {
        if (CanWork(worker) != eCanWorkReason.OK)
            return false;
        BeginWork(worker);
        return true;
    }

    /// <summary>Shows its picture at the level that it has by now, if it stands on the screen.</summary>
    public virtual void ShowUpgradeAnim() => ClientMgr.Instance.MapBaseController?.View.ViewOf(this)?.ShowUpgradeAnim();

    /// <summary>For the employee who serves it. The badge looks the same with and without <paramref name="showAnim"/>.</summary>
    public void ShowStep(string text, bool showAnim) => ShowStep(text, WorkerType);

    public virtual void ShowUnlockAnim() => ShowUpgradeAnim();

    /// <summary>Kept for callers: it holds nothing that must be let go.</summary>
    public virtual void Dispose() { }
}

using Engine;
using Engine.Drawing;

namespace Game.Hotel;

public abstract partial class HotelBaseComponent
{
    public int AreaId => BaseAreaId;

    public IReadOnlyList<int> RelateID => Tool.RelateID;

    private FacilityView? View => ClientMgr.Instance.MapBaseController?.View.ViewOf(this);

    /// <summary>
    /// <see cref="WorkFor"/>, but a room that is free or in use says OK; so does one whose guest calls, when nobody is to come. The
    /// lovers' table takes anybody.
    /// </summary>
    public eCanWorkReason CanWork(Employee? worker) =>
        this switch
        {
            RoomComponent { Status: eRoomStatus.Free or eRoomStatus.Used } => eCanWorkReason.OK,
            RoomComponent { Status: eRoomStatus.Help } when worker is null => eCanWorkReason.OK,
            LoverComponent table => table.WorkForAnyone(worker),
            _ => WorkFor(worker),
        };

    /// <summary>Opens it, also when the player does not own it yet, at the level that she owns. Its picture follows at once.</summary>
    public void Upgrade()
    {
        if (TakeUpgrade())
            View?.Dress();
    }

    public virtual void change() => Upgrade();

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

    /// <summary>Upgrades it and shows so, if it stands on the screen.</summary>
    public virtual void ShowUpgradeAnim()
    {
        if (View is not { } view)
            return;
        TakeUpgrade();
        view.ShowUpgradeAnim();
    }

    /// <summary>For the employee who serves it. The badge looks the same with and without <paramref name="showAnim"/>.</summary>
    public void ShowStep(string text, bool showAnim) => ShowStep(text, WorkerType);

    public void SetStepImage(Sprite? sprite) => View?.SetStepImage(sprite);

    /// <summary>A node of its picture, or of its marks; null when it has none at this path.</summary>
    public GameObject? FindObject(string gName)
    {
        var found = View?.Find(gName);
        if (found is null)
            Log.Error($"{HungNode} has no {gName}.");
        return found;
    }

    public void HideRest() => IsResting = false;

    /// <summary>Does nothing: the goods on the screen always follow their count.</summary>
    public void RefreshOutput() { }

    /// <summary>Does nothing: most facilities show by themselves whether they are at work.</summary>
    public virtual void ShowWorkAnim() { }

    public virtual void ShowFinishAnim() { }

    public virtual void ShowUnlockAnim() => ShowUpgradeAnim();

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public virtual void Dispose() { }

    private bool TakeUpgrade()
    {
        if (Floor.Goods.Row(ID, Floor.Host.LevelOf(ID) ?? 0) is not { } row)
        {
            Log.Error($"{HungNode} has no row for its upgrade.");
            return false;
        }
        SetUp(row, opens: true);
        OnUpgrade();
        if (this is LoverComponent)
            ClientMgr.Instance.HotelGameUIController?.ShowLoveProgressbar();
        return true;
    }
}

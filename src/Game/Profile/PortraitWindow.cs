using Engine;
using Engine.UI;
using Game.Config.General;
using Game.Frame;
using Game.UI;

namespace Game.Profile;

/// <summary>A window with portraits to pick from. The pick counts only when it is confirmed.</summary>
public abstract class PortraitWindow : UIWindow
{
    protected static UserProfileModel Model => UserProfileModel.Instance;

    protected int CurChooseId { get; private set; }

    protected override void AddEventListener() => AddEvent<UserPortraitItem>(EventEnum.ClickOnHeadItem, cell =>
        {
            if (cell.GetCurConfig() is not { } row || row.Id == CurChooseId)
                return;
            if (Model.IsPortraitUnlocked(row.Id))
                Pick(row.Id);
            else
                OnLocked(cell, row);
        });

    /// <summary>A tap on a portrait that she does not have.</summary>
    protected virtual void OnLocked(UserPortraitItem cell, UserPortrait row) { }

    protected void ShowPortraits(GameObject list, IEnumerable<UserPortrait> table)
    {
        var rows = Model.InOrder(table);
        Pick(Model.GetCurPortraitId());
        CommonUtils.FillList(list, rows.Count, (i, cell) =>
            cell.GetOrAdd<UserPortraitItem>().UpdateDisplay(rows[i], CurChooseId)
        );
    }

    /// <summary>Saves the picked portrait; false when the player has it already.</summary>
    protected bool SavePick()
    {
        if (CurChooseId == Model.GetCurPortraitId())
            return false;
        Model.SetCurPortrait(CurChooseId);
        return true;
    }

    private void Pick(int portraitId)
    {
        CurChooseId = portraitId;
        GetItem<Image>("Root/Preview").Sprite = Model.GetPortraitSprite(portraitId);
        EventDispatcher.Queue(EventEnum.ChoosePortrait, portraitId);
    }
}

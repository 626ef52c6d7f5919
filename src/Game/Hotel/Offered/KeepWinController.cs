/*
 * Shows the key levels of a run of wins as a row of cells and counts down its time. Opening stores
 * the optional arguments and builds the row once; after that Tick only rewrites the time. Both
 * buttons merely close the window, each with its own sound.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config.Hotel;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>
/// The key levels of a run of wins, and its time. Without arguments (a record and its rows) that is the current run.
/// </summary>
public sealed class KeepWinController : UIWindow
{
    public const string Path = "HotelUI/KeepWin";

    private StorageKeepWin? given;
    /// <summary>
    /// Null means that the rows are looked up by the run's group.
    /// </summary>
    private List<KeepWinConfig>? rows;
    private float delayTime;

    /// <summary>
    /// Read anew at each use, so without a given record the window follows the current run, which
    /// may be null.
    /// </summary>
    private StorageKeepWin? Run => given ?? ClientMgr.Instance.CurKeepWinStorage;

    /// <summary>
    /// Stops at zero, so a run that is over never shows a negative time.
    /// </summary>
    internal static string TimeLeft(StorageKeepWin run) =>
        HotelUtils.GetFormatTimeString(Math.Max(0, run.EndTime - Utils.GetTimeStampSeconds()));

    protected override void PrivateAwake()
    {
        BindClick("KeepWin/CloseButton", OnCloseClick, "");
        BindClick("KeepWin/ConfirmButton", OnOkClick, "");
    }

    public void OnCloseClick() => Leave("sfx_ui_Common_Cancel");

    public void OnOkClick() => Leave("sfx_ui_Common_ClickButton");

    protected override void OnOpenWindow(object[] objs)
    {
        given = Optional<StorageKeepWin>(objs, 0);
        rows = Optional<List<KeepWinConfig>>(objs, 1);
        CreateLevelProgress();
    }

    protected override void Tick(float dt)
    {
        delayTime -= dt;
        if (delayTime > 0 || Run is not { } run)
            return;
        // Set only once a run is found; without one, Tick looks again each frame.
        delayTime = 1;
        GetItem<Label>("KeepWin/TimeLeft").Text = TimeLeft(run);
    }

    /// <summary>Lists the key levels of the run.</summary>
    public void CreateLevelProgress()
    {
        var list = GetItem("KeepWin/ProgressGroup/Viewport/Content");
        // Only the models of the cells are hidden.
        list.Children.Where(static cell => cell.Active).ToList().ForEach(static old => old.Destroy());
        // The old cells are gone by now, so without a run the list stays empty.
        if (Run is not { } run)
            return;
        var levels = rows ?? HotelKeepWinModel.Instance.GetKeepWinConfigListByGroup(run.GroupId);
        foreach (var (index, row) in levels.Index().Where(static each => each.Item.KeyLevel))
        {
            // The index counts all rows of the group, not just the key levels. With key levels at
            // 2 and 5 both get a dash before them; only a key level at 0 goes without.
            if (index > 0)
                Copy("DashImage");
            var level = Copy("Level");
            GetItem<Image>("BackImage", level).Sprite = HotelUtils.GetCommonSprite(row.LevelImage);
            GetItem<Label>("Text", level).Text = $"Lv {HotelUtils.GetLevelCntByLevelId(row.LevelId)}";
            // Ticks the levels whose id lies below the player's current one.
            GetItem("Check", level).Active = row.LevelId < ClientMgr.Instance.CurLevelId;
        }

        GameObject Copy(string model)
        {
            // The model is inactive, and its copy must be switched on. That also marks the copy
            // for removal at the next listing.
            var copy = GameObjectFactory.Clone(GetItem(model, list), list)!;
            copy.Active = true;
            return copy;
        }
    }

    private void Leave(string sound)
    {
        AudioManager.Instance.PlaySound(sound);
        Close();
    }
}

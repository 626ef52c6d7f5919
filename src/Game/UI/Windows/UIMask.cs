using Engine;

namespace Game.UI;

/// <summary>Blocks all touches while any caller asks for it.</summary>
[WindowPath("HotelUI/UIMask")]
public sealed class UIMask : UIWindow
{
    private const string Path = "HotelUI/UIMask";
    private int count;

    /// <summary>Each call with true needs one with false.</summary>
    public static void Enable(bool enable)
    {
        var mask = UIManager.Instance.GetOpenedWindowByPath<UIMask>(Path);
        if (enable)
        {
            mask ??= UIManager.Instance.OpenWindow<UIMask>(UIWindowType.PopupTip);
            mask?.count += 1;
        }
        else if (mask is null)
        {
            Log.Warning("UIMask count < 0:-1");
        }
        else
        {
            mask.count--;
            if (mask.count <= 0)
                UIManager.Instance.CloseWindow(Path);
        }
    }

    public override bool OnBackKey() => true;

    // A sweep over all windows may only have hidden it.
    protected override void OnOpenWindow(object[] objs) => count = 0;

    // Nobody sees it, so nobody may hear it.
    protected override void PrivateAwake() => isPlayDefaultOpenAudio = false;
}

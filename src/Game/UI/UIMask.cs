using Engine;

namespace Game.UI;

/// <summary>Keeps the player from touching anything while somebody asks for it.</summary>
[WindowPath("HotelUI/UIMask")]
public sealed class UIMask : UIWindow
{
    private const string Path = "HotelUI/UIMask";
    private static int count;

    /// <summary>Each true needs its false.</summary>
    public static void Enable(bool enable)
    {
        count += enable ? 1 : -1;
        if (count < 0)
        {
            Log.Warning($"UIMask count < 0:{count}");
            count = 0;
        }
        if (enable && count == 1) UIManager.Instance.OpenWindow(Path);
        else if (!enable && count == 0) UIManager.Instance.CloseWindow(Path);
    }

    public override bool OnBackKey() => true;

    protected override void PrivateAwake() => isPlayDefaultOpenAudio = false;
}

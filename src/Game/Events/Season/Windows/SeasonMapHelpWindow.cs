/*
 * Counts the time since it was opened and ignores taps on the cover until a second has passed. The
 * back key does not wait.
 */
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Events.Season;

/// <summary>The rules in three pictures. After a second, a tap anywhere closes it.</summary>
[WindowPath("SeasonMap*/SeasonMapHelpPanel")]
public sealed class SeasonMapHelpWindow : UIWindow
{
    private const float ReadSeconds = 1;

    private float age;

    public override bool OnBackKey()
    {
        Leave();
        return true;
    }

    protected override void PrivateAwake()
    {
        GetItem<Label>("Root/Title").Key = SeasonLook.Of(Node).NameKey;
        // Has no sound of its own, so a tap that comes too early stays silent; Leave plays the
        // sound.
        BindCover("Cover", OnCloseBtn, "");
    }

    protected override void OnOpenWindow(object[] objs) => age = 0;

    protected override void Tick(float dt) => age += dt;

    private void OnCloseBtn()
    {
        if (age >= ReadSeconds)
            Leave();
    }

    private void Leave()
    {
        // Further taps during the closing would repeat the sound.
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }
}

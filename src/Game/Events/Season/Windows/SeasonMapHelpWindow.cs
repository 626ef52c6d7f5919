using Engine.UI;
using Game.UI;

namespace Game.Events.Season;

/// <summary>The rules in three pictures. After a moment, a tap anywhere closes it.</summary>
[WindowPath("SeasonMap*/SeasonMapHelpPanel")]
public sealed class SeasonMapHelpWindow : UIWindow
{
    private const float ReadSeconds = 1;

    private float age;

    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        GetItem<Label>("Root/Title").Key = SeasonLook.Of(Node).NameKey;
        BindClick("Root/Frame/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick(
            "Cover",
            () =>
            {
                if (age >= ReadSeconds)
                    Close();
            },
            "sfx_ui_Common_Cancel"
        );
    }

    protected override void OnOpenWindow(object[] objs) => age = 0;

    protected override void Tick(float dt) => age += dt;
}

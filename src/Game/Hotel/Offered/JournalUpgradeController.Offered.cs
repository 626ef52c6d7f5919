using System.Collections;
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class JournalUpgradeController
{
    private const float CountsASecond = 30;

    /// <summary>For clips, as the next: the window does all by itself.</summary>
    [ClipCall]
    public void AppearAnimaEnd() { }

    public void OnStarAppear(GameObject star) { }

    public static IEnumerator DoNumberJump(Label text, int from, int to, float time, string prefix)
    {
        yield return Wait.Seconds(0.5f);
        var count = Math.Max(1, (int)(time * CountsASecond));
        for (var i = 0; i <= count; i++)
        {
            text.Text = $"{prefix}{from + ((long)to - from) * i / count}";
            AudioManager.Instance.PlaySound("sfx_ui_prestige_getstar_count");
            yield return Wait.Seconds(time / count);
        }
    }
}

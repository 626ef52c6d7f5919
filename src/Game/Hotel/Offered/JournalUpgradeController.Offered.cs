using System.Collections;
using Engine;
using Engine.UI;
using Game.Common;

namespace Game.Hotel;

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
        var count = (int)(time * CountsASecond);
        for (var i = 0; i <= count; i++)
        {
            // Too short a time has only the last number.
            var number = i == count ? to : ((long)from * (count - i) + (long)to * i) / count;
            text.Text = $"{prefix}{number}";
            AudioManager.Instance.PlaySound("sfx_ui_prestige_getstar_count");
            yield return Wait.Seconds(time / Math.Max(count, 1));
        }
    }
}

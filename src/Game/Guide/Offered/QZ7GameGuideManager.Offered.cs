using Engine;
using Game.Frame;

namespace Game.Guide;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class QZ7GameGuideManager
{
    /// <summary>Only sends the message, under the lesson's id, that it is due.</summary>
    public void DoGuide2(QZ7GameGuideType guide, Action? callback)
    {
        if (GetGuideConfig(guide) is not { } row)
            Log.Warning($"There is no lesson {guide}");
        else
            GloabelMessageManager.SendMsg(
                this,
                row.Id,
                new QZ7GameGuideEvent(row.Id, QZ7GuideProcessState.Notdo, callback) { configData = row }
            );
    }
}

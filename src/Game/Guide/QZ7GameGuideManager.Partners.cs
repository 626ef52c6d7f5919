using Engine;
using Game.Config.General;
using Game.Frame;

namespace Game.Guide;

// For partners, who hear of a lesson by its number. The game itself listens to GameGuideTypeEvent.
public sealed partial class QZ7GameGuideManager : IMsgSender
{
    /// <summary>The last message that the game has sent to partners; any other is a partner's own.</summary>
    internal object? ToldPartners { get; private set; }

    /// <summary>Only sends the message, under the lesson's id, that it is due.</summary>
    public void DoGuide2(QZ7GameGuideType guide, Action? callback)
    {
        if (GetGuideConfig(guide) is { } row)
            TellPartners(row, QZ7GuideProcessState.Notdo, callback);
        else
            Log.Warning($"There is no lesson {guide}");
    }

    internal void TellPartners(GuideConfig row, QZ7GuideProcessState state, Action? then = null)
    {
        var message = new QZ7GameGuideEvent(row.Id, state, then) { configData = row };
        ToldPartners = message;
        GloabelMessageManager.SendMsg(this, row.Id, message);
    }

    internal void TellPartners(GameGuideCompleteEvent done)
    {
        ToldPartners = done;
        EventDispatcher.Tell(done);
    }
}

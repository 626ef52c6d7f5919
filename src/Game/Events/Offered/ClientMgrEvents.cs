using Game.Events.Activity;
using Game.Hotel;

namespace Game.Events;

/// <summary>What the hotel's hub offers for events.</summary>
public static class ClientMgrEvents
{
    extension(ClientMgr hub)
    {
        /// <summary>Adds an event, unless there is one of its type.</summary>
        public void RegisterActivityWithoutLog(IEntity activity) => Model.Instance.Register(activity);
    }
}

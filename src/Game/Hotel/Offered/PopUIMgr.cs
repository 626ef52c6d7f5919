using Engine;
using Game.Frame;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>Models that have a window to show when the player is free; those added first come first.</summary>
/// <remarks>
/// Nothing in the game adds a model: its own windows open as steps at home, with <see cref="Sockets.AtHome"/>.
/// </remarks>
public sealed class PopUIMgr : Singletion<PopUIMgr>
{
    private readonly List<UIPopData> lstPops = [];

    /// <summary>A model with a window of its own.</summary>
    public interface IUIPop
    {
        void PopUI();
    }

    /// <summary>How many want to open.</summary>
    public int Count => lstPops.Count(static entry => entry.willOpen);

    public void AddPop(IUIPop? ui)
    {
        if (ui is null)
            Log.Warning("A pop-up without a model is not queued");
        else
            lstPops.Add(new UIPopData(ui));
    }

    /// <summary>Marks a model that was added as wanting to open.</summary>
    public void SetPop(IUIPop ui) => lstPops.Find(entry => entry.ui == ui)?.willOpen = true;

    /// <summary>Opens one, unless a level or a lesson of the hotel's map is running.</summary>
    public void Pop()
    {
        lstPops.RemoveAll(static entry => entry.ui is Component { IsDestroyed: true });
        if (ClientMgr.Instance.IsInTheGame || HotelWorldGuideManager.Instance.IsRunning)
            return;
        if (lstPops.Find(static entry => entry.willOpen) is not { } next)
            return;
        next.willOpen = false;
        next.ui.PopUI();
    }

    public void Init() => lstPops.Clear();

    public void Dispose() => Init();

    private sealed class UIPopData(IUIPop model)
    {
        public readonly IUIPop ui = model;
        public bool willOpen;
    }
}

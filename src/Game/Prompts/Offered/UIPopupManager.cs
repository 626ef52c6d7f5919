using System.Collections;
using Engine;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using static Game.Prompts.PopupSubSystem;

namespace Game.Prompts;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>
/// The prompts that <see cref="PopupSubSystem"/> has found due. Each request opens the most urgent one, in the next frame.
/// </summary>
public sealed class UIPopupManager : Singletion<UIPopupManager>
{
    private readonly SortedSet<PopupData> datas = new(new PopupComparer());
    private OnPopingEndDelegate? onPopupEnd;
    private bool popping;

    public delegate void OnPopingEndDelegate();

    /// <summary>The most urgent first.</summary>
    public IReadOnlyCollection<PopupData> Waiting => datas;

    /// <summary>Only one of each priority waits.</summary>
    public void Add(PopupData data) => datas.Add(data);

    public void TryPopup()
    {
        if (popping || datas.Count == 0)
            return;
        popping = true;
        CoroutineManager.Instance.StartCoroutine(PopupNext());
    }

    private IEnumerator PopupNext()
    {
        yield return null;
        var next = datas.Min;
        datas.Remove(next);
        if (next.type == PopupType.RateUs)
            UIInterface.Instance.ShowRateUsUI(true);
        else if (next.type == PopupType.LikeUs)
            UIInterface.Instance.ShowLikeUsUI(true);
        popping = false;
        onPopupEnd?.Invoke();
    }

    /// <summary>A waiting prompt; the lowest priority is the most urgent.</summary>
    public readonly record struct PopupData(PopupType type, uint level, int priority);

    public void RegisterOnPopingEnd(OnPopingEndDelegate callback) => onPopupEnd += callback;

    public void UnRegisterOnPopingEnd(OnPopingEndDelegate callback) => onPopupEnd -= callback;

    /// <summary>Two of one priority count as the same.</summary>
    public sealed class PopupComparer : IComparer<PopupData>
    {
        public int Compare(PopupData x, PopupData y) => x.priority.CompareTo(y.priority);
    }
}

using Engine;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Game.Hotel.HotelWorldGuideStepEnum;
using Step = Game.Hotel.HotelWorldGuideStepEnum;

namespace Game.Hotel;

/// <summary>
/// Starts the world lessons when a feature asks for one, knows which have begun, and saves those that are learned.
/// </summary>
public sealed partial class HotelWorldGuideManager : Manager<HotelWorldGuideManager>, IDisposable
{
    private static readonly Step[] NotSaved = [UseBooster602, UseBooster603, WorldUnlockGuide];

    // The lessons that have begun and wait for their next window, and the scene where the last one began.
    private readonly List<Step> marks = [];
    private SceneType scene;

    public bool OpenGuide { get; set; } = !GameOptions.Current.NoLessons;

    /// <summary>The settings' button to the player's account, while they are open. Home sets it.</summary>
    public static Func<GameObject?> AccountButton { get; set; } = static () => null;

    public IReadOnlyList<BaseHotelWorldGuide> Guides { get; } =
    [.. WorldLessonTable.All(), .. Sockets.Instance.Plugged<Func<BaseHotelWorldGuide[]>>().SelectMany(static make => make())];

    private static StorageList<int> Finished => StorageManager.Instance.GetStorage<StorageHotel>().GuiderStepArray;

    /// <summary>Runs at the end of the frame, so that a caller may open a window and ask for its lesson at once.</summary>
    public void CheckGuide(Step step, int val) =>
        StartRoutine(
            CommonUtils.EndOfFrameWork(() =>
            {
                foreach (var guide in GuidesOf(step))
                    guide.CheckGuide(val);
            })
        );

    /// <summary>Called when a window is ready: a waiting lesson tries its next step, at the end of the frame.</summary>
    public void CheckContinue() =>
        StartRoutine(
            CommonUtils.EndOfFrameWork(() =>
            {
                foreach (var guide in Guides)
                    guide.CheckContinue();
            })
        );

    public bool IsFinished(Step step) => Finished.Contains((int)step);

    public void SaveStep(Step step)
    {
        if (!NotSaved.Contains(step) && !IsFinished(step))
            Finished.Add((int)step);
    }

    public void ClearStep(Step step)
    {
        var last = Finished.ToList().LastIndexOf((int)step);
        if (last >= 0)
            Finished.RemoveAt(last);
    }

    public void AddMark(Step mark)
    {
        if (!HasMark(mark))
            marks.Add(mark);
        scene = SceneFsm.mInstance.GetCurrSceneType();
    }

    public void RemoveMark(Step mark) => marks.Remove(mark);

    public bool HasMark(Step mark) => marks.Contains(mark);

    public void DebugDoGuide(Step step)
    {
        foreach (var guide in GuidesOf(step))
            guide.CheckGuide(guide.Value);
    }

    /// <summary>Ends all lessons that have begun; they are not learned.</summary>
    public void Dispose()
    {
        foreach (var guide in Guides)
            guide.Dispose();
        marks.Clear();
        HideGuide();
    }

    /// <summary>Switches the lessons off.</summary>
    public void SwitchOff()
    {
        Dispose();
        OpenGuide = false;
    }

    public BaseHotelWorldGuide? GuideOf(Step step) => GuidesOf(step).FirstOrDefault();

    protected override void Update(float dt)
    {
        TickTime = Math.Min(TickTime + dt, MaxWaitTime);
        // A lesson whose turn comes late must not begin in another scene.
        if (!IsRunning && GameGuideWindow.I is null && scene == SceneFsm.mInstance.GetCurrSceneType())
            Guides.FirstOrDefault(static guide => guide.IsBlocked)?.CheckContinue();
    }

    // The game has one for each step; partners may add to them.
    private IEnumerable<BaseHotelWorldGuide> GuidesOf(Step step) => Guides.Where(guide => guide.GuideStep == step);
}

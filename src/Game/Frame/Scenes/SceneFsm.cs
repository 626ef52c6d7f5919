using System.Collections;
using Engine;
using Engine.Platform;
using Game.Common;
using Sdk.Assets;

namespace Game.Frame;

/// <summary>Shows exactly one scene, changes it over a few frames, and says on the event bus when a change is done.</summary>
public sealed class SceneFsm : Component
{
    private readonly Dictionary<SceneType, FsmState<SceneFsm>> mStateDictionary = [];
    private readonly FsmStateMachine<SceneFsm> mFsm;

    public SceneFsm()
    {
        mInstance = this;
        mFsm = new FsmStateMachine<SceneFsm>(this);
        foreach (var (type, make) in Sockets.Instance.Scenes)
            Register(type, make());
    }

    /// <summary>The one machine.</summary>
    public static SceneFsm mInstance { get; private set; } = null!;

    /// <summary>True once tables and models are loaded; flows that restart through the loading screen clear it.</summary>
    public bool ClientInited { get; set; }

    /// <summary>True in the player's room, whether she came from a level or from the hotel's map.</summary>
    public bool IsAtHome => GetCurrSceneType() is SceneType.Home or SceneType.HomeQZ7;

    /// <summary>Gives a scene its state.</summary>
    public void Register(SceneType type, FsmState<SceneFsm> state) => mStateDictionary[type] = state;

    /// <summary>Enters the loading screen on the way to the login.</summary>
    public void InitState()
    {
        APTUtils.Instance.StartRecordingLoadingTime(Annotation.Of(SceneType.Loading));
        mFsm.InitCurrentState(mStateDictionary.GetValueOrDefault(SceneType.Loading), SceneType.Login);
    }

    /// <summary>Switches without a curtain. The arguments go to the new state as they are.</summary>
    public void ChangeScene(SceneType type, params object[]? args)
    {
        Log.Info($"Change Scene:{type}");
        if (CanEnter(type))
            StartRoutine(Change());

        IEnumerator Change()
        {
            yield return Switch(type, args);
            if (args is [true, ..])
                EventDispatcher.Queue(EventEnum.OnNeedCheckTransSceneEnd, type);
            EventDispatcher.Queue(EventEnum.OnTransSceneEnd, type);
        }
    }

    /// <summary>Advances the current scene; called every frame.</summary>
    public void UpdateCurrFSM(float dt) => mFsm.FsmUpdate(dt);

    public SceneType GetCurrSceneType() => TypeOf(mFsm.GetCurrentState());

    public SceneType GetPreSceneType() => TypeOf(mFsm.GetPreviousState());

    /// <summary>Lets a scene load its windows ahead of the change.</summary>
    public void PreloadScene(SceneType type) => (mStateDictionary.GetValueOrDefault(type) as IResPreload)?.Preload();

    /// <summary>Whether the game has this scene; a missing one is logged.</summary>
    internal bool CanEnter(SceneType type)
    {
        if (mStateDictionary.ContainsKey(type))
            return true;
        Log.Error($"There is no scene {type}");
        return false;
    }

    // Waits a few frames between the heavy steps, so that the old screen disappears and the new one is drawn.
    internal IEnumerator Switch(SceneType type, object[]? args)
    {
        yield return null;
        yield return null;
        if (Annotation.Of(type) is { state: not Annotation.State.Invalid } measured)
            APTUtils.Instance.StartRecordingLoadingTime(measured);
        AudioManager.Instance.OnSceneLeft();
        mFsm.ChangeState(mStateDictionary.GetValueOrDefault(type), args);
        yield return null;
        yield return null;
        yield return null;
        // The loading screen has only begun: it ends its measurement itself.
        if (type != SceneType.Loading)
            APTUtils.Instance.StopRecordingLoadingTime();
        ResourcesManager.Instance.UnLoadAllCache();
        NativeMemory.TidyBetweenScenes();
    }

    private SceneType TypeOf(FsmState<SceneFsm>? state)
    {
        foreach (var (type, each) in mStateDictionary)
            if (each == state)
                return type;
        return SceneType.Non;
    }
}

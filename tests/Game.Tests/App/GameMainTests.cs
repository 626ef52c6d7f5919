/*
 * Runs the whole game frame by frame and checks when changes are saved and which features hear of
 * pauses and new window shapes. The saving tests first let the start settle with Host.Step, then
 * listen to StorageManager.Saving, change a stored value and look at how often, or with what, it
 * fires. Broken and NeverReady are subsystems that throw, plugged in to show that the rest of the
 * game carries on.
 */
using Engine;
using Game.App;
using Game.Frame;
using Sdk.Storage;

namespace Game.Tests.App;

public sealed class GameMainTests : Scene
{
    /// <summary>
    /// A write that came before the listener had run would be recorded as (1, 0) or (2, 1), a
    /// payment without what follows from it. Distinct allows the same state to be written more than
    /// once.
    /// </summary>
    [Fact]
    public void WhatGoesToTheDiskHoldsAllChangesOfItsFrame()
    {
        const int Price = 901;
        const int Follows = 902;
        var storage = StorageManager.Instance;
        var written = new List<(int, int)>();
        var items = storage.GetStorage<StorageGame>().ItemData;
        Host.Step(2);
        storage.Saving += () => written.Add((items[Price], items.GetValueOrDefault(Follows)));
        EventDispatcher.Instance.AddEventListener("paid", _ => items[Follows] = items[Price]);

        // First the payment by itself, then in one write. What follows from it comes later in the frame.
        foreach (var pay in (Action[])[() => items[Price] = 1, () => storage.InOneWrite(() => items[Price] = 2)])
        {
            MainThread.Post(() =>
            {
                pay();
                EventDispatcher.Queue("paid");
            });
            Host.Frame(1 / 60f);
        }
        Assert.Equal([(1, 1), (2, 2)], written.Distinct());
    }

    [Fact]
    public void ChangesAreSavedAlsoWhileTheGamesTimeStandsStill()
    {
        var saves = 0;
        Host.Step(2);
        StorageManager.Instance.SaveToLocal();
        // Together with the save above, this begins a fresh interval with nothing waiting, so that
        // 1.2 seconds bring exactly one save.
        StorageManager.Instance.LocalTickTime = 0;
        Time.Scale = 0;
        StorageManager.Instance.Saving += () => saves++;
        StorageManager.Instance.GetStorage<StorageHotel>().MusicClose = true;
        Host.Step(1.2f);
        Assert.Equal(1, saves);
    }

    [Fact]
    public void ASubsystemThatFailsKeepsNothingFromBeingSaved()
    {
        // Both are plugged in before the game is built again, so that the new GameMain meets them
        // from its start.
        Sockets.Instance.SubSystem<Broken>();
        Sockets.Instance.SubSystem<NeverReady>();
        Root.Find("Game")!.Destroy();
        Host.Frame(0);
        var game = new GameObject("Game").Add<GameMain>();
        Assert.NotNull(game.Get<SceneFsm>());

        var saves = 0;
        Host.Step(2);
        StorageManager.Instance.Saving += () => saves++;
        StorageManager.Instance.GetStorage<StorageHotel>().MusicClose = true;
        Host.Step(1.2f);
        Assert.Equal(1, saves);
        StorageManager.Instance.GetStorage<StorageHotel>().MusicClose = false;
        // Pausing saves within the call, without another frame, although Broken throws on the same
        // pause.
        Host.Pause(true);
        Assert.Equal(2, saves);
    }

    [Fact]
    public void FeaturesHearOfPausesAndNewWindowShapes()
    {
        var log = new List<string>();
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_OnApplicationPause, e => log.Add($"paused {e.datas![0]}"));
        EventDispatcher.Instance.AddEventListener(EventEnum.SCREEN_ORIENTATION_CHANGED, _ => log.Add("shape"));
        var pauses = GamePauseManager.Instance;
        pauses.RegisterPauseReason(GamePauseManager.PauseReasonMask.Pay);
        pauses.RegisterPauseReason(GamePauseManager.PauseReasonMask.Share);
        // Stands before the callback that writes to the log, which must still be reached.
        pauses.AddCallback(static () => throw new InvalidOperationException("A partner's fault stops nobody else."));
        pauses.AddCallback(() => log.Add($"back from {pauses.PauseReason}"));
        Host.Pause(true);
        Host.Pause(false);
        Host.Pause(false);
        // The callbacks run once, at the first return, ahead of the event, and can still read both
        // reasons. The second return has none left to call.
        Assert.Equal(["paused True", "back from Pay, Share", "paused False", "paused False"], log);

        log.Clear();
        try
        {
            Host.Frame(0);
            // Twice 1334 by 750 is the same shape and reports nothing. Only the square that
            // follows does, and once.
            Screen.Resize(2668, 1500);
            Host.Frame(0);
            Screen.Resize(1000, 1000);
            Host.Step(0.1f);
            Assert.Equal(["shape"], log);
        }
        finally
        {
            // The screen is shared by the tests, so its size is put back even when an assertion
            // fails.
            Screen.Resize(1334, 750);
        }
    }

    /// <summary>
    /// Throws at each chance it gets, in Update again with each frame.
    /// </summary>
    private sealed class Broken : SubSystem, IStart, IUpdatable, IOnApplicationPause
    {
        public void Start() => throw new InvalidOperationException();

        public void Update(float deltaTime) => throw new InvalidOperationException();

        public void OnApplicationPause(bool pauseStatus) => throw new InvalidOperationException();
    }

    /// <summary>
    /// Fails in Init already, before it could do any work.
    /// </summary>
    private sealed class NeverReady : SubSystem, IInitable
    {
        public void Init() => throw new InvalidOperationException();

        public void Release() { }
    }
}

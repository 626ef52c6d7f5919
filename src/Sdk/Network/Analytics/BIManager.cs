/*
 * Keeps events in a bounded queue, under queueLock, until they can be sent. The constructor posts
 * Start to the main thread, which hooks up the timer and window delegates, restores the last run's
 * events and opens the session. From then on Update drives three timers: the session check, the
 * backup to disk and the sending of a batch. TakeBatch removes events and stamps them, and
 * sendEventsWithRetry carries the batch through its attempts.
 */
using System.Collections;
using Engine;
using Engine.Data;
using Google.Protobuf;
using Protocol;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>
/// The queue of all statistics. Events may come from any thread; they are sent in batches, only to the game server.
/// </summary>
public sealed partial class BIManager : Singletion<BIManager>
{
    public const int BATCH_SIZE = 128;
    public const int MAX_QUEUE_SIZE = 4096;
    /// <summary>
    /// Counts the retries after the first attempt, so a batch is tried six times, with waits of 2,
    /// 4, 8, 16 and 32 seconds between. After the sixth failure it is dropped.
    /// </summary>
    public const int SEND_MAX_RETRY = 5;
    public const float LOCAL_BACKUP_INTERVAL = 2;
    /// <summary>
    /// In seconds, like the other intervals. With one batch of 128 each time, a full queue of 4096
    /// needs 32 batches, or more than eight minutes.
    /// </summary>
    public const float EVENT_SENT_INTERVAL = 16;
    public const float SESSION_CHECK_INTERVAL = 30;
    public const string LOCAL_BI_LOG_KEY = "local_bi";

    private readonly Queue<BiEvent> eventQueue = new();
    private readonly Lock queueLock = new();
    private readonly SessionState sessionState = new();

    /// <summary>
    /// Volatile because the backup clears and reads it outside the lock, while senders on other
    /// threads set it.
    /// </summary>
    private volatile bool eventQueueDirty;
    private bool isStarted;
    private bool wasFull;
    private float sessionTimer;
    private float localBackupTimer;
    private float eventSendTimer;

    public BIManager()
    {
        foreach (var row in APIConfig.TrackingRows)
            AddThirdPartyTrackingConfig(row.eventName, row);
        MainThread.Post(Start);
    }

    /// <summary>Raised with each message as it is queued, on the sender's thread.</summary>
    public event Action<IMessage>? Queued;

    /// <summary>Batches wait while this is false: until the player has agreed to the terms.</summary>
    public Func<bool> MaySend { get; set; } = static () => true;

    public int QueueLength
    {
        get
        {
            lock (queueLock)
                return eventQueue.Count;
        }
    }

    public void SendEvent(IMessage message)
    {
        // The payload is encoded at once on the caller's thread, so later changes to the message
        // do not reach the queue.
        SendEvent(message.GetType().Name, message.ToByteString());
        TrackGameEvent(message);
        Queued?.Invoke(message);
    }

    public void SendEvent(string payloadType, ByteString payload)
    {
        bool hasFilledUp;
        lock (queueLock)
        {
            var isFull = eventQueue.Count >= MAX_QUEUE_SIZE;
            // Warns once when the queue becomes full, not for each event dropped after that. The
            // first event that finds room again rearms the warning.
            hasFilledUp = isFull && !wasFull;
            wasFull = isFull;
            // A loop, because LoadFromLocal can go past the limit: 4096 saved events and 10 new
            // ones make 4106, and the next event then removes 11.
            while (eventQueue.Count >= MAX_QUEUE_SIZE)
                eventQueue.Dequeue();
            eventQueue.Enqueue(new BiEvent { PayloadType = payloadType, Payload = payload });
            eventQueueDirty = true;
        }
        if (hasFilledUp)
            Log.Warning("local bi queue full, removing old events");
    }

    /// <summary>Has the queue written to disk, together with the game's own save when that is due.</summary>
    public void LocalBackupImmediately()
    {
        // Before Start has loaded the last run's events, a backup would overwrite them.
        if (!isStarted)
            return;
        // Cleared before the copy is made: an event that arrives in between marks the queue again
        // and costs one more write at most. In the other order its mark could be lost.
        eventQueueDirty = false;
        localBackupTimer = 0;
        BiEvent[] events;
        lock (queueLock)
            events = [.. eventQueue];
        // The events are encoded by the thread that writes the file, so a queued event is never changed.
        if (events.Length > 0)
            Preferences.SetBytes(LOCAL_BI_LOG_KEY, () => new CSendEvents { BiEvents = { events } }.ToByteArray());
        else
            Preferences.DeleteKey(LOCAL_BI_LOG_KEY);
        StorageManager.Instance.SavePreferences();
    }

    private void Start()
    {
        TimerManager.Instance.AddDelegate(_ => Update(Time.RealDelta));
        ManagerBehaviour.Instance.AddApplicationFocusDelegate(focus =>
            SendWindowState(CommonGameEventType.ApplicationFocus, "focus", focus)
        );
        ManagerBehaviour.Instance.AddApplicationPauseDelegate(pause =>
            SendWindowState(CommonGameEventType.ApplicationPause, "pause", pause)
        );
        LoadFromLocal();
        isStarted = true;
        sessionState.Load();
        TickSession();
    }

    private bool CanSend =>
        APIManager.Instance is { HasNetwork: true, Inited: true } && StorageManager.Instance.Inited && MaySend();

    private void Update(float dt)
    {
        sessionTimer += dt;
        if (sessionTimer >= SESSION_CHECK_INTERVAL)
            TickSession();
        localBackupTimer += dt;
        // The timer also runs while nothing has changed, so the first event after a quiet spell is
        // written at the next update.
        if (eventQueueDirty && localBackupTimer > LOCAL_BACKUP_INTERVAL)
            LocalBackupImmediately();
        eventSendTimer += dt;
        // When a condition fails the timer is not reset, so the batch leaves at the first update
        // on which all of them hold.
        if (eventSendTimer > EVENT_SENT_INTERVAL && QueueLength > 0 && CanSend)
        {
            eventSendTimer = 0;
            sendEventsWithRetry(TakeBatch(), 0);
        }
    }

    private void TickSession()
    {
        sessionTimer = 0;
        if (sessionState.Tick(DeviceHelper.CurrentTimeMillis()) is { } ended)
            SendCommonEvent(ended);
    }

    private CSendEvents TakeBatch()
    {
        var batch = new CSendEvents();
        lock (queueLock)
        {
            // Clones are stamped instead of the queued events, because the thread that writes the
            // file may still be encoding those.
            while (batch.BiEvents.Count < BATCH_SIZE && eventQueue.TryDequeue(out var next))
                batch.BiEvents.Add(next.Clone());
            // The saved copy still holds the events just taken, so it has to be written again.
            eventQueueDirty = true;
        }
        if (getCommon() is not { } common)
            return batch;
        foreach (var each in batch.BiEvents)
        {
            each.Common = common.Clone();
            each.Common.Sequence = sequence;
            sequence++;
        }
        return batch;
    }

    private void sendEventsWithRetry(CSendEvents batch, int retryCount)
    {
        ManagerBehaviour.Instance.StartRoutine(Send());

        IEnumerator Send()
        {
            if (retryCount > 0)
                yield return Wait.RealSeconds(1 << retryCount);
            // Waiting for the network uses up no retry. It looks again every 2 seconds at first,
            // and every 8 on the third retry.
            while (!APIManager.Instance.HasNetwork)
                yield return Wait.RealSeconds(1 << Math.Max(retryCount, 1));
            // Another thread may still be reading a request that has timed out, so each attempt makes a new one.
            var request = new CSendEvents { BiEvents = { batch.BiEvents }, SentAt = DeviceHelper.CurrentTimeMillis() };
            APIManager.Instance.Send<CSendEvents, SSendEvents>(
                request,
                _ => LocalBackupImmediately(),
                (_, _, _) =>
                {
                    if (retryCount < SEND_MAX_RETRY)
                        sendEventsWithRetry(batch, retryCount + 1);
                }
            );
        }
    }

    private void LoadFromLocal()
    {
        if (!Preferences.HasKey(LOCAL_BI_LOG_KEY))
            return;
        try
        {
            var last = CSendEvents.Parser.ParseFrom(Convert.FromBase64String(Preferences.GetString(LOCAL_BI_LOG_KEY))).BiEvents;
            // Merging and refilling happen under one lock, so an event sent meanwhile is neither
            // lost nor put before older ones.
            lock (queueLock)
            {
                // Puts the last run's events before those of this start.
                last.AddRange(eventQueue);
                eventQueue.Clear();
                foreach (var each in last)
                    eventQueue.Enqueue(each);
            }
        }
        catch (Exception error) when (error is FormatException or InvalidProtocolBufferException)
        {
            // A save that cannot be read would fail again at each start. The queue is untouched,
            // since parsing comes before the merge.
            Preferences.DeleteKey(LOCAL_BI_LOG_KEY);
        }
    }
}

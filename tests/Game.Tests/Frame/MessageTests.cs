/*
 * Checks two message buses, one keyed by number and one by name with typed arguments, while
 * listeners come, go and fail during delivery. Local functions act as listeners and write to
 * heard, whose exact content shows who was called and how often.
 */
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class MessageTests : Scene, IMsgReceiver
{
    private readonly List<string> heard = [];

    [Fact]
    public void ANumberedMessageReachesEachListenerOnceWhoeverComesAndGoesMeanwhile()
    {
        void Leave(AEventData? data)
        {
            heard.Add("leaves");
            GloabelMessageManager.RemoveMsg(this, 7, Leave);
            // Added while message 7 is being delivered, this listener still hears that same
            // message, so the first send gives "leaves", "stays", "late".
            GloabelMessageManager.RegistMsg(this, 7, _ => heard.Add("late"));
        }
        void Stay(AEventData? data) => heard.Add("stays");
        // Stay is registered twice but called once per send: this bus ignores the duplicate.
        foreach (var callback in (Action<AEventData?>[])[Leave, Stay, Stay])
            GloabelMessageManager.RegistMsg(this, 7, callback);

        GloabelMessageManager.SendMsg(null, 7);
        GloabelMessageManager.SendMsg(null, 8);
        GloabelMessageManager.SendMsg(null, 7);
        Assert.Equal(["leaves", "stays", "late", "stays", "late"], heard);
    }

    [Fact]
    public void ATypedEventRefusesOtherSignaturesAndSurvivesABrokenListener()
    {
        var bus = GameEventDispatcher.Instance;
        void Hear(int who, string what) => heard.Add($"{who} {what}");
        void Break(int who, string what)
        {
            // Takes away one of two Hear registrations during delivery. The running dispatch still
            // calls both, giving "1 hat" twice, and the next calls the one that is left.
            bus.RemoveListener("outfit", Hear);
            throw new InvalidOperationException();
        }
        foreach (var callback in (Action<int, string>[])[Break, Hear, Hear])
            bus.AddListener("outfit", callback);
        Assert.Throws<ArgumentException>(() => bus.AddListener("outfit", (int _) => { }));

        bus.Dispatch("outfit", 1, "hat");
        bus.RemoveListener("outfit", Break);
        bus.Dispatch("outfit", 2, "cap");
        // One argument does not fit the signature. Dispatch logs this and does not throw, which
        // with the failure of Break makes two lines.
        bus.Dispatch("outfit", 3);
        Assert.Equal(["1 hat", "1 hat", "2 cap"], heard);
        Assert.Equal(2, Lines.Count);

        bus.RemoveListener("outfit", Hear);
        Assert.Null(bus.GetMethods("outfit"));
    }
}

/*
 * Adds recording systems to a SubSystemManager and compares the marks they leave in one static
 * log: + for Init, ! for Start, - for Release, and a name with the time step for Update. The
 * constructor empties the log, since it outlives a test instance.
 */
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class SubSystemManagerTests
{
    private static readonly List<string> log = [];

    public SubSystemManagerTests() => log.Clear();

    [Fact]
    public void SubsystemsStartInOrderOfTheirGroupsAndEndInTheOpposite()
    {
        var systems = new SubSystemManager();
        Assert.False(systems.AddSubSystem<A>());
        Assert.Empty(log);

        Assert.True(systems.AddGroup("First"));
        // An unknown group name creates the group, so adding "Second" again below fails.
        Assert.True(systems.AddSubSystem<B>("Second"));
        Assert.True(systems.AddSubSystem<A>("First"));
        // Without a name the system joins the first group, so A runs twice there, before B.
        Assert.True(systems.AddSubSystem<A>());
        Assert.False(systems.AddGroup("Second"));
        Assert.Same(A.Instance, systems.All.ElementAt(1));

        systems.Start();
        systems.Update(0.5f);
        systems.Release();
        Assert.Equal("B+ A+ A+ A! A! B! B0.5 B- A- A-", string.Join(' ', log));
        Assert.Empty(systems.All);
    }

    private abstract class Recorder<T> : GlobalSystem<T>, IInitable, IStart
        where T : GlobalSystem<T>
    {
        public void Init() => log.Add(typeof(T).Name + "+");

        public void Start() => log.Add(typeof(T).Name + "!");

        public void Release() => log.Add(typeof(T).Name + "-");
    }

    private sealed class A : Recorder<A>;

    private sealed class B : Recorder<B>, IUpdatable
    {
        public void Update(float deltaTime) => log.Add("B" + deltaTime);
    }
}

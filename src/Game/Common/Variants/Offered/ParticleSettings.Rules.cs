/*
 * Works out how many particles an effect owes at each step, whether more are to come, and what
 * follows when the last one has died. Due adds up rates, distance and bursts in owed and hands out
 * whole particles, while HasMore puts its question to the same settings. Due changes owed and
 * stood, so it wants one call per step, with ages that follow on. Update looks on its own for the
 * moment when life ends.
 */
using Engine.UI;

namespace Game.Common.Variants;

// When particles are born, and what the end of them all does.
public sealed partial class ParticleSettings : IParticleRules
{
    private const string Common = "PSCommonVariant.";
    private const string Main = "PSMainVariant.";
    private const string Emission = "PSEmissionVariant.";
    private const float UsualLap = 5;
    private const int Hides = 1;
    private const int Destroys = 2;
    private const int Tells = 3;

    private Particles particles = null!;
    private float lap;
    private float owed;
    private Vector2? stood;
    private bool wasAlive;

    /// <summary>The last one has gone, where the stop action asks to be told.</summary>
    public event Action? Stopped;

    /// <summary>
    /// A round's length is also the divisor of each share of time, so it must stay above zero;
    /// hence the last fallback.
    /// </summary>
    private float Lap =>
        lap > 0 ? lap
        : particles.Duration > 0 ? particles.Duration
        : UsualLap;

    private bool Loops => Setting(Main + "loop", false);

    private List<PSBurst> AllBursts => Setting<List<PSBurst>>(Bursts, []);

    public int Due(float before, float age)
    {
        // The first call after OnEnable has no earlier place, so it counts no distance and a jump
        // made while disabled brings no particles.
        var way = Vector2.Distance(stood ?? Node.CanvasPosition, Node.CanvasPosition) / Unit;
        stood = Node.CanvasPosition;
        if (particles.Duration > 0 && before > particles.Duration)
            return 0;
        var share = age % Lap / Lap;
        owed += At(Emission + "rateOverTime", share, 1) * (age - before) + At(Emission + "rateOverDistance", share, 1) * way;
        var firstRound = Loops ? (int)(before / Lap) : 0;
        var lastRound = Loops ? (int)(age / Lap) : 0;
        for (var round = firstRound; round <= lastRound; round++)
        {
            // In the first round the particles give their plain burst themselves.
            foreach (var burst in AllBursts)
                if (round > 0 || !burst.IsPlain())
                    owed += DueOf(burst, round * Lap, before, age);
        }
        // The fraction stays for the next step. At 10 a second and steps of 0.016, each adds 0.16;
        // the seventh reaches 1.12, gives one and keeps 0.12.
        var due = (int)owed;
        owed -= due;
        return due;
    }

    public bool HasMore(float age)
    {
        if (particles.Duration > 0 && age >= particles.Duration)
            return false;
        if (Has(Emission + "rateOverTime") || Has(Emission + "rateOverDistance"))
            return true;
        return AllBursts.Exists(burst => Loops || TimesOf(burst).Any(time => time > age));
    }

    protected override void OnEnable()
    {
        stood = null;
        owed = 0;
        wasAlive = false;
    }

    protected override void Update(float dt)
    {
        var isAlive = particles is { IsAlive: true };
        // Only the change from living to dead counts, so the stop action runs once and not in each
        // later step.
        var hasEnded = wasAlive && !isAlive;
        wasAlive = isAlive;
        if (!hasEnded)
            return;
        switch (Setting(Main + "stopAction", 0))
        {
            case Hides:
                Node.Active = false;
                break;
            case Destroys:
                Node.Destroy();
                break;
            case Tells:
                Stopped?.Invoke();
                break;
        }
    }

    /// <summary>How many particles a burst brings between two ages of the effect, in one of its rounds.</summary>
    private float DueOf(PSBurst burst, float roundStart, float before, float age)
    {
        var times = 0;
        foreach (var time in TimesOf(burst))
        {
            // The start of the step belongs to it and the end does not, so a burst on the border
            // of two steps is counted once.
            var isDue = roundStart + time >= before && roundStart + time < age;
            if (isDue && particles.Chance.NextSingle() < burst.probability)
                times++;
        }
        // One roll sets the size for all the times that fell in this step.
        return times * burst.count.At(0, particles.Chance.NextSingle());
    }

    /// <summary>
    /// A count of zero or less repeats until the round ends: time 1 and interval 2 in a round of 5
    /// give 1, 3 and 5. The least interval keeps such a series from standing still.
    /// </summary>
    private IEnumerable<float> TimesOf(PSBurst burst) =>
        Enumerable
            .Range(0, burst.cycleCount > 0 ? burst.cycleCount : int.MaxValue)
            .Select(cycle => burst.time + cycle * Math.Max(burst.repeatInterval, 0.01f))
            .TakeWhile(time => time <= Lap);

    /// <summary>The setting with a name, unless its group is off.</summary>
    private T Setting<T>(string name, T otherwise) =>
        kept.GetValueOrDefault(name) is T value && IsOn(GroupOf(name)) ? value : otherwise;

    /// <summary>
    /// A missing switch counts as on; only a stored false makes Setting return its fallback.
    /// </summary>
    private bool IsOn(string group) => kept.GetValueOrDefault(group + Switch) is not false;

    /// <summary>"variant." of a setting that is named "variant.member".</summary>
    private static string GroupOf(string name) => name[..(name.IndexOf('.') + 1)];

    private bool Has(string name) => Setting<object?>(name, null) is not null;

    private float At(string name, float share, float luck, float otherwise = 0) =>
        Setting<MinMaxCurve?>(name, null)?.At(share, luck) ?? otherwise;
}

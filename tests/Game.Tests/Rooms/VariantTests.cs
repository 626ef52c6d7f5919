/*
 * Checks that particle settings kept as JSON, grouped under names such as Home.Core.PSMainVariant,
 * reach a particle system and that its particles then behave accordingly. Each test works on its
 * own instance of the template. Settings go in through AnimItemEffect.Cover, which finds the
 * particle node by a path, or straight through ParticleSystemVariantUtils.Deserialize. Group and
 * Begin build the JSON and a system that throws a single particle, so that its place and size can
 * be worked out by hand. Host.Step moves the clock before the particles are read.
 */
using System.Numerics;
using System.Text.Json;
using Engine;
using Engine.Prefabs;
using Engine.UI;
using Game.Common.Variants;
using Game.Config.RoomViews;

namespace Game.Tests.Rooms;

public sealed class VariantTests : Scene
{
    /// <summary>
    /// A curve from 0 to 1 over the particle's life, times 4. Halfway through a life of 2 seconds
    /// it gives 0.5 * 4 = 2.
    /// </summary>
    private const string Rising =
        "{`value`:{`m_Mode`:1,`m_CurveMultiplier`:4,`m_CurveMax`:{`keys`:[{`time`:0,`value`:0},{`time`:1,`value`:1}]}}}";

    /// <summary>
    /// The expected numbers below start from this rate of 4 and burst of 2.
    /// </summary>
    private readonly GameObject template = Prefab.Read(
        """<Node><Node name="Lamp"><Particles name="Sparks" rate="4" burst="2" /></Node></Node>""",
        "effect.xml"
    );

    [Fact]
    public void WhatWasTunedOnOneCopyComesOutOfTheFileOnAnother()
    {
        // One copy is tuned and the other stays as the template has it, so the two differ in just
        // what is set below.
        var tuned = GameObject.Instantiate(template);
        var fresh = GameObject.Instantiate(template);
        var sparks = Sparks(tuned);
        sparks.Life = new(1, 3);
        sparks.Color = new Color(255, 0, 51, 102);
        sparks.Area = new(200, 50);
        // Zero differs from the template's 2, so it has to be recorded like any other value and
        // not be taken for a missing one. Rate is left alone and must still be 4 at the end.
        sparks.Burst = 0;
        sparks.Trail = true;
        ParticleSettings.Write(sparks, "PSRendererVariant.pivot", Vector3.UnitY);
        sparks.Node.Position = new(25, -50);
        sparks.Node.Parent!.Rotation = 30;
        tuned.Active = false;
        var effect = new AnimItemEffect { objectName = "ep" };
        effect.Variants(fresh, tuned);

        // The record goes through text and back before it is applied, so whatever the JSON options
        // drop would be missing on the copy.
        JsonSerializer
            .Deserialize<AnimItemEffect>(JsonSerializer.Serialize(effect, VariantUtils.Json), VariantUtils.Json)!
            .Cover(fresh);
        var copy = Sparks(fresh);
        Assert.Equal(
            (sparks.Life, sparks.Color, sparks.Area, 0, true, 4f),
            (copy.Life, copy.Color, copy.Area, copy.Burst, copy.Trail, copy.Rate)
        );
        Assert.Equal((sparks.Node.Position, 30f, false), (copy.Node.Position, copy.Node.Parent!.Rotation, fresh.Active));
        // An empty object means that the serializer finds no difference between the two systems
        // any more, also in settings that are not compared above.
        Assert.Equal("{}", ParticleSystemVariantUtils.Serialize(copy, sparks));
        Assert.Contains("""pivot":{"use":true,"value":{"x":0,"y":1,"z":0}}""", effect.particleSystemVariants.Single().json);
    }

    /// <summary>
    /// What can be read is applied and the rest costs one warning. An unknown group such as Other
    /// is passed over silently, "use":false does not hold a value back, and an unreadable
    /// rateOverDistance does not keep its neighbour from setting the rate to 9. Text that is not
    /// JSON leaves the rate at 4.
    /// </summary>
    [Theory]
    [InlineData("{}", 4, 0)]
    [InlineData("""{"Home.Core.PSEmissionVariant":{"enabled":{"value":"?"}}}""", 4, 1, false)]
    [InlineData("""{"Other":1,"Home.Core.PSEmissionVariant":{"rateOverTime":{"use":false,"value":{"m_ConstantMax":9}}}}""", 9, 0)]
    [InlineData(
        """{"Home.Core.PSEmissionVariant":{"rateOverDistance":{"value":"?"},"rateOverTime":{"value":{"m_ConstantMax":9}}}}""",
        9,
        1
    )]
    [InlineData("{ broken", 4, 1)]
    public void ATextIsAppliedAsFarAsItCanBeRead(string json, float rate, int warnings, bool isRunning = true)
    {
        var copy = GameObject.Instantiate(template);
        new AnimItemEffect
        {
            // The first path leads to no node. It must neither warn nor keep the second entry from
            // being applied. The first part of a path stands for the root, whatever that is
            // called.
            particleSystemVariants = [new() { path = "any/Nowhere" }, new() { path = "any/Lamp/Sparks", json = json }],
        }.Cover(copy);
        Assert.Equal((rate, isRunning, warnings), (Sparks(copy).Rate, Sparks(copy).IsRunning, Lines.Count));
    }

    [Fact]
    public void AGroupThatIsOffDoesNothingUntilItIsOnAgain()
    {
        var sparks = Sparks(GameObject.Instantiate(template));
        sparks.Wind = new(0, 50);
        ParticleSystemVariantUtils.Deserialize(
            sparks,
            """{"Home.Core.PSVelocityOverLifetimeVariant":{"x":{"value":{"m_ConstantMax":2}},"enabled":{"value":false}}}"""
        );
        // The x of 2 has been read but has no effect while the group is off, and the wind set by
        // hand is silenced too.
        Assert.Equal(Vector2.Zero, sparks.Wind);
        ParticleSystemVariantUtils.Deserialize(
            sparks,
            """{"Home.Core.PSVelocityOverLifetimeVariant":{"enabled":{"value":true}}}"""
        );
        // Switching the group on brings both back: 2 in the JSON is 200 units here, and the 50 is
        // from before.
        Assert.Equal(new(200, 50), sparks.Wind);
    }

    /// <summary>
    /// The burst lives for 1 second. A delay of 1 moves its end to 2, so it is seen at 1.5 and gone
    /// at 2.5. At speed 4, half a second counts as 2 and it is over, and with room for 0 particles
    /// none appears.
    /// </summary>
    [Theory]
    [InlineData("", 0.5f, true)]
    [InlineData("", 1.5f, false)]
    [InlineData("\"startDelay\":{\"value\":{\"m_ConstantMax\":1}}", 1.5f, true)]
    [InlineData("\"startDelay\":{\"value\":{\"m_ConstantMax\":1}}", 2.5f, false)]
    [InlineData("\"simulationSpeed\":{\"value\":4}", 0.5f, false)]
    [InlineData("\"maxParticles\":{\"value\":0}", 0.5f, false)]
    public void TheMainSettingsDecideHowLongABurstIsSeen(string members, float after, bool isAlive)
    {
        var copy = GameObject.Instantiate(template);
        var sparks = Sparks(copy);
        // Without a steady rate only the burst is left. Otherwise new particles would keep the
        // system alive past the burst's end.
        sparks.Rate = 0;
        sparks.Life = Vector2.One;
        sparks.Sprites = [Engine.Drawing.Sprites.Get("icons/star")];
        new AnimItemEffect
        {
            particleSystemVariants =
            [
                new() { path = "any/Lamp/Sparks", json = """{"Home.Core.PSMainVariant":{""" + members + "}}" },
            ],
        }.Cover(copy);
        Host.Step(after);
        Assert.Equal(isAlive, sparks.IsAlive);
    }

    // One particle that flies to the right at 100 units a second, a second later. ` stands for a quotation mark.
    [Theory]
    [InlineData("ForceOverLifetime", "`y`:{`value`:{`m_ConstantMax`:2}}", 100, 100, 1, 1)]
    [InlineData("ForceOverLifetime", "`y`:{`value`:{`m_ConstantMax`:2}},`enabled`:{`value`:false}", 100, 0, 1, 1)]
    [InlineData("VelocityOverLifetime", "`speedModifier`:{`value`:{`m_ConstantMax`:2}}", 200, 0, 1, 1)]
    [InlineData("VelocityOverLifetime", "`y`:" + Rising, 100, 100, 1, 1)]
    [InlineData("LimitVelocityOverLifetime", "`drag`:{`value`:{`m_ConstantMax`:1}}", 63, 0, 1, 1)]
    [InlineData("SizeOverLifetime", "`size`:" + Rising, 100, 0, 2, 1)]
    [InlineData("SizeBySpeed", "`size`:" + Rising + ",`range`:{`value`:{`x`:0,`y`:8}}", 100, 0, 0.5f, 1)]
    [InlineData("Shape", "`shapeType`:{`value`:4},`angle`:{`value`:0}", 0, 100, 1, 1)]
    [InlineData("Shape", "`shapeType`:{`value`:12}", 0, 100, 1, 1)]
    [InlineData(
        "ColorOverLifetime",
        "`color`:{`value`:{`m_Mode`:1,`m_GradientMax`:{`alphaKeys`:[{`time`:0,`alpha`:1},{`time`:1,`alpha`:0}]}}}",
        100,
        0,
        1,
        0.5f
    )]
    public void CurvesAndForcesActOnEachParticle(string group, string members, float x, float y, float grow, float alpha)
    {
        // One unit in the JSON is 100 here. A force of 2 moves the particle 0.5 * 2 * 1 * 1 = 1
        // unit, so 100, in the first second. The rising wind goes from 0 to 2 in that second,
        // which also makes 100. Size by speed reads the curve at 1 / 8 and gives 4 / 8 = 0.5.
        var sparks = Begin(Group(group, members));
        Host.Step(1);
        var one = sparks.Alive[0];
        // The margin also covers rounded expectations: with a drag of 1 the way is 100 * (1 - 1/e)
        // = 63.2, given as 63.
        Assert.True(Vector2.Distance(new(x, y), one.Place) < 6, $"{one.Place}");
        Assert.True(Vector2.Distance(new(grow, alpha), new(one.Grow, one.Tint.W)) < 0.08f, $"{one.Grow} {one.Tint}");
    }

    [Fact]
    public void BurstsComeAtTheirTimesAndTheLastParticleEndsItAll()
    {
        var sparks = Begin(Group("Main", "`stopAction`:{`value`:1}"));
        new PSSpecialVariant
        {
            // The first burst throws 3 at 0.5 and again 1 second later. The second has a chance of
            // 0, so its 50 must not show up.
            use_bursts = true,
            bursts = [new(0.5f, MinMaxCurve.Of(new(3)), 2, 1, 1), new(0.5f, MinMaxCurve.Of(new(50)), 1, 0, 0)],
        }.Cover(sparks);
        sparks.Restart();
        var seen = new List<(int, bool)>();
        // The clock stands at 0.3, 0.8, 1.8, 2.8 and 3.8. The particles thrown at 0.5 and 1.5 live
        // for 2 seconds, so they go at 2.5 and 3.5. After the last one the stop action switches
        // the node off.
        foreach (var seconds in new[] { 0.3f, 0.5f, 1, 1, 1 })
        {
            Host.Step(seconds);
            seen.Add((sparks.Alive.Length, sparks.Node.Active));
        }
        Assert.Equal([(0, true), (3, true), (6, true), (3, true), (0, false)], seen);
    }

    [Fact]
    public void AWayThrowsParticlesAndASeedThrowsTheSameAgain()
    {
        var sparks = Begin(
            Group("Emission", "`rateOverDistance`:{`value`:{`m_ConstantMax`:2}}")
                + ","
                + Group("Common", "`useAutoRandomSeed`:{`value`:false},`randomSeed`:{`value`:7}")
        );
        // Directions are now drawn at random, so an equal speed after a restart can only come from
        // the seed. Begin has already thrown its particle to the right, hence the restart.
        sparks.Angle = new(0, 360);
        sparks.Restart();
        var first = sparks.Alive[0].Speed;
        sparks.Restart();
        Assert.Equal(first, sparks.Alive[0].Speed);
        Host.Step(0.1f);
        sparks.Node.CanvasPosition += new Vector2(310, 0);
        Host.Step(0.1f);
        // A way of 310 is 3.1 units, at 2 particles a unit 6.2, so 6 are thrown. The seventh is
        // the burst's.
        Assert.Equal(7, sparks.Alive.Length);
    }

    [Fact]
    public void AWindOfTheWorldAndASizeOfTheirOwnIgnoreTheirNode()
    {
        var sparks = Begin(
            Group("VelocityOverLifetime", "`x`:{`value`:{`m_ConstantMax`:1}},`space`:{`value`:1}")
                + ","
                + Group("Main", "`scalingMode`:{`value`:2}")
        );
        // With no speed of its own the particle is moved by the wind alone.
        sparks.Speed = default;
        sparks.Node.Rotation = 90;
        sparks.Node.Scale = new(2);
        sparks.Restart();
        Host.Step(1);
        // Place is measured in the turned and scaled node, so it is brought to the canvas before
        // it is compared with the wind's 100 to the right.
        Assert.True(Vector2.Distance(new(100, 0), Vector2.TransformNormal(sparks.Alive[0].Place, sparks.Node.ToCanvas)) < 6);
        Assert.Equal(1, sparks.Alive[0].Grow * sparks.Node.CanvasScale.X, 0.01f);
    }

    [Fact]
    public void InARingTheyRunThroughTheirTilesUntilNewOnesReplaceThem()
    {
        var sparks = Begin(
            Group("Main", "`ringBufferMode`:{`value`:2},`maxParticles`:{`value`:2}")
                + ","
                + Group("TextureSheetAnimation", "`numTilesX`:{`value`:2},`numTilesY`:{`value`:2}")
        );
        // Its life of 2 is over, but in a ring it starts again: 3.25 is 1.25 into the second
        // round, and with four tiles of 0.5 seconds that is tile 2.
        Host.Step(3.25f);
        Assert.Equal((1, 2), (sparks.Alive.Length, sparks.Alive[0].Tile));
        // There is room for two, so the old particle has to give way, and both that remain are at
        // their first tile.
        sparks.Emit(2);
        Assert.Equal([0, 0], sparks.Alive.ToArray().Select(static each => each.Tile));
    }

    /// <summary>
    /// Gives a member without outer braces, so that several can be joined with commas. Begin adds
    /// the braces and turns ` into quotation marks.
    /// </summary>
    private static string Group(string name, string members) => $"`Home.Core.PS{name}Variant`:{{{members}}}";

    /// <summary>
    /// Throws one particle that lives for 2 seconds and flies to the right at 100 a second. The
    /// groups are applied after these values and so win over them, and the restart comes last
    /// because the burst has to be thrown under the new settings.
    /// </summary>
    private Particles Begin(string groups)
    {
        var sparks = Sparks(GameObject.Instantiate(template));
        sparks.Rate = 0;
        sparks.Burst = 1;
        sparks.Life = new(2);
        sparks.Speed = new(100);
        sparks.Angle = default;
        sparks.Sprites = [Engine.Drawing.Sprites.Get("icons/star")];
        ParticleSystemVariantUtils.Deserialize(sparks, $"{{{groups}}}".Replace('`', '"'));
        sparks.Restart();
        return sparks;
    }

    private static Particles Sparks(GameObject effect) => effect.Find<Particles>("Lamp/Sparks")!;
}

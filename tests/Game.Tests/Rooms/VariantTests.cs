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
    private readonly GameObject template = Prefab.Read("""<Node><Node name="Lamp"><Particles name="Sparks" rate="4" burst="2" /></Node></Node>""", "effect.xml");

    [Fact]
    public void WhatWasTunedOnOneCopyComesOutOfTheFileOnAnother()
    {
        var (tuned, fresh) = (GameObject.Instantiate(template), GameObject.Instantiate(template));
        var sparks = Sparks(tuned);
        (sparks.Life, sparks.Color, sparks.Area, sparks.Burst, sparks.Trail) = (new(1, 3), new Color(255, 0, 51, 102), new(200, 50), 0, true);
        ParticleSettings.Write(sparks, "PSRendererVariant.pivot", Vector3.UnitY);
        (sparks.Node.Position, sparks.Node.Parent!.Rotation, tuned.Active) = (new(25, -50), 30, false);
        var effect = new AnimItemEffect { objectName = "ep" };
        effect.Variants(fresh, tuned);

        JsonSerializer.Deserialize<AnimItemEffect>(JsonSerializer.Serialize(effect, VariantUtils.Json), VariantUtils.Json)!.Cover(fresh);
        var copy = Sparks(fresh);
        Assert.Equal((sparks.Life, sparks.Color, sparks.Area, 0, true, 4f), (copy.Life, copy.Color, copy.Area, copy.Burst, copy.Trail, copy.Rate));
        Assert.Equal((sparks.Node.Position, 30f, false), (copy.Node.Position, copy.Node.Parent!.Rotation, fresh.Active));
        Assert.Equal("{}", ParticleSystemVariantUtils.Serialize(copy, sparks));
        Assert.Contains("""pivot":{"use":true,"value":{"x":0,"y":1,"z":0}}""", effect.particleSystemVariants.Single().json);
    }

    [Theory]
    [InlineData("{}", 4, 0)]
    [InlineData("""{"Other":1,"Home.Core.PSEmissionVariant":{"rateOverTime":{"use":false,"value":{"m_ConstantMax":9}}}}""", 9, 0)]
    [InlineData("""{"Home.Core.PSEmissionVariant":{"enabled":{"value":"?"},"rateOverTime":{"value":{"m_ConstantMax":9}}}}""", 9, 1)]
    [InlineData("{ broken", 4, 1)]
    public void ATextIsAppliedAsFarAsItCanBeRead(string json, float rate, int warnings)
    {
        var copy = GameObject.Instantiate(template);
        new AnimItemEffect { particleSystemVariants = [new() { path = "any/Nowhere" }, new() { path = "any/Lamp/Sparks", json = json }] }.Cover(copy);
        Assert.Equal((rate, true, warnings), (Sparks(copy).Rate, Sparks(copy).IsRunning, Lines.Count));
    }

    [Fact]
    public void AGroupThatIsOffDoesNothingUntilItIsOnAgain()
    {
        var sparks = Sparks(GameObject.Instantiate(template));
        sparks.Wind = new(0, 50);
        ParticleSystemVariantUtils.Deserialize(sparks, """{"Home.Core.PSVelocityOverLifetimeVariant":{"x":{"value":{"m_ConstantMax":2}},"enabled":{"value":false}}}""");
        Assert.Equal(Vector2.Zero, sparks.Wind);
        ParticleSystemVariantUtils.Deserialize(sparks, """{"Home.Core.PSVelocityOverLifetimeVariant":{"enabled":{"value":true}}}""");
        Assert.Equal(new(200, 50), sparks.Wind);
    }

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
        (sparks.Rate, sparks.Life, sparks.Sprites) = (0, Vector2.One, [Engine.Drawing.Sprites.Get("icons/star")]);
        new AnimItemEffect { particleSystemVariants = [new() { path = "any/Lamp/Sparks", json = """{"Home.Core.PSMainVariant":{""" + members + "}}" }] }.Cover(copy);
        Host.Step(after);
        Assert.Equal(isAlive, sparks.IsAlive);
    }

    private static Particles Sparks(GameObject effect) => effect.Find<Particles>("Lamp/Sparks")!;
}

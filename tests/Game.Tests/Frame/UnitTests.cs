/*
 * Checks units and the helpers around them: loading, lookup and disposal of a Unit, the stopping
 * of particles, and the reading of positions and turns. The tests share the engine host of the
 * Scene base and step its time by hand where something has to run out.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Common;
using Game.Frame;

namespace Game.Tests.Frame;

public sealed class UnitTests : Scene
{
    [Fact]
    public void AUnitIsFoundByItsPartsUntilItIsDisposed()
    {
        var unit = new Unit();
        var registry = GameplayInfoManager.Instance;
        // A path that leads nowhere leaves the unit unloaded and never calls back; the callback
        // would fail the test.
        unit.Load("nowhere", static _ => Assert.Fail());
        Assert.False(unit.IsLoaded());

        unit.Load("UI/HotelUI/Waiting");
        var part = unit.Skeleton!.GetBone("Image")!;
        // The second argument limits how far up the search goes: one level does not reach the unit
        // from its part, two do.
        Assert.Equal((null, unit.GetID()), (registry.QueryByTransform(part, 1)?.id, registry.QueryByTransform(part, 2)?.id));

        var image = unit.MeshFilter!;
        var own = unit.MeshFilter!.Color;
        unit.RendererWrapper!.SetMaterial("flash");
        unit.RendererWrapper.SetMaterialProperty(RendererWrapper.Tint, Color.Black);
        Assert.Equal(("flash", Color.Black), (image.Effect, image.Color));
        unit.RendererWrapper.ResetMaterial();
        // A property other than the tint leaves the colour alone, so the restored one is still
        // there.
        unit.RendererWrapper.SetMaterialProperty("_Other", Color.Black);
        Assert.Equal(("", own), (image.Effect, image.Color));

        unit.Dispose();
        // A disposed unit ignores Load, so this callback must not run either.
        unit.Load("UI/HotelUI/Waiting", static _ => Assert.Fail());
        Assert.True(part.IsDestroyed);
        Assert.Null(registry.QueryByTransform(image.Node, 5));
    }

    [Fact]
    public void StoppedParticlesLiveOutTheirLives()
    {
        var sparks = new GameObject("Sparks").Add<Particles>();
        sparks.Rate = 60;
        sparks.Sprites = [Engine.Drawing.Sprites.Get("effects/glow")];
        Host.Step(0.5f);
        // Stop ends the emission but not the sparks already in the air; they are gone 1.3 seconds
        // later.
        ParticleSystemUtils.Stop([sparks], withChildren: true);
        Assert.True(sparks.IsAlive);

        Host.Step(1.3f);
        Assert.False(sparks.IsAlive);
    }

    [Fact]
    public void TurnsAreReadFromTextsAndDirections()
    {
        Assert.True(StringUtils.ParsePosAndRot("1,2,3;0,-30,0;60", out var place, out var turn, out var fov));
        Assert.Equal((new Vector3(1, 2, 3), 60), (place, fov));
        Assert.Equal(-30, TransformUtil.GetAngleH(turn), 0.01f);
        Assert.False(StringUtils.ParsePosAndRot("1,2,3;0,90,0;wide", out place, out turn, out fov));
        // One bad part spoils the whole text: the valid position and turn are dropped for the
        // defaults as well.
        Assert.Equal((Vector3.One, 0, 55), (place, TransformUtil.GetAngleH(turn), fov));

        // A direction straight up has no horizontal part and so gives no turn.
        Assert.False(TransformUtil.ToRotationH(new Vector3(0, 5, 0), out _));
        Assert.True(TransformUtil.ToRotationH(new Vector3(1, 5, 0), out turn));
        Assert.Equal(1, Vector3.Transform(Vector3.UnitZ, turn).X, 0.001f);
    }
}

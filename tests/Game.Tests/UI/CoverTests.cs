/*
 * Checks which touches pass through a TutorialMask or a Hole to what lies below. The constructor
 * puts a wide button on a canvas of order 100, Over lays the cover above it on order 200, and
 * Reaches asks which node the pointer would hit. A touch has passed when that node is the button.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Guide;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>Covers that leave a place open.</summary>
public sealed class CoverTests : Scene
{
    private readonly GameObject beneath;

    public CoverTests()
    {
        beneath = new GameObject("Beneath") { Size = new Vector2(1000) };
        beneath.Add<Button>();
        beneath.Add<Canvas>().Order = 100;
    }

    /// <summary>
    /// Target A is centred on 100: 120 is 20 away and passes, 130 is 30 away and does not. B passes
    /// at its own centre, -200. With blockAll even the centre of A stays closed.
    /// </summary>
    [Theory]
    [InlineData(false, 120, true)]
    [InlineData(false, 130, false)]
    [InlineData(false, -200, true)]
    [InlineData(true, 100, false)]
    public void ALessonsMaskLetsTouchesThroughOnlyNearItsTargets(bool blockAll, float x, bool passes)
    {
        var mask = Over(new Vector2(1000)).Add<TutorialMask>();
        mask.SetConfig(
            new TableGuide
            {
                targetTypes = [1, 2],
                targetParams = ["7"],
                blockAll = blockAll,
            }
        );
        // As long as no target is registered, the mask lets nothing through.
        Assert.False(Reaches(x));

        // The targets appear only after the step has begun.
        GuideSubSystem.Instance.RegisterTarget(
            GuideTargetType.Bubble,
            new GameObject("A") { Size = new(40, 10), Position = new(100, 0) },
            "7"
        );
        GuideSubSystem.Instance.RegisterTarget(GuideTargetType.MainPlay, new GameObject("B") { Position = new(-200, 0) });
        Assert.Equal(passes, Reaches(x));

        // A step without targets closes the mask again, although both are still registered.
        mask.SetConfig(new TableGuide());
        Assert.False(Reaches(x));
        Assert.Equal(24, mask.GetRadius(), 3);
    }

    [Fact]
    public void AHoleLetsTouchesThroughItsRectangleWhileItIsOn()
    {
        var node = Over(new Vector2(100));
        node.Position = new Vector2(200, 0);
        var picture = node.Add<Image>();
        picture.Touch = true;
        var hole = node.Add<Hole>();
        // The node is 100 wide around 200, so it spans 150 to 250: 240 is inside and 260 outside.
        Assert.Equal((true, false, true), (Reaches(240), Reaches(260), picture.Enabled));
        // A picture switched off elsewhere must stay off; the hole may not turn it on again.
        picture.Enabled = false;
        Host.Frame(0);
        Assert.False(picture.Enabled);
        picture.Enabled = true;
        // Only the picture goes. Touches outside the rectangle are still held back.
        hole.showMaskGraphic = false;
        Assert.Equal((true, false, false), (Reaches(240), Reaches(260), picture.Enabled));
        var middle = Camera.Interface.CanvasToScreen(node.CanvasPosition);
        // Valid means that the cover takes the touch, so the middle of an active hole is not valid
        // and a point outside it is.
        Assert.Equal(
            (true, false, true),
            (hole.MaskEnabled(), hole.IsRaycastLocationValid(middle), hole.IsRaycastLocationValid(default))
        );
        hole.Enabled = false;
        Assert.Equal((false, true), (hole.MaskEnabled(), hole.IsRaycastLocationValid(middle)));
        Assert.Equal((false, true), (Reaches(240), picture.Enabled));
        // What is left is a plain picture, which stops touches on its own rectangle and no longer
        // those at 260.
        hole.Destroy();
        Assert.Equal((false, true), (Reaches(240), Reaches(260)));
    }

    private static GameObject Over(Vector2 size)
    {
        var node = new GameObject("Cover") { Size = size };
        node.Add<Canvas>().Order = 200;
        return node;
    }

    private bool Reaches(float x)
    {
        // Gives newly registered targets and changed flags time to take effect.
        Host.Step(0.5f);
        return Pointer.NodeAt(Camera.Interface.CanvasToScreen(new Vector2(x, 0))) == beneath;
    }
}

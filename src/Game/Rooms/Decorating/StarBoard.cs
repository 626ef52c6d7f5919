using System.Globalization;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.UI;

namespace Game.Rooms.Decorating;

/// <summary>
/// The price that unfolds beside a bubble or the broom. It plays the clips of its owner, which begin with <paramref
/// name="clips"/>.
/// </summary>
internal sealed class StarBoard(GameObject owner, string path, string clips) : UIGameObjectWrapper(owner.Find(path))
{
    private static readonly Color On = Color.Parse("#FFFFFF");
    private static readonly Color Off = Color.Parse("#F58431");

    public bool IsOut { get; private set; }

    /// <summary>Where the paying star lands.</summary>
    public GameObject Star => GetItem("Star/StarOn")!;

    /// <summary>Shows name and price.</summary>
    public void Show(string name, int price, bool afford)
    {
        GetItem<Label>("Name")!.Key = name;
        var colour = afford ? "button-orange" : "button-blue";
        GetItem<Image>("Plate")!.Show("ui/" + colour);
        Star.Active = afford;
        GetItem("Star/StarOff")!.Active = !afford;
        var text = GetItem<Label>("Text")!;
        text.Text = price.ToString(CultureInfo.InvariantCulture);
        text.Style = colour;
        text.Color = afford ? On : Off;
    }

    public void Unfold(bool animate = true)
    {
        // The board unfolds towards the middle of the screen, where there is room.
        var board = GameObject!;
        var toLeft = owner.CanvasPosition.X > Screen.Canvas.X / 8;
        board.Pivot = new Vector2(toLeft ? 1 : 0, 0.5f);
        board.Anchored = new Vector2(Math.Abs(board.Anchored.X) * (toLeft ? -1 : 1), 0);
        Move(isOut: true, animate);
    }

    public void Fold(bool animate = true)
    {
        if (IsOut)
            Move(isOut: false, animate);
    }

    /// <summary>Flies the price from its counter onto the board; the wait ends when it lands.</summary>
    public Wait Pay(string sprite, GameObject? counter, float seconds)
    {
        var landed = false;
        var from = (counter ?? Star).WorldPosition;
        var pull = TransformFly.getControlType(from, Star.WorldPosition, TransformFly.ControlType.Left);
        EffectManager.Instance.Fly(
            new Flight(sprite, from * GameObject.WorldUnit, Star.CanvasPosition)
            {
                Target = Star,
                Pull = pull * GameObject.WorldUnit,
                Seconds = seconds,
                EndScale = 0.65f,
                StartSound = "sfx_ui_Common_Star",
                LandSound = "sfx_ui_Common_Star_down",
                Done = () => landed = true,
            }
        );
        return Wait.Until(() => landed);
    }

    private Button? PayButton => GameObject!.GetAbove<Button>();

    private void Move(bool isOut, bool animate)
    {
        IsOut = isOut;
        // The next tap pays, or asks for stars: not before she has seen the price.
        PayButton?.Careful = isOut;
        var motion = owner.GetOrAdd<Animator>();
        var clip = clips + (isOut ? "_appear" : "_disappear");
        motion.Play(clip, from: animate ? 0 : motion.Length(clip));
    }
}

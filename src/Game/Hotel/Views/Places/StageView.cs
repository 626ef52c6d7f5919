/*
 * Build sets up the performer, the lights, the notes and the sign, with the performer hidden. Show
 * then follows the stage's status: the fade's alpha decides whether performer and lights are still
 * to be seen, and the sign waits until they are gone. The act is chosen once, when wasOn tells
 * that a show has just begun.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The stage: lights and a performer during a show, and between two shows a sign with the next act.</summary>
public sealed class StageView : FacilityView
{
    private const float FadeSeconds = 0.3f;
    private const float NotesPerSecond = 2;

    private GameObject spot = null!;
    private GameObject sign = null!;
    private SpineController performer = null!;
    private Particles notes = null!;
    private Group fade = null!;
    private Image lights = null!;
    private Image act = null!;
    private bool wasOn;
    private float shown;

    protected override float Swell => 0.03f;

    protected override void Build()
    {
        var place = Place.Performer ?? Place.Place;
        spot = MapArt.Add("Performer", Node, Local(place));
        // The layer comes from the place's y, so a performer further down the map has a higher
        // order.
        MapArt.SetLayer(spot, (int)place.Y);
        fade = spot.Add<Group>();
        performer = SpineController.Make(spot, "dancer");
        lights = Part("lights");
        fade.Alpha = 0;
        spot.Active = false;
        notes = MapArt.Make("HotelEffects/Notes", spot, new Vector2(0, -125)).Get<Particles>()!;
        sign = MapArt.Make("HotelMaps/CallHint", Node, Local(place) + new Vector2(0, -56));
        act = sign.Find<Image>("Timer/ItemImage")!;
    }

    protected override void Show(float dt)
    {
        var stage = (StageComponent)Facility!;
        var isOn = stage.Status == eStageStatus.InShowTime;
        fade.Alpha = MapArt.Fade(fade.Alpha, isOn, dt, FadeSeconds);
        // Stays active after the show until the fade reaches 0, or the performer would vanish at
        // once.
        spot.Active = isOn || fade.Alpha > 0;
        lights.Node.Active = spot.Active;
        if (isOn && !wasOn)
        {
            // During a show the stage already tells the one after it.
            performer.SetSkin(stage.IsDancerShowNext ? "singer" : "dancer");
            performer.PlayLoop(stage.IsDancerShowNext ? "sing" : "dance");
        }
        // Must follow the test above, which needs the value of the frame before.
        wasOn = isOn;
        // The notes belong to the singer only, and none are added while dt is 0.
        notes.Rate = isOn && performer.Clip == "sing" && dt > 0 ? NotesPerSecond : 0;
        sign.Active = !spot.Active && stage is { IsUnlock: true, Floor.LevelCollection.IsInPlay: true };
        if (sign.Active)
            act.Show(stage.GetCurShowSprite());
        if (!spot.Active)
            return;
        shown += dt;
        // The lights swing between 0.7 and 1 times the fade, so they come and go with the
        // performer.
        lights.Alpha = fade.Alpha * (0.85f + 0.15f * MathF.Sin(shown * 5));
        if (stage.Floor.IsPause)
            performer.Pause();
        else
            performer.Resume();
    }
}

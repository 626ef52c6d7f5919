using System.Collections;
using Engine;
using Engine.UI;
using Game.Rooms.Model;

namespace Game.Rooms.Graphics;

public sealed partial class RoomItemGraphic
{
    /// <summary>Plays the motion of a tapped piece, unless it is just arriving.</summary>
    public void OnTap()
    {
        if (animator is not { IsPlaying: true, Current: Room.ANI_FirstShowUp })
            OnSelected();
    }

    /// <summary>Steps for a routine: a second later it answers as to a tap.</summary>
    public IEnumerator SelectedAnimation()
    {
        yield return Wait.Seconds(1);
        Play(Room.ANI_CHOICE);
    }

    /// <summary>Steps for a routine: a moment later all that it draws is on.</summary>
    public IEnumerator DelaySpineShow()
    {
        yield return Wait.Seconds(0.15f);
        foreach (var graphic in transform?.GetBelow<Graphic>() ?? [])
            graphic.Enabled = true;
    }
}

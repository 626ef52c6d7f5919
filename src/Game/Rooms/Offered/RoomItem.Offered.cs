/*
 * Lets callers place and animate a piece of furniture without touching its graphic. The positions
 * are worked out from Offset at each read, and the rest is handed straight to Graphic, which holds
 * the state of the display.
 */
using Engine;
using Engine.Drawing;
using Game.Rooms.Graphics;

namespace Game.Rooms.Model;

public sealed partial class RoomItem
{
    /// <summary>
    /// Depends on the room's camera, so a stored value goes stale when that moves; WorldPosition
    /// needs no camera.
    /// </summary>
    public Vector2 ScreenPos => RoomItemGraphic.ConvertOffsetToScreenPos(room.Camera, Offset);

    public Vector2 WorldPosition => Offset / GameObject.WorldUnit;

    public bool IsReady() => Graphic.IsReady;

    public List<Sprite> GetSprites() => Graphic.GetSprites();

    public void SetLastRender(List<Sprite> lastSpriteList) => Graphic.SetLastRender(lastSpriteList);

    public void ClearGraphic() => Graphic.Clear();

    public void Dispose() => Graphic.Dispose();

    /// <summary>
    /// Ends in OnSelected too, but does nothing while the piece plays its first arrival.
    /// </summary>
    public void OnTap() => Graphic.OnTap();

    public void OnSelected() => Graphic.OnSelected();

    public void OnFirstShowUp() => Graphic.OnFirstShowUp();

    public void OnChangeDifferentAni(Action? callback, bool firstConfirm = false) =>
        Graphic.OnChangeDifferentItem(callback, firstConfirm);

    public void OnCompleteShowAni() => Graphic.OnCompleteShow();

    public void OnDeSelect(Action? callback) => Graphic.OnDeSelect(callback);

    public void PlayFlyExpAnimation(Action? callback) => Graphic.PlayFlyExpAnimation(callback);

    public void SwitchLight(bool lightOn) => Graphic.SwitchLight(lightOn);

    public void Toggle(bool active) => Graphic.Toggle(active);

    public void Disappear() => Graphic.Disappear();

    public void OnlyShowPart(string rpath) => Graphic.OnlyShowPart(rpath);

    public void PLayAppear(Action? callback) => Graphic.PLayAppear(callback);
}

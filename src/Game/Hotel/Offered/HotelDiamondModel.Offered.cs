/*
 * Looks up the diamond's picture by its constant name; callers must allow for null.
 */
using Engine.Drawing;

namespace Game.Hotel;

public sealed partial class HotelDiamondModel
{
    public Sprite? GetDiamondSprite() => HotelUtils.GetCommonSprite(HotelConst.DiamondImageName);
}

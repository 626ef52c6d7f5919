/*
 * Numbers the ways to unlock a portrait from 0 to 4, in the order written.
 */
namespace Game.Profile;

public enum PortraitUnlockType
{
    None,
    UserBehaviour,
    DecoNodeUnlock,
    MapUnlock,
    LevelUnlock,
}

/*
 * Results of a node; before its first evaluation a node reads SUCCESS, the zero value.
 */
namespace Game.Events.Race;

public enum BTNodeStates
{
    SUCCESS = 0,
    FAILED = 1,
    RUNNING = 2,
}

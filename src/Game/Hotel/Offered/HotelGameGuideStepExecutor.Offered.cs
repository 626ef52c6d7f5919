/*
 * Lets other code read the manager that this executor works with.
 */
namespace Game.Hotel;

public sealed partial class HotelGameGuideStepExecutor
{
    public HotelGameGuideManager GuideMgr => mgr;
}

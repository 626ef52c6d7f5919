/*
 * IsShow asks whether the contest is active, not whether the button exists.
 */
namespace Game.Events.Cooking;

public sealed partial class UIEntrance
{
    public static UIEntrance? Instance => Get();

    public static bool IsShow() => Contest.IsActivityActive();

    public void OnClickFromOutSide() => OnClick();
}

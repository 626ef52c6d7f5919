/*
 * Gives the shared support window the hotel's node paths, row prefabs and waiting screen, and
 * chooses the row class; the scroll delay stays at its default of two frames.
 */
using Engine;
using Game.UI;

namespace Game.Social;

/// <summary>Support, as the hotel's settings open it.</summary>
[WindowPath(Path)]
public sealed class ContactUsController()
    : SupportWindow(
        new("Root", Writer: "Root/Bottom", MyCell: $"UI/{Path}Item2", OtherCell: $"UI/{Path}Item", WaitingManager.Instance)
    )
{
    public const string Path = "Osk3UI/ContactUs/ContactUs";

    protected override ContactUsCell MakeCell(GameObject node, bool isHers) =>
        isHers ? node.Add<ContactUsMyCellController>() : node.Add<ContactUsOtherCellController>();
}

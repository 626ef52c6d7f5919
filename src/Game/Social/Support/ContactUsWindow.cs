using Engine;
using Game.UI;

namespace Game.Social;

/// <summary>Support, as the card game's settings open it.</summary>
[WindowPath(Path)]
public sealed class ContactUsWindow()
    : SupportWindow(new("ContactUs", Writer: "ContactUs/Button", MyCell: $"UI/{Path}Item", OtherCell: $"UI/{Path}ItemReply"))
{
    public const string Path = "CardPassMapUI/TipPrefabs/ContactUs";

    protected override ContactUsCell MakeCell(GameObject node, bool isHers) =>
        isHers ? node.Add<ContactUsMyCellWindow>() : node.Add<ContactUsOtherCellWindow>();
}

/*
 * Gives the shared support window the card game's paths, rows and waiting screen, with ten frames
 * before it scrolls. It also shows the text being typed as a bubble, through the Preview hook that
 * the base calls on each change.
 */
using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Social;

/// <summary>Support, as the card game's settings open it.</summary>
[WindowPath(Path)]
public sealed class ContactUsWindow()
    : SupportWindow(
        new(
            "ContactUs",
            Writer: "ContactUs/Button",
            MyCell: $"UI/{Path}Item",
            OtherCell: $"UI/{Path}ItemReply",
            WaitingCtrl.Instance,
            FramesToEnd: 10
        )
    )
{
    public const string Path = "CardPassMapUI/TipPrefabs/ContactUs";

    protected override void PrivateAwake()
    {
        // The base calls Preview with an empty text here, so the bubble starts hidden.
        base.PrivateAwake();
        OpenSound = "Solitaire_Pop01";
        BindCover("MaskImg", () => Close(), "sfx_ui_Common_Cancel");
    }

    // What she is writing already stands where it will be sent to.
    protected override void Preview(string text)
    {
        var preview = GetItem("ContactUs/Button/InputField/Input");
        preview.Active = text.Length > 0;
        preview.Find<Label>("Image/Text")!.Text = text;
        // Fit measures the label, so the text must be set first.
        ContactUsCell.Fit(preview.Find("Image")!);
    }

    protected override ContactUsCell MakeCell(GameObject node, bool isHers) =>
        isHers ? node.Add<ContactUsMyCellWindow>() : node.Add<ContactUsOtherCellWindow>();
}

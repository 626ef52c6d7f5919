/*
 * Fills a review card from its config row, and activates the node only after picture and texts are
 * set.
 */
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>One guest's review.</summary>
public sealed class JournalCommentItem : JournalPart
{
    public void Show(HotelCommentConfig data)
    {
        ShowPicture("HeadImage", JournalController.JournalImageAtlas, data.CommentImage);
        Say("Name", data.CommentName);
        Say("Text", data.CommentMain);
        Node.Active = true;
    }
}

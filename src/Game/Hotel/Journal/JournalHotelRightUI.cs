/*
 * Fills a hotel's right page with its description, logo and reviews. JournalEntries.Reviews
 * decides which reviews the hotel's level and experience have brought, and in which order; this
 * page only looks up their texts and shows them.
 */
using Engine;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>A hotel's right page: what it is, and what its guests say.</summary>
public sealed class JournalHotelRightUI : JournalPart
{
    public GameObject? GetCommentTopRect() => Node.Find("PopularReviews");

    public void Show(int mapId)
    {
        // The hotel must have a current reputation row, as for the left page.
        var row = HotelReputationModel.Instance.GetMapCurReputationConfig(mapId)!;
        var ids = JournalEntries.Reviews(mapId);
        Say("TopGroup/ScrollView/HotelIntroduction/Content/Text", row.HotelDescription);
        ShowPicture("TopGroup/HotelLogo", JournalController.JournalIconAtlas, row.HotelImage);
        var rows = Rows<JournalCommentItem>("PopularReviews/Viewport/Content", "JournalUI_Hotel_Item", ids.Count);
        foreach (var (id, entry) in ids.Zip(rows))
        {
            // An id missing from the table is logged and its entry stays hidden, while the other
            // reviews still appear.
            if (HotelConfigManager.Instance.HotelCommentConfigMap.TryGetValue(id, out var review))
                entry.Show(review);
            else
                Log.Error($"There is no review {id}");
        }
    }
}

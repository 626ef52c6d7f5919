using Game.UI;
using Sdk.Core;

namespace Game.Prompts;

/// <summary>A desktop has no review sheet: the rating page opens in the browser, when the settings name one.</summary>
public sealed class GooglePlayReviewManager : Singletion<GooglePlayReviewManager>
{
    private string page = "";

    public void Prepare() => page = ConfigurationController.Instance.RateUsURL;

    /// <summary>Each opening must be prepared first.</summary>
    public void OpenReview()
    {
        if (page.Length > 0)
            WebLink.Open(page);
        page = "";
    }
}

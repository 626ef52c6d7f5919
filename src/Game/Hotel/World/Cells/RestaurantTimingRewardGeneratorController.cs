/*
 * Shows progress as lit stars with a count, and swaps a waiting time for a button by IsTimeEnd.
 * Awake starts with the wait showing and no star lit, and a press of the button brings the wait
 * back.
 */
using Engine;
using Engine.UI;
using Game.Frame;

namespace Game.Hotel;

/// <summary>Six stars, and a button that comes when a wait is over. No hotel shows it yet.</summary>
public sealed class RestaurantTimingRewardGeneratorController : Component
{
    public const string AssetPath = WorldPiece.Folder + "RestaurantTimingRewardPanel";

    private const int Stars = 6;

    public bool IsTimeEnd
    {
        get;
        // One value drives both nodes: the button takes it and the time takes its opposite, so
        // just one of them is active.
        set => Node.Find("Root/Bottom/Time")!.Active = !(Node.Find("Root/Bottom/ConfirmButton")!.Active = field = value);
    }

    public static RestaurantTimingRewardGeneratorController Create(GameObject parent) => WorldPiece.Create<RestaurantTimingRewardGeneratorController>(AssetPath, parent);

    public void ConfirmButtonClicked() => IsTimeEnd = false;

    public void UpdateProgress(int index)
    {
        // Both 0 and 6 are valid; an index outside them leaves the display as it is.
        if (index is < 0 or > Stars) return;
        Node.Find<Label>("Root/Top/ProgressText")!.Text = $"{index}/{Stars}";
        for (var i = 1; i <= Stars; i++) Node.Find($"Root/Middle/RanksContent/RankCell{i}/Star")!.Active = i <= index;
    }

    public void UpdateByEvent(BaseEvent message)
    {
        // The first datum is skipped, and without an int as the second nothing changes.
        if (message.datas is [_, int index, ..]) UpdateProgress(index);
    }

    protected override void Awake()
    {
        IsTimeEnd = false;
        UpdateProgress(0);
        Node.Find<Button>("Root/Bottom/ConfirmButton")!.OnClick(ConfirmButtonClicked);
    }
}

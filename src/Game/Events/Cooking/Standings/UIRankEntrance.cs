/*
 * Shows the player's place and the time left on the kitchen's button to the standings, checking
 * the stored last place in each Update and renewing the time about once a second.
 */
using Engine;
using Engine.UI;

namespace Game.Events.Cooking;

/// <summary>The kitchen's way to the standings, with the player's place and her time.</summary>
public sealed partial class UIRankEntrance : Component
{
    private float countTimer;
    private int lasRank;

    private static CookingModel Contest => CookingModel.Instance;

    public static void OnOpenRankCall() => Contest.OpenRank(autoClose: false);

    public void Init()
    {
        Node.Active = Contest.Rank?.RankBase is not null;
        ShowTime();
        lasRank = Contest.GetStorageRank().PlayerLastRank;
        Show(lasRank);
    }

    /// <summary>
    /// Shows the current place at once but leaves lasRank alone, so Update overwrites it only when
    /// the stored last place changes.
    /// </summary>
    public void ChangeRank() => Show(Contest.GetStorageRank().PlayerRank);

    protected override void Awake() => Get<Button>()?.OnClick(OnOpenRankCall);

    protected override void Update(float dt)
    {
        // Without data the place and the timer both stand still.
        if (!Contest.HasData())
            return;
        var last = Contest.GetStorageRank().PlayerLastRank;
        if (last != lasRank)
            Show(last);
        lasRank = last;
        countTimer += dt;
        if (countTimer >= 1)
            ShowTime();
    }

    private void Show(int place) => Node.Find<Label>("Tag/Content")!.Text = $"{place}";

    private void ShowTime()
    {
        countTimer = 0;
        Node.Find<Label>("TimeGroup/Timer")!.Text = Contest.LeftTimeText();
    }
}

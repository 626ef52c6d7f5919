/*
 * Fills one row of the standings from a racer's data, then serves the table view while that row
 * travels: OnUpdate rolls the place number along and ShowComplete plays the arrival.
 */
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Events.Race;
using Game.Profile;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>One cook in the standings.</summary>
public sealed class UIRankComItem : TableViewCell
{
    private static readonly string[] Medals = ["gold", "silver", "copper"];

    public void Init(AIRuntimeProperty entry)
    {
        // A GlobalID of 0 marks the player herself, whose row gets the frame instead of the plain
        // background.
        var isPlayer = entry.GlobalID == 0;
        ShowPlace(entry.MyRank);
        ShowScore(entry.MyScore);
        Node.Find<Label>("Item/NickName")!.Text = Label.Escape(entry.MyName);
        Node.Find<Image>("Item/Headframe/HeadIcon")!.Sprite = UserProfileModel.Instance.GetPortraitSprite(entry.MyPortrait);
        Node.Find("Item/Background")!.Active = !isPlayer;
        Node.Find("Item/frame")!.Active = isPlayer;
    }

    public void ShowScore(int score) => Node.Find<Label>("Item/Points")!.Text = $"{score}";

    /// <summary>
    /// Indices count from 0 and places from 1. Rounding up holds each place until a whole step is
    /// done: on the way from 5 to 2, a value of 4.3 still reads 5.
    /// </summary>
    public override void OnUpdate(int startIndex, int targetIndex, float duration) =>
        Tweens
            .Number(startIndex + 1, targetIndex + 1, duration, place => ShowPlace((int)MathF.Ceiling(place)), Node)
            .SetEase(Ease.InSine);

    public override void ShowComplete()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Event_Leaderboardstop");
        Node.Find<Particles>("vfx_Item")!.Emit(30);
    }

    private void ShowPlace(int place)
    {
        var hasMedal = place <= Medals.Length;
        Node.Find("Item/RankBg")!.Active = hasMedal;
        Node.Find("Item/RankNormal")!.Active = !hasMedal;
        // Place 1 takes Medals[0], so places must start at 1.
        if (hasMedal)
            Node.Find<Image>("Item/RankBg")!.Show("events/slots/rank-medal-" + Medals[place - 1]);
        Node.Find<Label>("Item/Rank")!.Text = $"{place}";
    }
}

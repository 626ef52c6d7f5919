using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Cooking;

namespace Game.Events.Cooking;

// A dish on the stove. All of it is show: ingredients and points have changed hands at the press.
public sealed partial class UIMain
{
    private Button cookBtn = null!;
    private bool isCooking;

    public GameObject? GetCookBtn() => cookBtn.Interactable ? cookBtn.Node : null;

    public void OnClickCookCall()
    {
        if (!isCooking && !IsClosing && currentSelectBook is { } recipe && Contest.Cook(recipe))
            StartRoutine(Serve(recipe));
    }

    // Only the throw takes her hands: she may go on as soon as the dish is done.
    private IEnumerator Serve(CookBook recipe)
    {
        isCooking = GetItem("Blocker").Active = true;
        var (pan, chef) = (GetItem<Animator>(Middle + "Pan"), GetItem<Character>("Root/RightGroup/Chef"));
        chef.Play("point", loop: false);
        AudioManager.Instance.PlaySound("sfx_Level_Make");
        GetItem(Middle + "Flame").ScaleTo(new Vector2(1.12f, 1.4f), 0.2f);
        Tween? last = null;
        foreach (var plate in foodCells)
            last = plate.Cook(GetItem(Middle + "Pan/Inside"));
        ShowStock();
        yield return last;

        isCooking = GetItem("Blocker").Active = false;
        pan.Play("serve");
        GetItem<Particles>(Middle + "Pan/Splash").Emit(12);
        GetItem<Particles>(Middle + "Pan/Puff").Emit(12);
        GetItem(Middle + "Flame").ScaleTo(1, 0.3f);
        chef.Play("happy");
        var dish = UIClaimFood.Create(recipe, pan.Node.CanvasMiddle, GetItem(Left + "Progress/CurrentLevel").CanvasMiddle);
        while (dish && dish.mIsOpen)
            yield return null;
        chef.Play("idle");
        OnPointsChange();

        // A new page waits until she can see it.
        yield return Wait.Seconds(BarSeconds);
        while (!IsOnTop)
            yield return null;
        if (shownLevel != Contest.Kitchen.Level)
            ShowNewPage();
    }

    private void OnPointsChange()
    {
        shownScore = Contest.Kitchen.Score;
        GetItem(Left + "Progress/CurrentLevel/Icon").PunchScale(0.3f, 0.4f);
        rankEntrance.ChangeRank();
        ShowProgress(BarSeconds);
        var rank = Contest.GetStorageRank();
        if (Contest.IsActivityActive() && (rank.PlayerLastRank != rank.PlayerRank || Contest.DueStage is not null))
            Contest.OpenRank(autoClose: true);
    }
}

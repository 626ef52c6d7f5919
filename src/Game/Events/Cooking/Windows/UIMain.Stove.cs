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
    private const float ThrowEvery = 0.1f;
    private const float BoilSeconds = 0.85f;
    private const float AdmirePage = 1.6f;

    private Button cookBtn = null!;
    private bool isCooking;

    public GameObject? GetCookBtn() => cookBtn.Interactable ? cookBtn.Node : null;

    public void OnClickCookCall()
    {
        if (!isCooking && !IsClosing && currentSelectBook is { } recipe && Contest.Cook(recipe))
            StartRoutine(Serve(recipe));
    }

    private IEnumerator Serve(CookBook recipe)
    {
        isCooking = GetItem("Blocker").Active = true;
        var (pan, chef) = (GetItem<Animator>(Middle + "Pan"), GetItem<Character>("Root/RightGroup/Chef"));
        chef.Play("point", loop: false);
        Tween? last = null;
        foreach (var plate in foodCells)
        {
            last = plate.Cook(GetItem(Middle + "Pan/Inside"), OnStartCooking);
            yield return Wait.Seconds(ThrowEvery);
        }
        yield return last;
        pan.Play("boil");
        GetItem(Middle + "Flame").ScaleTo(new Vector2(1.12f, 1.4f), 0.2f);
        AudioManager.Instance.PlaySound("sfx_Level_Make");
        yield return Wait.Seconds(BoilSeconds);
        pan.Play("serve");
        GetItem(Middle + "Flame").ScaleTo(1, 0.3f);
        GetItem<Particles>(Middle + "Pan/Puff").Emit(12);
        chef.Play("happy");
        var dish = UIClaimFood.Create(recipe, pan.Node.CanvasMiddle, GetItem(Left + "Progress/CurrentLevel").CanvasMiddle);
        while (dish && dish.mIsOpen)
            yield return null;
        chef.Play("idle");
        yield return OnPointsChange();
        isCooking = GetItem("Blocker").Active = false;
        var rank = Contest.GetStorageRank();
        if (Contest.IsActivityActive() && (rank.PlayerLastRank != rank.PlayerRank || Contest.DueStage is not null))
            Contest.OpenRank(autoClose: true);
    }

    private void OnStartCooking()
    {
        GetItem<Particles>(Middle + "Pan/Splash").Emit(6);
        AudioManager.Instance.PlaySound("Solitaire_Pop01");
    }

    private IEnumerator OnPointsChange()
    {
        shownScore = Contest.Kitchen.Score;
        GetItem(Left + "Progress/CurrentLevel/Icon").PunchScale(0.3f, 0.4f);
        rankEntrance.ChangeRank();
        ShowProgress(BarSeconds);
        ShowStock();
        yield return Wait.Seconds(BarSeconds);
        if (shownLevel == Contest.Kitchen.Level)
            yield break;
        ShowNewPage();
        yield return Wait.Seconds(AdmirePage);
    }
}

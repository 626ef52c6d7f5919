using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Cooking;
using Game.UI;

namespace Game.Events.Cooking;

// A dish on the stove. This is animation only: ingredients and points have changed already.
public sealed partial class UIMain
{
    // The same value as in the tree.
    private const float FlameScale = 0.84f;

    private Button cookBtn = null!;
    private GameObject vessel = null!;
    private bool isCooking;

    public GameObject? GetCookBtn() => cookBtn.Interactable ? cookBtn.Node : null;

    public void OnClickCookCall()
    {
        if (isCooking || IsClosing || currentSelectBook is not { } recipe)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        LayOutAtOnce(recipe);
        if (Contest.Cook(recipe))
            StartRoutine(Serve(recipe));
        Once.Run(ref whenOut);
    }

    /// <summary>Puts the vessel of that recipe on the stove.</summary>
    private void SetOut(CookBook recipe)
    {
        var all = GetItem(Middle + "Pan");
        vessel = all.TryFind(recipe.Vessel) ?? all.Children[0];
        foreach (var each in all.Children)
            each.Active = each == vessel;
        if (vessel.TryFind("Food"))
            CookingLook.Picture(vessel, "Food", recipe.Filling);
        else
            foreach (var other in Contest.CookbookDic.Values)
                if (other.Vessel == recipe.Vessel && other.Filling.Length > 0)
                    vessel.Find(other.Filling)!.Active = other.Filling == recipe.Filling;
        ShowFlame();
    }

    // A cold dish stands on a board and needs no flame.
    private void ShowFlame() => GetItem(Middle + "Flame").Active = wasOpen && !vessel.TryFind("Board");

    // Buttons are blocked until the dish is done; its points may still be flying then.
    private IEnumerator Serve(CookBook recipe)
    {
        isCooking = true;
        GetItem("Blocker").Active = true;
        var pan = vessel.Get<Animator>()!;
        var chef = GetItem<Character>("Root/RightGroup/Chef");
        chef.Play("point", loop: false);
        pan.Play("boil");
        GetItem(Middle + "Flame").ScaleTo(new Vector2(1.12f, 1.4f) * FlameScale, 0.2f);
        Tween? last = null;
        foreach (var plate in foodCells)
            last = plate.Cook(vessel.Find("Inside")!);
        ShowStock();
        yield return last;

        pan.Play("serve");
        vessel.Find<Particles>("Splash")!.Emit(8);
        vessel.Find<Particles>("Puff")!.Emit(4);
        GetItem(Middle + "Flame").ScaleTo(FlameScale, 0.3f);
        chef.Play("happy");
        isCooking = false;
        GetItem("Blocker").Active = false;
        var dish = UIClaimFood.Create(recipe, pan.Node.CanvasMiddle, GetItem(Left + "Progress/CurrentLevel").CanvasMiddle);
        while (dish && dish.mIsOpen)
            yield return null;
        chef.Play("idle");
        OnPointsChange();

        // The bar runs full once for each new level.
        yield return Wait.Seconds(BarSeconds);
        while (shownLevel < Contest.Kitchen.Level)
        {
            ShowNextLevel();
            yield return Wait.Seconds(BarSeconds);
        }
    }

    private void OnPointsChange()
    {
        shownScore = Contest.Kitchen.Score;
        GetItem(Left + "Progress/CurrentLevel/Icon").PunchScale(0.3f, 0.4f);
        rankEntrance.ChangeRank();
        ShowProgress(BarSeconds);
        var rank = Contest.GetStorageRank();
        if (Contest.IsActivityActive() && rank.PlayerLastRank != rank.PlayerRank)
            Contest.OpenRank(autoClose: true);
    }
}

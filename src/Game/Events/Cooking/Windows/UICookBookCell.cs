/*
 * Shows one recipe as a card and reports taps on it. Create takes the card at that index in the
 * list and Init fills it for the recipe, so a card can pass from one recipe to another. ShowState
 * then sets the background and the lock, and has to be called whenever the choice changes. Whether
 * the recipe is unlocked is asked of the model each time.
 */
using Engine;
using Engine.UI;
using Game.Config;
using Game.Config.Cooking;
using Game.UI;
using static Game.Events.Cooking.CookingLook;

namespace Game.Events.Cooking;

/// <summary>A recipe in the cook book. A locked one can be looked at, and says how many points are missing.</summary>
public sealed class UICookBookCell : Component
{
    private static readonly Color Locked = Color.Parse("#A8A8A8");

    private CookBook _cookBook = null!;

    private static CookingModel Contest => CookingModel.Instance;

    private bool IsUnlocked => Contest.IsUnlockCookBookGroup(_cookBook.Group);

    public static UICookBookCell Create(ScrollView scroll, int bookIndex, CookBook cookBook, Action<int> onSelectCookbook)
    {
        var cell = Reuse<UICookBookCell>("UICookBookCell", scroll.Content!, bookIndex);
        cell.Init(cookBook, onSelectCookbook);
        return cell;
    }

    public void Init(CookBook cookBook, Action<int> onSelectCookbook)
    {
        _cookBook = cookBook;
        Picture(Node, "Icon", cookBook.Icon, isGrey: !IsUnlocked);
        Picture(Node, "PointLogo", "points", isGrey: !IsUnlocked);
        Node.Find<Label>("Name")!.Key = cookBook.Name;
        var points = Node.Find<Label>("Num")!;
        points.Text = $"{cookBook.Points}";
        points.Color = IsUnlocked ? Color.White : Locked;
        Get<Button>()!
            .OnClick(() =>
            {
                onSelectCookbook(cookBook.Id);
                TellWhenItOpens();
            });
    }

    private void TellWhenItOpens()
    {
        // Unlock levels count from 1 and the kitchen's levels from 0, hence the minus one. If the
        // goal of that level is 100 and the score is 70, the tip says 30.
        if (!IsUnlocked && !TipPress.HasClosed(Node))
            TipBoxController.ShowTopTip(
                LocalizationManager.Say(
                    _cookBook.LockTip,
                    Contest.Kitchen.GoalOf(_cookBook.UnlockLevel - 1) - Contest.Kitchen.Score
                ),
                Node,
                30,
                -56
            );
    }

    public void ShowState(int? chosenId)
    {
        // One of the three backgrounds is active: being chosen goes before being locked, while the
        // lock itself stays. With null no card is chosen.
        var isChosen = chosenId == _cookBook.Id;
        Node.Find("BGCheck")!.Active = isChosen;
        Node.Find("BGNormal")!.Active = !isChosen && IsUnlocked;
        Node.Find("BGLock")!.Active = !isChosen && !IsUnlocked;
        Node.Find("Lock")!.Active = !IsUnlocked;
    }
}

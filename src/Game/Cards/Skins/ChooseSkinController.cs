using System.Globalization;
using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Store;
using Game.UI;
using static Game.Guide.QZ7GameGuideType;

namespace Game.Cards.Skins;

/// <summary>The wardrobe of the cards: a tap puts a skin on, or tells how it is earned.</summary>
[WindowPath(AssetPath)]
public sealed class ChooseSkinController : UIWindow
{
    public const string AssetPath = "Osk3UI/Setting/ChooseSkin";

    private const int Columns = 4;

    private const string Content = "Root/ChooseGroup/Viewport/Content", Chosen = "Solitair_ChapterClick";

    private readonly HashSet<int> downloadingSkins = [];
    private readonly List<GameObject> itemList = [];
    private List<CardSkin> shown = [];
    private CardSkinType currentType;

    public static ChooseSkinController? Opened => UIManager.Instance.GetOpenedWindowByPath<ChooseSkinController>(AssetPath);

    private static CardSkinModel Model => CardSkinModel.Instance;

    private static QZ7GameGuideManager Guides => QZ7GameGuideManager.Instance;

    private CardSkin? LastAvailable => shown.FindAll(static row => Model.OwnSkin(row.Id)) is { Count: > 1 } owned
        ? owned.FindLast(row => row.Id != Model.GetCurrentSkinIdByType(currentType)) : null;

    public GameObject GetButtonRoot() => GetItem("Root/ButtonObject");

    /// <summary>The cell of a skin that she owns and does not wear.</summary>
    public GameObject? GetLastAvailableItem() => LastAvailable is { } row ? itemList[shown.IndexOf(row)] : null;

    public void RefreshUI(CardSkinType type)
    {
        (currentType, shown) = (type, Model.SkinsOf(type));
        while (itemList.Count <= shown.Count) Adopt(GameObject.Instantiate(itemList[0], GetItem(Content)));
        foreach (var (i, cell) in itemList.Index())
        {
            cell.Active = i <= shown.Count;
            if (cell.Active) Fill(cell, shown.ElementAtOrDefault(i));
        }
        // A few stand in a square.
        GetItem<GridLayout>(Content).Columns = shown.Count < Columns ? Columns / 2 : Columns;
        foreach (var side in CardSkinModel.SkinTypes) GetItem($"Root/ButtonObject/{side}/BG").Active = side == type;
        var worn = Model.GetCurrentSkinConfigs();
        var (front, back) = (worn[0], worn[1]);
        if (front is not null) CardFaces.Dress(GetItem("Root/Preview/Face"), front.ResId);
        if (back is not null) Array.ForEach(["Left", "Right"], place => GetItem<Image>("Root/Preview/" + place).Show(back.ResId));
    }

    protected override void PrivateAwake()
    {
        Adopt(GetItem(Content + "/SkinItem"));
        BindClick("Root/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        foreach (var side in CardSkinModel.SkinTypes)
        {
            BindClick($"Root/ButtonObject/{side}", () =>
            {
                if (side == currentType) return;
                RefreshUI(side);
                AudioManager.Instance.PlaySound(Chosen);
            });
        }
    }

    protected override void AddEventListener()
    {
        AddEvent(EventEnum.OnCardSkinUpdate, _ => RefreshUI(currentType));
        AddEvent(EventEnum.GUIDE_GAME_GUIDE_EVENT, message =>
        {
            if (message is GameGuideTypeEvent { guideType: GameGuideTypeEnum.CardSkinChoose }) Click(LastAvailable);
            Teach();
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        RefreshUI(CardSkinType.Back);
        if (UIMainGroupController.Instance is null) return;
        QZ7Utils.EnableBlur(true);
        UIMainGroupController.HideOtherUIForPopPanel();
        Teach();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        QZ7Utils.EnableBlur(false);
        if (UIMainGroupController.Instance is not null) UIMainGroupController.TryAnimShow(this);
    }

    private void Teach()
    {
        if (!Model.HasChoice || Guides.CheckGuideIsRunning() || Guides.DoGuide(CardSkinSwitch, CardSkinEnter)) return;
        if (LastAvailable is null || !Guides.DoGuide(CardSkinChoose, CardSkinSwitch)) Guides.DoGuide(CardSkinEnd, CardSkinChoose);
    }

    private void Adopt(GameObject cell)
    {
        var index = itemList.Count;
        itemList.Add(cell);
        BindClick("Root", () => Click(shown.ElementAtOrDefault(index)), parent: cell);
        BindClick("Root/Lock/Button", () => Unlock(shown[index]), parent: cell);
    }

    /// <summary>Without a row the cell promises more.</summary>
    private void Fill(GameObject cell, CardSkin? row)
    {
        var isLocked = row is null || !Model.OwnSkin(row.Id);
        var (isThere, unlock) = (row is null || Model.IsSkinResOk(row.Id), row is not null && isLocked ? UnlockOf(row) : null);
        cell.Name = row?.Id.ToString(CultureInfo.InvariantCulture) ?? "coming";
        Switch("Chosen", row?.Id == Model.GetCurrentSkinIdByType(currentType));
        Switch("Lock", isLocked);
        Switch("Lock/Tag", row is null);
        Switch("DownloadGroup", !isThere);
        if (Switch("Lock/Condition", unlock is { Icon.Length: > 0 })) GetItem<Image>("Root/Lock/Condition", cell).Show(unlock!.Icon);
        if (Switch("Lock/Button", unlock is { UseButton: true }))
            GetItem<Label>("Root/Lock/Button/Label", cell).Text = CommonUtils.GetLocalizedPriceString(row!.UnlockParameters.FirstOrDefault());
        Switch("Icon", row is { SideType: (int)CardSkinType.Back } && isThere);
        Switch("Face", row is { SideType: (int)CardSkinType.Front } && isThere);
        GetItem<Label>("Root/Name", cell).Text = row is null || unlock is { UseButton: true } ? "" : CaptionOf(row);
        if (row is null) return;
        Switch("DownloadGroup/Cloud", !Switch("DownloadGroup/Loading", downloadingSkins.Contains(row.Id)));
        if (!isThere) return;
        if (currentType == CardSkinType.Front) CardFaces.Dress(GetItem("Root/Face", cell), row.ResId);
        else GetItem<Image>("Root/Icon", cell).Show(row.ResId);

        bool Switch(string part, bool on) => GetItem("Root/" + part, cell).Active = on;
    }

    private void Click(CardSkin? row)
    {
        if (row is null) return;
        if (!Model.IsSkinResOk(row.Id)) Download(row.Id);
        else if (!Model.OwnSkin(row.Id)) ShowHint(row);
        else if (row.Id != Model.GetCurrentSkinIdByType(currentType) && Model.UseSkin(row.Id)) AudioManager.Instance.PlaySound(Chosen);
    }

    private void Download(int skinId)
    {
        if (!downloadingSkins.Add(skinId)) return;
        RefreshUI(currentType);
        Model.StartDownloadSkin(skinId, _ => downloadingSkins.Remove(skinId));
    }

    private void Unlock(CardSkin row)
    {
        if (row.UnlockType == (int)CardSkinUnlockType.IAP) StoreModel.Instance.Purchase(row.UnlockParameters[0]);
        else ShowHint(row);
    }

    private void ShowHint(CardSkin row)
    {
        if (UnlockOf(row) is { } unlock) TipBoxController.ShowTip(unlock.Text, GetItem("Root", itemList[shown.IndexOf(row)]));
    }

    private static CardSkinUnlock? UnlockOf(CardSkin row) => QZ7CfgGameConfigManager.Instance.CardSkinUnlockList.Find(way => way.UnlockType == row.UnlockType);

    /// <summary>Its name once it is hers; until then, where it waits.</summary>
    private static string CaptionOf(CardSkin row)
    {
        var texts = LocalizationManager.Instance;
        var isLocked = !Model.OwnSkin(row.Id);
        if (isLocked && CardSkinModel.LevelOf(row) is { } passId) return texts.GetLocalizedStringWithFormat("UI_cardskin_level", passId % 1000);
        if (isLocked && row.UnlockType == (int)CardSkinUnlockType.Golden) return texts.GetLocalizedString("UI_cardskin_season");
        return texts.GetLocalizedString(isLocked && row.UnlockType == (int)CardSkinUnlockType.Login ? "UI_cardskin_daily" : $"UI_cardskin_name_{row.Id}");
    }
}

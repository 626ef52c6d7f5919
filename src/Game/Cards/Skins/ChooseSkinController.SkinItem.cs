/*
 * Fills one cell of the skin list and answers the taps on it. SetItem runs again whenever the list
 * is redrawn, and a cell may then stand for another skin, so it switches the parts on or off anew
 * and keeps the row and its unlock entry for later taps. A tap on the cell goes to Click, which
 * downloads, hints or wears; a tap on the lock's button goes to Unlock, which buys or hints.
 * Neither redraws the cell: the controller does that, through its download handler or on the
 * model's update event.
 */
using Engine;
using Engine.UI;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Skins;

public sealed partial class ChooseSkinController
{
    /// <summary>One skin in the list. Without a row the cell says that more skins will come.</summary>
    public sealed class SkinItem : UIGameObjectWrapper
    {
        private readonly Action<int> downloadHandler;
        /// <summary>
        /// Null before the first SetItem and in the cell that announces more skins, so taps must
        /// expect it.
        /// </summary>
        private CardSkin? cfg;
        private CardSkinUnlock? unlockCfg;

        internal SkinItem(GameObject cell, Action<int> download)
            : base(cell)
        {
            downloadHandler = download;
            // Only putting a skin on is heard, and that has a sound of its own.
            BindButton("Root", Click)!.Sound = "";
            BindButton("Root/Lock/Button", Unlock)!.Sound = "";
        }

        private bool IsWorn => cfg is not null && cfg.Id == Model.GetCurrentSkinIdByType((CardSkinType)cfg.SideType);

        /// <summary>
        /// Takes null for the row of the last cell, which then counts as locked and shows neither
        /// caption nor button.
        /// </summary>
        public void SetItem(CardSkin? row, bool isDownloading)
        {
            var isLocked = row is null || !Model.OwnSkin(row.Id);
            cfg = row;
            Name = row is null ? "coming" : $"{row.Id}";
            // Stays null for an owned skin, for the cell without a row and for a way that the
            // table does not list. Then there is no condition icon, no button and no hint.
            unlockCfg = isLocked
                ? QZ7CfgGameConfigManager.Instance.CardSkinUnlockList.Find(way => way.UnlockType == row?.UnlockType)
                : null;
            Switch("Chosen", IsWorn);
            ShowPicture(row, isDownloading);
            // Written for both sides and both ways, because the cell may have shown a locked skin
            // before.
            foreach (var picture in GetItem("Root/Face")!.GetBelow<Image>().Append(GetItem<Image>("Root/Icon")!))
                picture.Grey = isLocked;
            Switch("Lock", isLocked);
            Switch("Lock/Tag", row is null);
            Switch("Lock/Lock", row is null);
            var icon = unlockCfg?.Icon ?? "";
            Switch("Lock/Condition", icon.Length > 0);
            if (icon.Length > 0)
                GetItem<Image>("Root/Lock/Condition")!.Show(icon);
            // True only with a row, since an unlock entry is found by the row's type; that is why
            // the row may be used below without a check.
            var hasButton = unlockCfg is { UseButton: true };
            Switch("Lock/Button", hasButton);
            if (hasButton)
            {
                var isSold = row!.UnlockType == (int)CardSkinUnlockType.IAP;
                Switch("Lock/Button/Icon", !isSold);
                GetItem<Label>("Root/Lock/Button/Content")!.Text = isSold
                    ? CommonUtils.GetLocalizedPriceString(row.UnlockParameters.FirstOrDefault())
                    : WayTo(row);
            }
            // An owned skin shows its name alone, and a locked one without a button shows its name
            // and the way to it. With a button both texts are emptied, as the button carries its
            // own.
            var hasCaption = row is not null && !hasButton;
            GetItem<Label>("Root/Name")!.Key = hasCaption ? $"UI_cardskin_name_{row!.Id}" : "";
            GetItem<Label>("Root/Way")!.Text = hasCaption && isLocked ? WayTo(row!) : "";
        }

        private void ShowPicture(CardSkin? row, bool isDownloading)
        {
            // No row counts as there, so that cell offers no download; its missing side then makes
            // both isBack and isFront false.
            var isThere = row is null || Model.IsSkinResOk(row.Id);
            Switch("DownloadGroup", !isThere);
            Switch("DownloadGroup/Loading", isDownloading);
            Switch("DownloadGroup/Cloud", !isDownloading);
            var isBack = isThere && row?.SideType == (int)CardSkinType.Back;
            var isFront = isThere && row?.SideType == (int)CardSkinType.Front;
            Switch("Icon", isBack);
            Switch("Face", isFront);
            if (isBack)
                GetItem<Image>("Root/Icon")!.Show(row!.ResId);
            if (isFront)
                CardFaces.Dress(GetItem("Root/Face")!, row!.ResId);
        }

        public void Click()
        {
            if (cfg is null)
                return;
            // The pictures come first, even for a skin that she does not own: the first tap
            // fetches them, and only a tap after they have arrived gives the hint or puts the skin
            // on.
            if (!Model.IsSkinResOk(cfg.Id))
                downloadHandler(cfg.Id);
            else if (!Model.OwnSkin(cfg.Id))
                ShowHint();
            else if (Model.UseSkin(cfg.Id))
                AudioManager.Instance.PlaySound(TapSound);
        }

        private void Switch(string part, bool on) => GetItem("Root/" + part)!.Active = on;

        private void Unlock()
        {
            // Without a row the way is null and falls through to ShowHint, which stays silent
            // because there is no unlock entry either.
            var way = (CardSkinUnlockType?)cfg?.UnlockType;
            if (way == CardSkinUnlockType.IAP)
                CardPlayerModle.Instance.Shop.Buy(cfg!.UnlockParameters[0]);
            else if (way is not (CardSkinUnlockType.Coin or CardSkinUnlockType.GetFree))
                ShowHint();
        }

        private void ShowHint()
        {
            if (unlockCfg is not null)
                CommonTipsCtrl.Instance.OpenTopTip(unlockCfg.Text);
        }

        /// <summary>How the player gets a skin that she does not have, in two or three words.</summary>
        private static string WayTo(CardSkin row) =>
            (CardSkinUnlockType)row.UnlockType switch
            {
                CardSkinUnlockType.Level => LocalizationManager.Say(
                    "UI_cardskin_level",
                    CardPassModle.NumberOf(CardSkinModel.PassIdOf(row) ?? 0)
                ),
                CardSkinUnlockType.Golden => Label.Translate("UI_cardskin_season"),
                CardSkinUnlockType.Login => Label.Translate("UI_cardskin_daily"),
                _ => "",
            };
    }
}

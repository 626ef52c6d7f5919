/*
 * Shows one hotel of the list, either open with its stars, name and pictures, or locked with the
 * condition that opens it. Rows hands entries over hidden, so Show and ShowUnlock each set the
 * lock state first and make the node visible last.
 */
using Engine.UI;
using Game.Config.Hotel;
using Game.Frame;

namespace Game.Hotel;

/// <summary>A hotel in the list; a tap turns to its spread.</summary>
public sealed class JournalHotelItemUI : JournalPart
{
    public void Show(HotelReputation? reputationInfo)
    {
        // Without a row the entry returns untouched, and so stays hidden if it was.
        if (reputationInfo is not { } row)
            return;
        SwitchLock(false);
        new JournalStarObj(Node.Find("StarGroup")!).ShowStar(row.Level);
        Say("HotelName/text", HotelConfigManager.Instance.MapConfigDic[row.MapId].MapName);
        ShowPicture("HotelName/Logo", JournalController.JournalIconAtlas, row.HotelImage);
        Get<Image>()!.Sprite = HotelUtils.GetSprite(JournalController.JournalImageAtlas, row.HotelBackImage);
        Get<Button>()!.OnClick(() => EventDispatcher.Queue(EventEnum.OnClickJournalHotelItem, row));
        Node.Active = true;
    }

    /// <summary>Shows it as locked, and what opens it.</summary>
    public void ShowUnlock(string condition = "UI_journal_locked")
    {
        SwitchLock(true);
        Say("Unlock/Text", condition);
        Node.Active = true;
    }

    public void SwitchLock(bool lockValue)
    {
        foreach (var part in Node.Children)
        {
            // Locked leaves just the Unlock child active; unlocked leaves all children but that
            // one. The button follows, so a locked hotel takes no taps.
            var isForLocked = part.Name == "Unlock";
            part.Active = isForLocked == lockValue;
        }
        Get<Button>()!.Interactable = !lockValue;
    }
}

/*
 * Keeps a flag for each id, loaded from Preferences at the first use and written back as a whole
 * with every change.
 */
using System.Text.Json;
using Engine.Data;

namespace Game.Social;

/// <summary>Which letters and gifts were opened on this computer.</summary>
internal sealed class ReadMarks
{
    private Dictionary<string, bool> StateDic => field ??= Load();

    public bool IsEmpty => StateDic.Count == 0;

    public bool this[string id]
    {
        get => StateDic.GetValueOrDefault(id);
        set
        {
            StateDic[id] = value;
            Preferences.SetString(MailService.MAIL_READ_STATE, JsonSerializer.Serialize(StateDic));
        }
    }

    /// <summary>
    /// A missing entry is read as an empty object. Broken text also gives an empty table, so
    /// everything counts as unread again.
    /// </summary>
    private static Dictionary<string, bool> Load()
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, bool>>(Preferences.GetString(MailService.MAIL_READ_STATE, "{}"))
                ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}

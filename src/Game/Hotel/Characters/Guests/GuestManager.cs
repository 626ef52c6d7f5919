using Engine;

namespace Game.Hotel;

/// <summary>Picks a guest's looks and car from the group, and lets the guest be heard.</summary>
public sealed class GuestManager(HotelFloor floor)
{
    /// <summary>With <paramref name="removeDuplicate"/> a look that no guest in the hotel has, if there is one.</summary>
    public string GetGuestAvatar(int groupId, bool removeDuplicate)
    {
        var all = floor.Tables.GetGuestGroupConfigById(groupId)?.AvatarGroup ?? [];
        var unused = all.FindAll(name => !floor.AllGuestsInMap.Exists(guest => guest.AvatarName == name));
        return Pick(removeDuplicate && unused.Count > 0 ? unused : all, groupId);
    }

    public string GetViechleAvtar(int groupId) => Pick(floor.Tables.GetGuestGroupConfigById(groupId)?.Viechles ?? [], groupId);

    public void PlayHappyLeaveSound(string avaterName) => floor.Tell(new(HappeningKind.Voice, Amount: 1, Name: avaterName));

    public void PlaySighSound(string avaterName) => floor.Tell(new(HappeningKind.Voice, Name: avaterName));

    private string Pick(List<string> names, int groupId)
    {
        if (names.Count > 0)
            return floor.Dice.Pick(names);
        Log.Error($"Guest group {groupId} of map {floor.Tables.Map.MapId} has no looks or no car to pick from.");
        return "";
    }
}

namespace Game.Config.General;

/// <summary>
/// The faces of the regular guests. They have a file of their own, so that a new game file need not contain them.
/// </summary>
public sealed class GuestPortraitConfigManager : ConfigManager<GuestPortraitConfigManager>
{
    public GuestPortraitConfigManager()
        : base("Configs/QZ7/guestportrait") => Sheet<GuestPortrait>("guestportrait", rows => GuestPortraitList = rows);

    public List<GuestPortrait> GuestPortraitList { get; private set; } = [];
}

using Engine;
using Engine.UI;
using Game.Hotel;
using static Protocol.BiEventQuillane.Types;

namespace Game.Profile;

/// <summary>
/// The field for the player's name, and the line below it that says what is wrong with one. What she typed stays.
/// </summary>
internal sealed class NameField
{
    private readonly InputField input;
    private readonly Label fault;

    public NameField(GameObject group, Action submit)
    {
        input = group.Find<InputField>("InputField")!;
        fault = group.Find<Label>("Fault")!;
        input.Text = UserProfileModel.Instance.GetNickName();
        // An empty field is no mistake while the player is typing. The name that she has stays allowed, whatever the rules are now.
        input.Changed += _ => Say(Typed.Length > 0 && !IsUnchanged ? NickName.FaultOf(Typed) : null);
        input.Submitted += submit;
    }

    private string Typed => input.Text.Trim();

    private bool IsUnchanged => Typed == UserProfileModel.Instance.GetNickName();

    /// <summary>Saves the text as the player's name; false when it is not allowed.</summary>
    public bool TrySave()
    {
        if (IsUnchanged)
            return true;
        var wrong = NickName.FaultOf(Typed);
        Say(wrong);
        if (Typed.Length > 0)
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventProfileNameChange, Typed, (wrong is null).ToString());
        if (wrong is null)
            UserProfileModel.Instance.SetNickName(Typed);
        else
            input.Focus();
        return wrong is null;
    }

    private void Say(string? key) => fault.Key = key ?? "";
}

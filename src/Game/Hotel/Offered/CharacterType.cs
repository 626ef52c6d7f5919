namespace Game.Hotel;

/// <summary>Staff or guest.</summary>
public enum CharacterType
{
    EMPLOYEE,
    GUEST,
}

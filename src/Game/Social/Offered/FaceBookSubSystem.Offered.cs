namespace Game.Social;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class FaceBookSubSystem
{
    public void RegisterLogin(Action<bool> listener) => onLogin += listener;

    public void UnRegisterLogin(Action<bool> listener) => onLogin -= listener;

    public void RegisterLogout(Action<bool> listener) => onLogout += listener;

    public void UnRegisterLogout(Action<bool> listener) => onLogout -= listener;

    /// <summary>Whether joining was begun since this was last asked.</summary>
    public bool BindingMark()
    {
        var mark = bindingMark;
        bindingMark = false;
        return mark;
    }
}

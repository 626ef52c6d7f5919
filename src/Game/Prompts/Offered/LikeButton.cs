using Game.Social;
using Game.UI;

namespace Game.Prompts;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>A button that opens a like-us window.</summary>
public abstract class LikeButton(string window) : ClubButton
{
    public override void OnClick() => UIManager.Instance.OpenWindow(window, UIWindowType.Normal);
}

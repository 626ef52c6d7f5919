namespace Game.UI;

public sealed partial class UIManager
{
    /// <summary>Covers everything while one screen is taken down and the next is not yet there.</summary>
    public void ShowLoading() => UIRoot.Instance.mUILoading.Active = true;

    /// <summary>Starts the drawing orders of windows from the beginning.</summary>
    public void ClearCanvasOrder() => UIRoot.Instance.InitCanvasesOrder();
}

namespace Game.Hotel;

/// <summary>One world, as its window sees it.</summary>
public interface IWorldMap
{
    void OnOpenWindow(int cid, int chooseMapId, bool showArrive);

    void GoPreBtnClicked();
}

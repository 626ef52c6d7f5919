using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>A hotel on the world map. A tap chooses it, fetches it, or tells why it is locked.</summary>
public sealed class RestaurantCellController : Component
{
    public const string AssetPath = WorldPiece.Folder + "RestaurantCell";

    private const float BubbleSeconds = 3, BubbleFade = 0.5f;

    private GameObject locked = null!, open = null!, guest = null!, downloadPos = null!, bubble = null!;
    private RestaurantDownloadButtonController download = null!;
    private RestaurantNameController banner = null!;
    private bool isSelected, hasFiles;

    public DisplayState CurState { get; private set; }

    public DisplayState PreState { get; private set; }

    public HotelRestaurantModel MapModel { get; private set; } = null!;

    public int MapId => MapModel.StaticData.MapId;

    public Action<int, RestaurantCellController>? ClickedAction { get; set; }

    public GameObject RestaurantIcon => open;

    public static RestaurantCellController? Create(string path, GameObject parent) => WorldPiece.TryCreate<RestaurantCellController>(path, parent);

    public void SetData(HotelRestaurantModel restaurant, Action<RestaurantCellController>? onDownloadEnd)
    {
        MapModel = restaurant;
        download.SetData(restaurant);
        download.OnDownloadFinishedAction = () =>
        {
            RefreshDisplayState(restaurant.IsUnlocked, resReady: true);
            onDownloadEnd?.Invoke(this);
        };
        banner.SetData(restaurant);
        bubble.Find<Label>("Root/BG/Text (TMP)")!.Key = restaurant.StaticData.UnlockMapDesc;
        RefreshDisplayState(restaurant.IsUnlocked, restaurant.IsComingSoon || LevelResVisiter.Instance.IsMapResReady(MapId, true));
    }

    public void RefreshDisplayState(bool unlocked, bool resReady)
    {
        hasFiles = resReady;
        SetDisplayState(unlocked && resReady ? DisplayState.Decorating : DisplayState.Download);
    }

    public void SetDisplayState(DisplayState state)
    {
        if (state != CurState) (PreState, CurState) = (CurState, state);
        ShowOpen(state is not (DisplayState.Unknown or DisplayState.Locked) && MapModel.IsUnlocked);
        downloadPos.Active = state == DisplayState.Download && !hasFiles;
        TryShowNameInfoObj();
    }

    public void SetSelected(bool selected)
    {
        isSelected = selected;
        TryShowNameInfoObj();
    }

    public void TryShowNameInfoObj()
    {
        if (isSelected && CurState is DisplayState.Decorating or DisplayState.Finished) banner.PlayAnimaIn();
        else PlayAnimaOutNameObj();
    }

    public void PlayAnimaOutNameObj() => banner.PlayAnimaOut();

    public void PlayUnlockAnima(Action? onAnimaEnd) => Get<Animator>()!.Play("RestaurantCellUnlock", onAnimaEnd);

    /// <summary>Back to the look that it had before it was locked for the show.</summary>
    public void EndUnlockAnima()
    {
        Get<Animator>()!.Play("Normal");
        SetDisplayState(PreState);
    }

    /// <summary>Opens without the show, in a small burst.</summary>
    public void OpenNextRoomAnim(Action<int>? onFinish)
    {
        SetDisplayState(DisplayState.Decorating);
        UI.EffectManager.PlayEffect("vfx_Feedback_001", Node.CanvasMiddle, 0.8f, () => onFinish?.Invoke(MapId));
    }

    public void Switch() => ShowOpen(true);

    public void MainClicked()
    {
        if (!MapModel.IsUnlocked || MapModel.IsComingSoon) ShowBubble();
        if (downloadPos.Active) download.DownloadBtnClicked();
        else if (MapModel.IsUnlocked) ClickedAction?.Invoke(MapId, this);
    }

    protected override void Awake()
    {
        (locked, open, guest) = (Node.Find("Root/Main/RestaurantLocked")!, Node.Find("Root/Main/RestaurantImg")!, Node.Find("Root/Guest")!);
        downloadPos = Node.Find("Root/DownloadButtonPos")!;
        download = RestaurantDownloadButtonController.Create(downloadPos);
        banner = RestaurantNameController.Create(Node.Find("Root/TimingRewardGeneratorPos")!);
        RestaurantUnlockProgressController.Create(Node.Find("Root/UnlockProgressPos")!).Node.Parent!.Active = false;
        bubble = GameObject.Instantiate(Resources.Load<GameObject>(WorldPiece.Folder + "RestaurantLock")!, locked.Find("Locked"));
        bubble.Active = false;
        Get<Button>()!.OnClick(MainClicked);
    }

    private void ShowOpen(bool isOpen) => locked.Active = !(open.Active = guest.Active = isOpen);

    private void ShowBubble()
    {
        bubble.KillTweens();
        (bubble.Active, bubble.GetOrAdd<Group>().Alpha, bubble.Position) = (true, 1, Vector2.Zero);
        // A hotel at the edge of the screen has its words nearer to the middle.
        var room = Screen.Canvas / 2 - bubble.Find("Root/BG")!.Size * bubble.CanvasScale * 0.55f;
        bubble.CanvasPosition = Vector2.Clamp(bubble.CanvasPosition, -room, room);
        bubble.FadeTo(0, BubbleFade).SetDelay(BubbleSeconds).OnComplete(() => bubble.Active = false);
    }
}

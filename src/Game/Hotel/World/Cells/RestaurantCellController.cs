/*
 * Draws one hotel of the world map and decides what a tap on it does. Initialize builds the
 * download button, the name banner and the lock bubble; SetData must follow before the state is
 * set or a tap comes, since both read MapModel. SetDisplayState is the one place where CurState
 * changes, and it shows or hides the parts by the state, hasFiles and the model's IsUnlocked. An
 * opening show sets Locked, plays PlayUnlockAnima and ends with EndUnlockAnima, which returns to
 * PreState.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>A hotel on the world map. A tap chooses it, fetches it, or tells why it is locked.</summary>
public sealed partial class RestaurantCellController : RestaurantCell
{
    private const float BubbleSeconds = 3;
    private const float BubbleFade = 0.5f;

    private GameObject bubble = null!;
    private RestaurantDownloadButtonController download = null!;
    private RestaurantNameController banner = null!;
    private bool isSelected;
    private bool hasFiles;

    public DisplayState CurState { get; private set; }

    public DisplayState PreState { get; private set; }

    public HotelRestaurantModel MapModel { get; private set; } = null!;

    public int MapId => MapModel.StaticData.MapId;

    public Action<int, RestaurantCellController>? ClickedAction { get; set; }

    public GameObject RestaurantIcon => img_RestaurantImg.Node;

    public static RestaurantCellController? Create(string path, GameObject parent) =>
        WorldPiece.TryCreate<RestaurantCellController>(path, parent);

    public void SetData(HotelRestaurantModel restaurant, Action<RestaurantCellController>? onDownloadEnd)
    {
        MapModel = restaurant;
        download.SetData(restaurant);
        // IsUnlocked is read when the download ends, not now, and the cell is redrawn before
        // onDownloadEnd, so that the callback finds the new CurState.
        download.OnDownloadFinishedAction = () =>
        {
            RefreshDisplayState(restaurant.IsUnlocked, resReady: true);
            onDownloadEnd?.Invoke(this);
        };
        banner.SetData(restaurant);
        bubble.Find<Label>("Root/BG/Text (TMP)")!.Key = restaurant.StaticData.UnlockMapDesc;
        // A hotel that is coming soon counts as having its files, so no download button appears
        // for it.
        RefreshDisplayState(restaurant.IsUnlocked, restaurant.IsComingSoon || LevelResVisiter.Instance.IsMapResReady(MapId));
    }

    public void RefreshDisplayState(bool unlocked, bool resReady)
    {
        hasFiles = resReady;
        SetDisplayState(unlocked && resReady ? DisplayState.Decorating : DisplayState.Download);
    }

    public void SetDisplayState(DisplayState state)
    {
        // Repeating a state must not touch PreState: after Decorating, Locked, Locked it is still
        // Decorating, which EndUnlockAnima needs. The parts below are redrawn even so, because
        // hasFiles or IsUnlocked may have changed.
        if (state != CurState)
        {
            PreState = CurState;
            CurState = state;
        }
        ShowOpen(state is not (DisplayState.Unknown or DisplayState.Locked) && MapModel.IsUnlocked);
        // Download also stands for a locked hotel whose files are here; hasFiles keeps the button
        // away then.
        rtf_DownloadButtonPos.Active = state == DisplayState.Download && !hasFiles;
        TryShowNameInfoObj();
    }

    public void SetSelected(bool selected)
    {
        isSelected = selected;
        TryShowNameInfoObj();
    }

    public void TryShowNameInfoObj()
    {
        if (isSelected && CurState is (DisplayState.Decorating or DisplayState.Finished))
            banner.PlayAnimaIn();
        else
            PlayAnimaOutNameObj();
    }

    public void PlayAnimaOutNameObj() => banner.PlayAnimaOut();

    public void PlayUnlockAnima(Action? onAnimaEnd) => Get<Animator>()!.Play("RestaurantCellUnlock", onAnimaEnd);

    /// <summary>Back to the look that it had before it was locked for the show.</summary>
    public void EndUnlockAnima()
    {
        Get<Animator>()!.Play("Normal");
        SetDisplayState(PreState);
    }

    public override void MainClicked()
    {
        // The bubble says why it is locked. Its files can be fetched all the same.
        if (!MapModel.IsUnlocked || MapModel.IsComingSoon)
            ShowBubble();
        if (rtf_DownloadButtonPos.Active)
            download.DownloadBtnClicked();
        else if (MapModel.IsUnlocked)
            ClickedAction?.Invoke(MapId, this);
    }

    protected override void Initialize()
    {
        download = RestaurantDownloadButtonController.Create(rtf_DownloadButtonPos);
        banner = RestaurantNameController.Create(rtf_NameInfoPos);
        RestaurantUnlockProgressController.Create(rtf_UnlockProgressPos);
        rtf_UnlockProgressPos.Active = false;
        bubble = GameObject.Instantiate(
            Resources.Load<GameObject>(WorldPiece.Folder + "RestaurantLock")!,
            img_RestaurantLocked.Node.Find("Locked")
        );
        bubble.Active = false;
    }

    private void ShowOpen(bool isOpen)
    {
        RestaurantIcon.Active = isOpen;
        rtf_Guest.Active = isOpen;
        img_RestaurantLocked.Node.Active = !isOpen;
    }

    private void ShowBubble()
    {
        // A fade left from an earlier tap would otherwise go on and hide the bubble again.
        bubble.KillTweens();
        bubble.Active = true;
        bubble.GetOrAdd<Group>().Alpha = 1;
        // Back to its anchor first, or the shift from an earlier tap would remain.
        bubble.Position = Vector2.Zero;
        // At the edge of the screen, the text of a hotel is moved towards the middle.
        var room = Screen.Canvas / 2 - bubble.Find("Root/BG")!.Size * bubble.CanvasScale * 0.55f;
        // 0.55 of the size is half plus a small margin: with half a canvas of 960 and a text 400
        // wide at scale 1, room is 740, so a bubble at 900 moves to 740.
        bubble.CanvasPosition = Vector2.Clamp(bubble.CanvasPosition, -room, room);
        bubble.FadeTo(0, BubbleFade).SetDelay(BubbleSeconds).OnComplete(() => bubble.Active = false);
    }
}

using Engine.Drawing;
using Engine.UI;
using Game.Config.Hotel;

namespace Game.Hotel;

public sealed partial class LoverComponent
{
    /// <summary>Sets the time that the open order takes. In the game each work does so when it begins.</summary>
    public void OnGuestCallService() => SetWorkTime(CurServiceGuest);

    public void SetGuest(Guest? guest)
    {
        if (guest is not null)
            TryAddGuest(guest);
    }

    public Image? ItemImageOnTable => FindObject("Item")?.Get<Image>();

    /// <summary>Any baked picture, instead of the goods served last.</summary>
    public void SetItemOnTable(Sprite sprite) => SetItemOnTable(new HotelItemData(new ItemsConfig(), null, sprite.Name));

    public void OnCalledMusician(MusicianComponent musicianStage) => OnCalledMusician();

    public void OnMusicianActing(MusicianComponent musicianStage) { }

    public void OnMusicianFinishedActing(MusicianComponent? musicianStage) => musicianStage?.BackToPlace();
}

/*
 * Finds the download button's parts by path, and in its sealed Awake wires the press to
 * DownloadBtnClicked before it calls Initialize, where a subclass can set its first state.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The button that fetches a hotel, and the bar that takes its place.</summary>
public abstract partial class RestaurantDownloadButton : Component
{
    public Button btn_DownloadBtn => Node.Find<Button>("Root/ButtonGroup/DownloadBtn")!;

    public Slider sld_DownloadingSlider => Node.Find<Slider>("Root/ButtonGroup/DownloadingSlider")!;

    public Label tmt_Text => Node.Find<Label>("Root/ButtonGroup/DownloadingSlider/Text")!;

    public abstract void DownloadBtnClicked();

    protected virtual void Initialize() { }

    protected sealed override void Awake()
    {
        btn_DownloadBtn.OnClick(DownloadBtnClicked);
        Initialize();
    }
}

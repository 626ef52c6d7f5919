/*
 * Finds the parts of a map hotel by their paths in the tree, and leaves the behaviour to a
 * subclass. Awake is sealed: it wires the tap to MainClicked and then calls Initialize, where a
 * subclass does its own setup.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>The parts of a hotel on the world map, and its tap.</summary>
public abstract class RestaurantCell : Component
{
    public Image img_RestaurantLocked => Node.Find<Image>("Root/Main/RestaurantLocked")!;

    public Image img_RestaurantImg => Node.Find<Image>("Root/Main/RestaurantImg")!;

    public GameObject rtf_Guest => Node.Find("Root/Guest")!;

    public GameObject rtf_DownloadButtonPos => Node.Find("Root/DownloadButtonPos")!;

    public GameObject rtf_UnlockProgressPos => Node.Find("Root/UnlockProgressPos")!;

    public GameObject rtf_NameInfoPos => Node.Find("Root/TimingRewardGeneratorPos")!;

    public abstract void MainClicked();

    protected virtual void Initialize() { }

    protected sealed override void Awake()
    {
        Get<Button>()!.OnClick(MainClicked);
        Initialize();
    }
}

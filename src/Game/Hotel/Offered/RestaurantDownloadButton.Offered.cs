/*
 * Looks up parts of the download button by their path in the node tree, again at each read, so the
 * paths must match the tree.
 */
using Engine;
using Engine.UI;

namespace Game.Hotel;

public abstract partial class RestaurantDownloadButton
{
    public Group cgp_ButtonGroup => Node.Find<Group>("Root/ButtonGroup")!;

    public GameObject hlg_Info => Node.Find("Root/ButtonGroup/DownloadBtn/Info")!;

    public Image img_Icon => Node.Find<Image>("Root/ButtonGroup/DownloadBtn/Info/Icon")!;

    public Label tmt_Text_1 => Node.Find<Label>("Root/ButtonGroup/DownloadBtn/Info/Text")!;
}

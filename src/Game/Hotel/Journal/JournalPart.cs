using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>A page of the journal, or something on it.</summary>
public abstract class JournalPart : Component
{
    public void Hide() => Node.Active = false;

    protected T Part<T>(string path)
        where T : Component => Node.Find<T>(path)!;

    protected void Say(string path, string key) => Part<Label>(path).Key = key;

    protected void ShowPicture(string path, string atlas, string name) =>
        Part<Image>(path).Sprite = HotelUtils.GetSprite(atlas, name);

    /// <summary>Makes at least this many rows in a list, all hidden.</summary>
    protected List<T> Rows<T>(string list, string tree, int count)
        where T : JournalPart, new()
    {
        var root = Node.Find(list)!;
        while (root.Children.Count < count)
            GameObject.Instantiate(Resources.Load<GameObject>("UI/Osk3UI/JournalUI/" + tree)!, root).Add<T>();
        var rows = root.GetBelow<T>();
        rows.ForEach(static row => row.Hide());
        return rows;
    }
}

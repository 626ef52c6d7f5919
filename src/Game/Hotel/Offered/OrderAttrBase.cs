namespace Game.Hotel;

// Nothing in the game itself uses this: it is for tables, scripts, partners and the developer menu.
/// <summary>A kind of mark for some of a level's orders, which counts them: see <see cref="OrderAttrManager"/>.</summary>
public abstract class OrderAttrBase
{
    // A field of its own, because a draw counts it down by reference.
    private int remain;

    public abstract OrderAttrType Type { get; }

    public int CountRemain
    {
        get => remain;
        set => remain = value;
    }

    public int CountFinished { get; set; }

    public virtual void OnLevelStart(int levelId) => Clear();

    public virtual void OnLevelEnd(bool success) { }

    public virtual void OnLevelQuit() => Clear();

    public virtual void OnGuestInit(Guest guest) { }

    public virtual void OnOrderGenerate(Guest guest, bool isLoverCall)
    {
        if (!guest.orders.Contains(Type) && guest.Floor.LevelCollection.DrawBonus(ref remain))
            guest.orders.Add(Type);
    }

    public virtual void OnUseMiniTimer(Guest guest) { }

    public virtual void OnOrderStart(Guest guest) { }

    public virtual void OnOrderFinished(Guest guest, Vector3 pos, float delay) => CountFinished++;

    public virtual void OnOrderTimeStop(Guest guest) { }

    public virtual void OnOrderTimeOut(Guest guest) { }

    private void Clear()
    {
        CountRemain = 0;
        CountFinished = 0;
    }
}

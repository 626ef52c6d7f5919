namespace Game.Frame;

/// <summary>Something that is put aside and used again in place of being made anew.</summary>
public interface IRecyclable
{
    void Recycle();

    void Reuse();
}

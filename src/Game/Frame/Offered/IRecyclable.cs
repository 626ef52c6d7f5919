namespace Game.Frame;

/// <summary>An object that is kept and used again.</summary>
public interface IRecyclable
{
    void Recycle();

    void Reuse();
}

namespace Game.Frame;

/// <summary>A scene that can load its windows while a curtain closes over the old one.</summary>
public interface IResPreload
{
    void Preload();
}

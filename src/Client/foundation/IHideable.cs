namespace Zel;

/// <summary>A widget or figure that can hide what it draws and still work.</summary>
public interface IHideable
{
    void SetVisible(bool visible);
}

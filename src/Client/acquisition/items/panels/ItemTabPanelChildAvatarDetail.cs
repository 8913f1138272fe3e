namespace Zel.Acquisition;

/// <summary>A part of a kit, tried on by one of the team.</summary>
public sealed class ItemTabPanelChildAvatarDetail : ItemTabPanelChildWornDetail
{
    protected override void PutOn(UserData club) => club.SetUniformItem(Item.id);
}

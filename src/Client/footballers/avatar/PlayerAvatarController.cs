namespace Zel.PlayerAvatar;

/// <summary>The footballer that a level or a template brings along; its screen fills in who he is.</summary>
public sealed class PlayerAvatarController : AvatarController;

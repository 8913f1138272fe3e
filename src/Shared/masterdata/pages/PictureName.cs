namespace Zel;

/// <summary>Where a picture lies: in a bundle, or without one among what ships with the game.</summary>
public readonly record struct PictureName(string Name, AssetBundleData.Type? Bundle = null);

using Zel.Engine;

namespace Zel;

/// <summary>What the player sees of a download.</summary>
internal sealed record AssetBundleLoaderView(SceneObject Panel, ProgressMeter Meter);

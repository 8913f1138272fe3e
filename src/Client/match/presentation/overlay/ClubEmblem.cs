using Zel.Engine;

namespace Zel.Match;

/// <summary>The emblem of one side of a match.</summary>
internal sealed class ClubEmblem(float size) : Component
{
    public void Show(int emblem) => Object.Add(new NamedPicture
    {
        Picture = EmblemDataManager.Find(emblem)?.Icon ?? new("", null),
        Size = size,
        Sign = "shield",
    });
}

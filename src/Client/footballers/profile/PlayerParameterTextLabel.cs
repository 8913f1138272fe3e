using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Shows one of the captions of <see cref="PlayerInformationText"/>, if wanted each line on a label of its own.</summary>
public sealed class PlayerParameterTextLabel : Component
{
    public required PlayerInformationText.labelIndex index { get; init; }

    public bool splitLabel { get; init; }

    public Label[] labelGroup { get; init; } = [];

    public void ShowTheLabel()
    {
        var text = PlayerInformationText.textData[(int)index];
        if (!splitLabel)
        {
            Get<Label>()?.Text = text;
            return;
        }
        var lines = text.Split('\n');
        for (var i = 0; i < labelGroup.Length; i++) labelGroup[i].Text = i < lines.Length ? lines[i] : "";
    }
}

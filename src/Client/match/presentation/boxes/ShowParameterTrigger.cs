using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Only tells what happens: a line, a board for each man who passes, the counter.</summary>
public sealed class ShowParameterTrigger : ReportBox
{
    protected override IEnumerator Entered(SceneObject actor)
    {
        if (Fits()) Report(actor);
        yield break;
    }
}

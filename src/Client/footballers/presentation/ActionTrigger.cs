using Zel.Engine;

namespace Zel.Footballers;

/// <summary>Tells the presentation that something has entered its box.</summary>
internal sealed class ActionTrigger : Component
{
    protected override void OnEnter(Collider own, Collider other) => Object.GetInParents<PlayerGetScene>()!.GoNextStep(Name);
}

/// <summary>Tells the presentation that its object has arrived.</summary>
internal sealed class ActionPlayer : Component
{
    public void OnComplete() => Object.GetInParents<PlayerGetScene>()!.GoNextStep(Name);
}

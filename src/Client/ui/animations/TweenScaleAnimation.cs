using Zel.Engine;

namespace Zel;

/// <summary>Grows or shrinks its object from one size to another when it starts.</summary>
public sealed class TweenScaleAnimation : Component
{
    public float fromX = 1, fromY = 1, fromZ = 1;
    public float toX = 1, toY = 1, toZ = 1;
    public float time = 1, delay;
    public LoopType loopType;
    public EaseType easeType = EaseType.Linear;
    /// <summary>A method of this object, called at the end.</summary>
    public string onComplete = "";

    protected override void OnStart()
    {
        Object.LocalScale = new(fromX, fromY, fromZ);
        var tween = Object.ScaleTo(new(toX, toY, toZ), time, easeType).After(delay).Looping(loopType);
        if (onComplete.Length > 0) tween.Then(Object, onComplete);
    }
}

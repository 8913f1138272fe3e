using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>Runs one movement that its layout describes, with a fade beside it, and removes its object afterwards.</summary>
public class TweenHelper : Component
{
    public enum Method
    {
        MoveFrom,
        MoveTo,
        ScaleFrom,
        ScaleTo,
        AlphaFrom,
        AlphaTo,
    }

    public enum FadeType
    {
        None,
        In,
        Out,
    }

    /// <summary>A part of the movement: "x", "y", "z" or "alpha" with its value, or "path," and the name of a path to move along.</summary>
    public readonly record struct Element(string key, float value = 0);

    public Method mMethod { get; init; }

    public List<Element> mElements { get; init; } = [];

    public float mDuration { get; init; } = 1;

    public float mDelay { get; init; }

    public EaseType mEaseType { get; init; } = EaseType.Linear;

    public LoopType mLoopType { get; init; }

    public FadeType mFadeType { get; init; }

    public float mFadeDuration { get; init; }

    /// <summary>Removes the object as soon as nothing moves it any more.</summary>
    public bool mIsAutoDestroy { get; init; } = true;

    /// <summary>Otherwise removes it after so many seconds; never if 0.</summary>
    public float mCountToDestroy { get; init; }

    private float mDestroyTimer;

    /// <summary>Makes a copy of a template below another object, at the place that the template gives it.</summary>
    public static SceneObject Create(string template, SceneObject anchor) => World.Current.Create(template, anchor);

    protected override void OnCreate()
    {
        var travel = Travel()?.After(mDelay).Looping(mLoopType);
        if (travel is null || mMethod is not (Method.MoveFrom or Method.MoveTo)) Begin().After(mDelay).Looping(mLoopType);
        if (mFadeType == FadeType.In) Object.AlphaFrom(0, mFadeDuration, withChildren: true).After(mDelay);
        if (mFadeType == FadeType.Out) Object.AlphaTo(0, mFadeDuration, withChildren: true).After(mDelay);
        mDestroyTimer = mCountToDestroy;
    }

    protected override void OnLateFrame()
    {
        if (mIsAutoDestroy ? !Object.HasTweens() : mCountToDestroy > 0 && (mDestroyTimer -= World.Delta) <= 0) Object.Destroy();
    }

    protected override void OnDisable() => Object.Destroy();

    /// <summary>A path takes the place of a move, and carries what scales or fades.</summary>
    private Tween? Travel() => Path() is not { } path ? null :
        mMethod == Method.MoveFrom ? Object.ReturnAlongPath(path, mDuration, mEaseType) : Object.FollowPath(path, mDuration, mEaseType);

    private Tween Begin()
    {
        var vector = new Vector3(Value("x"), Value("y"), Value("z"));
        return mMethod switch
        {
            Method.MoveFrom => Object.MoveFrom(vector, mDuration, mEaseType),
            Method.MoveTo => Object.MoveTo(vector, mDuration, mEaseType),
            Method.ScaleFrom => Object.ScaleFrom(vector, mDuration, mEaseType),
            Method.ScaleTo => Object.ScaleTo(vector, mDuration, mEaseType),
            Method.AlphaFrom => Object.AlphaFrom(Value("alpha"), mDuration, mEaseType, withChildren: true),
            _ => Object.AlphaTo(Value("alpha"), mDuration, mEaseType, withChildren: true),
        };
    }

    private float Value(string key)
    {
        var place = mElements.FindIndex(e => e.key == key);
        return place < 0 ? SceneObject.Keep : mElements[place].value;
    }

    private string? Path() => mElements.Select(e => e.key.Split(',', 2)).FirstOrDefault(key => key is ["path", _])?[1];
}

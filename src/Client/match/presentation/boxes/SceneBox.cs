using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>An unseen box of a scene that acts when a man or the ball enters it, unless the scene is being left.</summary>
public abstract class SceneBox : Component
{
    /// <summary>What a board can show of a man.</summary>
    public enum parameterType { None = -1, Kick, Header, Speed, Toughness, Agility, Assist, Control, Defense, Jump, Saving }

    /// <summary>Nothing more may begin: to be asked again after each wait.</summary>
    public static bool IsLeaving => SceneSkipButton.pushed;

    public CutScene cutScene => field ??= Object.GetInParents<CutScene>() ?? World.Find<CutScene>()!;

    /// <summary>Whether something can be sent along a path.</summary>
    public static bool CheckColliderAndRigidBody(SceneObject target) =>
        target.Get<Collider>() is not null && target.Get<Body>() is not null;

    /// <summary>Runs anew for each who enters.</summary>
    protected abstract IEnumerator Entered(SceneObject actor);

    protected override void OnEnter(Collider own, Collider other)
    {
        if (!IsLeaving) Run(Entered(other.Object));
    }
}

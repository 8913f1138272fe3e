using System.Numerics;
using Zel.Engine;

namespace Zel.ContentBuilder;

/// <summary>The figure in the pose that is being worked out, seen from where he is. A joint's turn is its turn from rest.</summary>
internal sealed class Body
{
    private readonly Skeleton skeleton;
    private readonly Quaternion[] turns;
    private readonly Vector3[] places;

    public Body(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        turns = new Quaternion[skeleton.Count];
        Array.Fill(turns, Quaternion.Identity);
        places = skeleton.Rest.ToArray();
    }

    public Quaternion Turn(string joint) => turns[skeleton.IndexOf(joint)];

    public Vector3 Place(string joint) => places[skeleton.IndexOf(joint)];

    /// <summary>A point that a joint carries, given by its distance from the joint at rest.</summary>
    public Vector3 Beside(string joint, Vector3 distance) => Place(joint) + Vector3.Transform(distance, Turn(joint));

    /// <summary>From one joint to another, at rest.</summary>
    public Vector3 Bone(string from, string to) => skeleton.Rest[skeleton.IndexOf(to)] - skeleton.Rest[skeleton.IndexOf(from)];

    public void MoveHips(Vector3 distance, Quaternion turn) =>
        (places[Skeleton.Hips], turns[Skeleton.Hips]) = (skeleton.Rest[Skeleton.Hips] + distance, turn);

    /// <summary>Turns a joint that sits where its parent carries it.</summary>
    public void Hang(string joint, Quaternion turn)
    {
        var i = skeleton.IndexOf(joint);
        var parent = skeleton.Parents[i];
        places[i] = places[parent] + Vector3.Transform(skeleton.Rest[i] - skeleton.Rest[parent], turns[parent]);
        turns[i] = turn;
    }

    /// <summary>Each joint's turn against its parent.</summary>
    public Quaternion[] OwnTurns() =>
        [.. turns.Select((turn, i) => skeleton.Parents[i] < 0 ? turn : Quaternion.Inverse(turns[skeleton.Parents[i]]) * turn)];

    /// <summary>How high the lowest point is that he can stand on.</summary>
    public float Ground() => skeleton.Ground(places, turns);
}

namespace Zel.Workbench;

/// <summary>A moment at which the ball was played, and the man who was nearest to it then.</summary>
/// <param name="Distance">from the ball's middle to that bone of his</param>
public sealed record Touch(int Frame, int Man, Pose.Part With, float Distance, bool IsDribble)
{
    public float Reach => ReachOf(With);

    public static float ReachOf(Pose.Part part) => part is Pose.Part.Head or Pose.Part.Chest ? .35f : .25f;
}

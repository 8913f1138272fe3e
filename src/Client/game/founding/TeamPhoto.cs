using System.Collections;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>A club's first eleven in its new kit, in two rows. The one in front is the club's face.</summary>
public sealed class TeamPhoto : Component
{
    private const float Gap = .82f, RowDepth = .95f, GrowTime = .25f, Turn = 3;
    private const int Front = 5, Eleven = 11;

    private static readonly AnimationId[] poses = [AnimationId.F_StandB, AnimationId.F_Stand, AnimationId.C_Select, AnimationId.F_Stand];

    private static readonly AnimationId[] cheers =
        [AnimationId.C_TrophyHurrayA, AnimationId.F_Joy, AnimationId.C_TrophyHurrayB, AnimationId.C_TrophyJumpB];

    /// <summary>The man in the middle of the front row.</summary>
    public AvatarController confirmViewAvatar { get; private set; } = null!;

    /// <summary>Lets the team come onto the pitch.</summary>
    public void Show(UniformSetData kits)
    {
        Clear();
        Run(Gather(kits));
    }

    public void Cheer()
    {
        foreach (var (i, man) in Object.GetAllInChildren<AvatarController>().Index())
            man.CrossFadeAnimation(cheers[i % cheers.Length], .2f);
    }

    public void Clear()
    {
        StopRoutines();
        foreach (var man in Object.Children.ToArray()) man.Destroy();
    }

    private IEnumerator Gather(UniformSetData kits)
    {
        var (field, keepers) = (OwnFootballers.Find(isKeeper: false), OwnFootballers.Find(isKeeper: true));
        // From the middle of the front row outwards, then the row behind, which the goalkeeper begins.
        for (var i = 0; i < Eleven; i++)
        {
            var (row, place) = i < Front ? (0, i) : (1, i - Front);
            var isKeeper = i == Front;
            // The row behind is even, and looks through the gaps of the one in front.
            var side = (place % 2 == 0 ? 1 : -1) * (row == 0 ? (place + 1) / 2 : place / 2 + .5f);
            var look = new AvatarInfomation { uniformNumber = isKeeper ? 1 : i < Front ? 11 - i : i - Front + 1 };
            look.SetInfomation(isKeeper ? keepers.FirstOrDefault() ?? new() : field.Length == 0 ? new() : field[i % field.Length]);
            look.SetInfomation(isKeeper ? kits.keeper_uniform : kits.field_uniform);
            look.Correct();
            var man = new AvatarController { Infomation = look };
            var pose = i == 0 ? AnimationId.C_Select : poses[i % poses.Length];
            Object.Children.Add(new SceneObject(look.playerType.ToString())
            {
                Layer = Object.Layer,
                LocalPosition = new(side * Gap, 0, row * RowDepth),
                LocalAngles = new(0, 180 - side * Turn, 0),
                Components = { man },
            });
            if (i == 0) confirmViewAvatar = man;
            man.Generate();
            man.PlayAnimation(pose);
            man.Object.ScaleFrom(new(.01f), GrowTime, EaseType.OutBack);
            yield return null;
        }
    }
}

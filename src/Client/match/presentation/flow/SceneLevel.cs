using Zel.Engine;

namespace Zel.Match;

/// <summary>Puts a scene together: its script, what its storyboard makes, and the interface on top.</summary>
public static class SceneLevel
{
    /// <summary>One tree, so that the script finds all of the scene when it is created, and every box finds the script.</summary>
    /// <param name="set">Markers, paths, boxes, ball and camera, in place of its own.</param>
    public static SceneObject Create(SceneScript row, IEnumerable<SceneObject>? set = null)
    {
        var script = row.Create();
        script.Script = row;
        return new("Scene")
        {
            Components = { script, new BallShadowCreator() },
            Children = { set ?? script.CreateSet(), SceneOverlayLayout.Create(script), InterfaceCamera.Create() },
        };
    }

    [Level("CtoC_Counter", IsStage = true), Level("CtoC_Through", IsStage = true)]
    [Level("CtoC_Dribble", IsStage = true), Level("CtoC_Middle", IsStage = true)]
    [Level("CtoC_PostPlay", IsStage = true), Level("CtoL_OneTwo", IsStage = true)]
    [Level("CtoL_TwoTopCounter", IsStage = true), Level("CtoL_PostPlay", IsStage = true)]
    [Level("LtoC_Cross", IsStage = true), Level("LtoC_Cross_backpass", IsStage = true)]
    [Level("LtoC_CutInDribble", IsStage = true), Level("LtoC_CutInShot", IsStage = true)]
    [Level("LtoC_Decoy", IsStage = true), Level("LtoC_EarlyCross", IsStage = true)]
    [Level("LtoC_GrounderCross", IsStage = true), Level("LtoC_TikiTaka", IsStage = true)]
    [Level("LtoC_Volley", IsStage = true), Level("LtoL_OneTwoThree", IsStage = true)]
    [Level("LtoL_ShortPass", IsStage = true), Level("LtoL_SideBackAttack", IsStage = true)]
    [Level("LtoR_FarSideVolley", IsStage = true), Level("R_CornerKick", IsStage = true)]
    [Level("Foul", IsStage = true), Level("FoulNearPenaltyArea", IsStage = true)]
    [Level("L_FreeKick", IsStage = true), Level("ShortRange_FreeKick", IsStage = true)]
    [Level("PenaltyKick", IsStage = true), Level("Goal", IsStage = true)]
    [Level("Result_Win", IsStage = true), Level("Result_Draw", IsStage = true)]
    [Level("Result_Loss", IsStage = true), Level("LeaguePromotion", IsStage = true)]
    private static IEnumerable<SceneObject> Create() => [Create(SceneScripts.Get(World.Current.Level))];
}

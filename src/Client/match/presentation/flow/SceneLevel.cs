using Zel.Engine;

namespace Zel.Match;

/// <summary>Puts a scene together: its script, what its storyboard makes, and the interface on top.</summary>
public static class SceneLevel
{
    /// <summary>One tree, so that the script finds all of the scene when it is created, and every box finds the script.</summary>
    /// <param name="set">Markers, paths, boxes, ball and camera.</param>
    public static SceneObject Create(SceneScript row, IEnumerable<SceneObject> set)
    {
        var script = row.Create();
        script.Script = row;
        return new("Scene")
        {
            Components = { script },
            Children = { set, SceneOverlayLayout.Create(script), InterfaceCamera.Create() },
        };
    }

    [Level("CtoC_Counter"), Level("CtoC_Through"), Level("CtoC_Dribble"), Level("CtoC_Middle")]
    [Level("CtoC_PostPlay"), Level("CtoL_OneTwo"), Level("CtoL_TwoTopCounter"), Level("CtoL_PostPlay")]
    [Level("LtoC_Cross"), Level("LtoC_Cross_backpass"), Level("LtoC_CutInDribble"), Level("LtoC_CutInShot")]
    [Level("LtoC_Decoy"), Level("LtoC_EarlyCross"), Level("LtoC_GrounderCross"), Level("LtoC_TikiTaka")]
    [Level("LtoC_Volley"), Level("LtoL_OneTwoThree"), Level("LtoL_ShortPass"), Level("LtoL_SideBackAttack")]
    [Level("LtoR_FarSideVolley"), Level("R_CornerKick"), Level("Foul"), Level("FoulNearPenaltyArea")]
    [Level("L_FreeKick"), Level("ShortRange_FreeKick"), Level("PenaltyKick"), Level("Goal")]
    [Level("Result_Win"), Level("Result_Draw"), Level("Result_Loss"), Level("LeaguePromotion")]
    private static IEnumerable<SceneObject> Create()
    {
        var row = SceneScripts.Get(World.Current.Level);
        return [Create(row, SceneSet.Create(row.Scene))];
    }
}

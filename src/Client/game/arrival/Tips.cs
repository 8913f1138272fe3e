using Zel.Engine;
using Zel.Home;

namespace Zel;

/// <summary>Shortens a wait with a tip about the game. In the second half of a match nobody wants one.</summary>
public sealed class Tips : Component
{
    public bool isTips { get; set; } = true;

    /// <summary>Shown without a tip.</summary>
    public required SceneObject planeWindow { get; init; }

    public required SceneObject tipsWindow { get; init; }

    public required Label tipsText { get; init; }

    /// <summary>While the game starts, it waits for the tables too.</summary>
    protected override void OnCreate()
    {
        if (TipsDataManager.Count == 0 && !TipsDataManager.Instance.Load()) TipsDataManager.Instance.LocalSetup();
    }

    protected override void OnStart()
    {
        if (World.Find<ITwoHalves>() is { is2ndHalf: true }) isTips = false;
        (isTips ? tipsWindow : planeWindow).SetActiveRecursively(true);
        if (!isTips) return;
        var areInvitationsShown = OptionScene.IsEnableInvite();
        var tips = TipsDataManager.AllData.Where(tip => areInvitationsShown || tip.no_apple == 0).ToArray();
        if (tips.Length > 0) tipsText.Text = tips[World.Random.Next(tips.Length)].jp;
    }
}

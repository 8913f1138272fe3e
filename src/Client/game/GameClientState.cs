/*
 * Answers each question at the moment it is asked, by reading the game's static state, the current
 * world, the network or the settings. It keeps no copy, so a replaced record shows at the next
 * read.
 */
using Zel.Engine;

namespace Zel;

/// <summary>Tells tables and records about the club that plays.</summary>
internal sealed class GameClientState : ClientState
{
    public override UserData? User => GameStateManager.UserData.Value;
    public override int UserId => GameStateManager.UserId;
    public override IReadOnlyDictionary<long, OwnedFootballerData>? OwnedFootballers => GameStateManager.OwnedFootballerData.Value;
    public override TeamData? Team => GameStateManager.TeamData.Value;
    public override IReadOnlyDictionary<int, PitchwrightData>? Pitchwrights => GameStateManager.PitchwrightData.Value;
    public override LegendInfo? Legend => GameStateManager.LegendInfo.Value;
    public override DateTime Now => World.Current.LocalNow;
    public override TimeZoneInfo Zone => World.Current.Zone;
    public override TimeSpan TimeDifference => Network.TimeDifference.Stored;
    public override bool ForDevelopment => Settings.Instance.ForDevelopment;

    /// <summary>
    /// Gives 0 both for an item without a stack and while no stacks are held at all.
    /// </summary>
    public override int HaveItemStack(int itemId) => GameStateManager.HaveItemStack(itemId);
}

namespace Zel.Server;

/// <summary>What the tables' look-ups go by: nobody plays here, but there is a clock.</summary>
internal sealed class ServerState(TimeProvider clock) : ClientState
{
    public override DateTime Now => clock.GetLocalNow().DateTime;

    public override TimeZoneInfo Zone => clock.LocalTimeZone;
}

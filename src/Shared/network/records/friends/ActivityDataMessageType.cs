namespace Zel;

/// <summary>Where an activity's text comes from.</summary>
public enum ActivityDataMessageType
{
    GREETING_COMMENT = 0,
    TEXT_RESOURCE = 1,
}

namespace Zel;

/// <summary>A footballer whom another club lends for a legend mission.</summary>
public class LegendHelper : HelperFootballer;

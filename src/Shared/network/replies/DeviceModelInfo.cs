namespace Zel.Network;

/// <summary>What a kind of device can do.</summary>
[JsonSerializable]
public class DeviceModelInfo
{
    public int barcode_input_type;
}

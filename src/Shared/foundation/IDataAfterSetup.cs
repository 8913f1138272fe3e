namespace Zel;

/// <summary>A record that derives values once its fields are filled, from JSON, a table's row or a file alike.</summary>
public interface IDataAfterSetup
{
    void AfterSetup();
}

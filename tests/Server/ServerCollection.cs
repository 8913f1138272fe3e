namespace Zel.Tests;

/// <summary>Servers of one process share its tables, so their tests run one after the other. This one server is shared too.</summary>
[CollectionDefinition(Name)]
public class ServerCollection : ICollectionFixture<ServerStage>
{
    public const string Name = "Server";
}

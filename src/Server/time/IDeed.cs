namespace Zel.Server;

/// <summary>Something that happens by the clock: a record of a few plain values, marked with <see cref="DeedAttribute"/>.</summary>
internal interface IDeed
{
    /// <param name="work">Its moment is the one at which the deed was due, however late it is done.</param>
    void Do(Work work);
}

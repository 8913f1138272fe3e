namespace Zel;

/// <summary>The generator of an endless list.</summary>
public abstract class ListGeneratorEx(bool callSelected = false) : ListGeneratorBase<ScrollListEx>(callSelected);

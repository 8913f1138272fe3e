namespace Zel;

/// <summary>Every text that the game shows, by key.</summary>
public class TextDataManager() : TextManagerBase<TextDataManager, TextData>("text_resources");

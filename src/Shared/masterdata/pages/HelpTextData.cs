namespace Zel;

/// <summary>A block of a help page: a paragraph, a picture or a gap.</summary>
public class HelpTextData : DataBasis
{
    public const string IMAGE_PATH = "Help/";

    public int id;
    public int help_id;
    public TYPE type;
    public string text = "";
    public string image = "";

    /// <summary>Height of a gap.</summary>
    public int space;

    public enum TYPE
    {
        NONE = 0,
        TEXT = 1,
        IMAGE = 2,
        SPACE = 3,
    }

    public PictureName Picture => new(IMAGE_PATH + image);
}

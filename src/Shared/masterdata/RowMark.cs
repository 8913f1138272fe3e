namespace Zel.DataBase;

/// <summary>The first cell of a table's row tells what the row is.</summary>
public static class RowMark
{
    public const string COMMENT_ROW_MARK = "0";
    public const string DATA_ROW_MARK = "1";

    /// <summary>Rows for the other kind of device: left out.</summary>
    public const string IPHONE_DATA_ROW_MARK = "2";
    public const string ANDROID_DATA_ROW_MARK = "3";

    /// <summary>The header with the column names.</summary>
    public const string INDEX_ROW_MARK = "9";
}

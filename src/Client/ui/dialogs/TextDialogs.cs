namespace Zel;

/// <summary>The standard dialogs, by the key of a text and what goes into it.</summary>
internal static class TextDialogs
{
    public static void Tell(string key, params object?[] values) =>
        DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Format(key, values));

    public static void Warn(string key, params object?[] values) =>
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Format(key, values));

    public static SystemDialog Ask(Action yes, string key, params object?[] values) =>
        DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Format(key, values), (_, result) =>
        {
            if (result == (int)SystemDialog.Result.Yes) yes();
        });
}

namespace Zendria.Client.Ui;

public static class TextFieldExtension
{
    /// <summary>Sets a field's text as if it was typed, with the click of a key only if wanted.</summary>
    public static void SetText(this InputField field, string text, bool sound)
    {
        var previous = UIManager.typingSounds;
        UIManager.typingSounds = sound;
        try
        {
            field.Text = text;
        }
        finally
        {
            UIManager.typingSounds = previous;
        }
    }

    public static void ClearText(this InputField field, bool sound) => field.SetText("", sound);
}

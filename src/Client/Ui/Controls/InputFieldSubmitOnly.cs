namespace Zendria.Client.Ui.Controls;

/// <summary>A text field for things that are sent: leaving it or pressing Escape sends nothing.</summary>
public sealed class InputFieldSubmitOnly : InputField
{
    public InputFieldSubmitOnly() => EditEnded += (text, end) =>
    {
        if (end == EditEnd.Submitted) submitted?.Invoke(text);
    };

    public event Action<string>? submitted;
}
